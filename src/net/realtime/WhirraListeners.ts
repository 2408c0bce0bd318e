/** Hears who comes online and who leaves. An owner has one such listener. */
export interface WhirraPresenceListener {
  readonly object: object;
  /** `userId` is an account id. */
  onPresenceChanged(userId: number, isOnline: boolean): unknown;
}

/** Hears one type of messages. An owner has one such listener a type. */
export interface WhirraMessageListener {
  readonly object: object;
  readonly type: string;
  /**
   * Gets a published message with its `whirraTimeStamp`, which tells the newer of two, or a `WhirraChatEvent`. All
   * listeners get the same object.
   */
  onResponse(payload: never): unknown;
}

/** A message from player to player. */
export interface WhirraChatEvent {
  /** The account id of the sender, or of the receiver. */
  readonly uid: number;
  readonly msg: { readonly type: string; readonly [field: string]: unknown };
}

type Place = { readonly object: object; readonly type?: string };

/** The list without the listener that holds this place. Lists are replaced, so that a dispatch goes on with the old one. */
export const withoutListener = <Listener extends Place>(
  listeners: readonly Listener[],
  { object, type }: Place,
): readonly Listener[] => listeners.filter(listener => listener.object !== object || listener.type !== type);
