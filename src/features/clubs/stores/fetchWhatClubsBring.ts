/*
 * Requests what the club screens draw on, four named experiments and the shop's packages, once the
 * club store is enabled and may ask.
 */
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { WarmLaunchHubixOptimizations, WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import type { GuildsStore } from './GuildsStore';

const { GuildsLeaderboard, GuildsTrophyBoost } = WarmLaunchOptimizations;
const { GuildsDailyPuzzle, GuildsSharedGoals } = WarmLaunchHubixOptimizations;

/** Members take part in other experiments, and see other goods. */
export function fetchWhatClubsBring({ canAsk, isEnabled }: GuildsStore): void {
  if (!isEnabled || !canAsk) return;
  const names = [GuildsLeaderboard, GuildsTrophyBoost, GuildsDailyPuzzle, GuildsSharedGoals];
  // The two requests are independent: where find yields no store, that one is skipped. Neither
  // result is awaited here.
  DependencyContainer.find(DomainStoreTypes.Optimization)?.fetchSpecificOptimizations(0, names);
  void DependencyContainer.find(DomainStoreTypes.Economy)?.fetchPackages();
}
