/** The player has followed a message: a notification, a mail, a link. */
export type MessageClickRecord = {
  readonly clickType1?: string;
  readonly overrideChannel?: string;
  readonly overrideKey1?: string;
  readonly overrideKey2?: string;
  readonly overrideKey3?: string;
};
