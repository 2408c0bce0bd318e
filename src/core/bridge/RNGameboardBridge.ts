/** What the script asks of the native board, each with its details in JSON. */
export const GameboardEvents = {
  /** `{ popupKey }` */
  PopupEventShowPopup: 'PopupEvent.ShowPopup',
  /** `{ popups, requestKey }`; `SendShouldShowPopups` comes back with the same key. */
  PopupEventShouldShowPopups: 'PopupEvent.ShouldShowPopups',
} as const;
type GameboardEvent = (typeof GameboardEvents)[keyof typeof GameboardEvents];

/** The native board. */
export interface RNGameboardBridge {
  call(name: GameboardEvent, json: string): void;
  /** Answers a request of the board; the empty text means done. */
  callback(callbackId: string | number, text: string): void;
}
