/** What the script asks of the native board, each with its details in JSON. */
export const GameboardEvents = {
  /** An object by the keys of the data cache: only what has changed. */
  DataCacheUpdated: 'DataCache.Updated',
  /** `{ cellData, metadata }` */
  AfterTurnShowDialog: 'AfterTurn.ShowDialog',
  /** `{ components }`; `SendGameboardUIPositionProps` comes back. */
  GetGameboardUIPositionProps: 'GetGameboardUIPositionProps',
  /** `{ action, animationName }`, as for `VisionAnimationRequest`. */
  HeatMapAnimationRequest: 'HeatMap.AnimationRequest',
  VisionAnimationRequest: 'Vision.AnimationRequest',
  /** `{ popups, requestKey }`; `SendShouldShowPopups` comes back with the same key. */
  PopupEventShouldShowPopups: 'PopupEvent.ShouldShowPopups',
  /** `{ popupKey }` */
  PopupEventShowPopup: 'PopupEvent.ShowPopup',
  /** `null` */
  ReenableInteractions: 'DialogCoordination.ReenableInteractions',
  StickersUpdateWordHighlight: 'Stickers.UpdateWordHighlight',
} as const;
type GameboardEvent = (typeof GameboardEvents)[keyof typeof GameboardEvents] | 'AutomateSoloChallengeBotMoves';

/** The native board. */
export interface RNGameboardBridge {
  call(name: GameboardEvent, json: string): void;
  /** Answers a request of the board: nothing, data or `{ error: { errorCode } }` in JSON. */
  callback(callbackId: string | number, text: string): void;
  onViewAppear(): void;
  onViewDisappear(): void;
  cancelTouchesAndDisableBackButton(): void;
  /** On Android only. */
  enableGameboardBackButton(): void;
  /** An object from letter to score in JSON. */
  getLetterScoresAsString(locale: string): Promise<string>;
}
