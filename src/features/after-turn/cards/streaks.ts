import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import type { RivalryStatsModel, UserModel } from '@/features/players';

/** Nothing about an opponent of whom the statistics do not know yet. */
export const rivalryWith = (opponent: UserModel | undefined): RivalryStatsModel | undefined =>
  opponent && DependencyContainer.get(DomainStoreTypes.Stats).getRivalryStatForOpponent(opponent.id);

export function isStreakValid(rivalry: RivalryStatsModel | undefined): boolean {
  if (!rivalry) return false;
  return DependencyContainer.find(ScreenStoreTypes.Streaks)?.isStreakValid(rivalry) ?? rivalry.streak > 0;
}

/** In seconds of the server's clock. A streak without an end ends last. */
export const deadlineOf = (rivalry: RivalryStatsModel | undefined): number =>
  rivalry?.streak_deadline || Number.MAX_SAFE_INTEGER;
