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

/**
 * Asks the server for all that messages of a type tell. It takes no answer that was asked for before, however fresh. It
 * fails where there is none, and is called again.
 */
export type Question = () => unknown;

/** Hears what the server publishes. Messages get lost while the line is down. */
export interface WhirraPublicationListener extends Omit<WhirraMessageListener, 'onResponse'> {
  /** Missing where another listener takes the messages for this one. */
  readonly onResponse?: WhirraMessageListener['onResponse'];
  /**
   * Called when the line is back; once where several listeners name the same function. `'nothing'` where an old message
   * means nothing: somebody was typing.
   */
  readonly afterGap: Question | 'nothing';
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
