import { nativeModule } from '@/core/native/nativeModule';
import type { GameModel } from '@/features/games';

/** What the native part plays on: the words laid, the squares and the letters. */
export const gameForBoard = ({ create_type, game_data, moves, random_seed }: GameModel) => ({
  create_type,
  random_seed,
  game_data: game_data.toJSON(),
  moves: moves.map(move => move?.toJSON()),
});

/** A small board as the native part opens it. */
export interface DailyBoardOnBoard {
  /** Comes back with the word. */
  readonly gameId: string;
  /** The player's place among those who laid the words: 0 or 1. */
  readonly playerIndex: number;
  readonly game: ReturnType<typeof gameForBoard>;
  /** How far the player is in the day's challenge, and how far there is to go. */
  readonly progress: number;
  readonly goal: number;
}

/** The native screen for the day's boards. */
export interface RNDailyChallengeBridge {
  /** Opens a `DailyBoardOnBoard`, written as JSON. */
  showGame(board: string): void;
  /** The board says goodbye for today. */
  showCompletionDialog(): void;
}

export const dailyChallengeBridge = () => nativeModule<RNDailyChallengeBridge>('RNDailyChallengeBridge');
