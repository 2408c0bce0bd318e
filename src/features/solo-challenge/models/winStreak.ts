import type { GameModel } from '@/features/games';

/** In progress from the first win on, active once its bonus counts. */
export const SoloChallengeStreakState = { Active: 'active', InProgress: 'in_progress', Inactive: 'inactive' } as const;
export type SoloChallengeStreakState = (typeof SoloChallengeStreakState)[keyof typeof SoloChallengeStreakState];

/** How many of the last games were won in a row. Any other end begins anew. */
export function winsInARow(games: readonly GameModel[]): number {
  const finished = games
    .filter(({ isGameOver }) => isGameOver)
    .toSorted((one, other) => other.lastGameActionTime - one.lastGameActionTime);
  const firstOther = finished.findIndex(({ isLocalPlayerWinner }) => !isLocalPlayerWinner);
  return firstOther < 0 ? finished.length : firstOther;
}
