import type { IOSWidgetCellType } from './IOSWidgetCellType';

/** A game that waits for the player, as the widget draws it. */
export interface WidgetGame {
  readonly deeplink: string;
  readonly gameId: number;
  /** Or what was done in place of a word. */
  readonly lastPlayedWord: string;
  readonly lastPlayedWordScore: number;
  /** The opponent's. */
  readonly name: string;
  readonly opponentImageUrl: string | null;
  readonly playersScoreString: string;
  /** There is a word to draw in tiles. */
  readonly showTiles: boolean;
}

/** A way to play. */
export interface WidgetCell {
  readonly deeplink: string;
  readonly description: string;
  readonly type: IOSWidgetCellType;
  /** The name of the suggested opponent, where there is one. */
  readonly displayName?: string;
  readonly imageUrl?: string;
}

export interface WidgetData {
  readonly yourTurnGames: readonly WidgetGame[];
  readonly otherGameModes: readonly WidgetCell[];
  readonly pvpGameModes: readonly WidgetCell[];
}
