import type { GameType } from '@/core/bridge/GameType';
import type { IGameboardStore } from '@/features/board';
import type { GameModel } from '@/features/games';

/** What was on the board when something began. It ends there too, whatever the player has opened meanwhile. */
export interface OpenGame {
  /** Nothing for a game that only the native part knows. */
  readonly game: GameModel | undefined;
  readonly gameType: GameType | undefined;
}

export const openGameOf = ({ attachedGame, attachedGameType }: IGameboardStore): OpenGame => ({
  game: attachedGame,
  gameType: attachedGameType,
});

/** How analytics and purchases name the kind of game. */
export const kindOfGame = ({ game, gameType }: OpenGame): string | undefined =>
  game?.isPracticeMode ? 'PracticeMode' : gameType;
