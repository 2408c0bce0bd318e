import type { HybridAppEvents } from './HybridAppEvents';
import type { GameType } from './GameType';

/** Where a part of the board is, in shares of the native view, which the script's `DialogGameboardContainer` covers. */
type Place = { readonly top: number; readonly left: number; readonly width: number; readonly height: number };

/** Comes with `GameboardChanged`: all that the script knows of the native board, whenever some of it is new. */
export interface GameboardReport {
  /** The game on the board, 0 for one that is not among the player's games; nothing once the board is closed. */
  readonly gameId?: number | undefined;
  /** The kind of a game that only the native part knows, as in a match between teams. */
  readonly gameType?: GameType | undefined;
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
  /** For players who have goals. */
  readonly goalsButton?: Place;
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.GameboardChanged]: [report: GameboardReport];
  }
}
