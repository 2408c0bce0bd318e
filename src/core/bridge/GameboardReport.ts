/** Where a part of the board is, in shares of the native view, which the script's `DialogGameboardContainer` covers. */
type Place = { readonly top: number; readonly left: number; readonly width: number; readonly height: number };

/** Comes with `GameboardChanged`: all that the script knows of the native board, whenever some of it is new. */
export interface GameboardReport {
  /** The game on the board; nothing once it is closed. */
  readonly gameId?: number | undefined;
  readonly layout?: GameboardLayout | undefined;
  readonly isShowingAd: boolean;
  readonly canShowPopups: boolean;
  /** Whether it can take calls. */
  readonly isReady: boolean;
}

export interface GameboardLayout {
  readonly boardViewport: Place;
  readonly board: Place;
  readonly rack: Place;
  /** All below the rack. */
  readonly footer: Place;
  readonly powerupBar: Place;
  /** All above the rack, the board included. */
  readonly aboveRackBlockerProps: Place;
}
