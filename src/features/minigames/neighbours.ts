import type { GameType } from '@/core/bridge/GameType';

/** What points on tiles ask of the boards. Without them no moment is left out. */
interface Boards {
  /** Counts a moment after a word, and answers whether it is left out: the player has seen it often enough. */
  incrementAndCheckIsDeescalated(challengeId: number, pointsEarned: number, gameType: GameType | undefined): boolean;
}

declare module '@/core/container/Token' {
  interface Expected {
    minigames: {
      MinigameEventsGameStore: Boards;
    };
  }
}
