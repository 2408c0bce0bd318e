import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { comesTrue } from '@/core/utils/comesTrue';

const kPatience = 10 * kSecondInMillis;

const isUnknown = (): boolean => DependencyContainer.get(DomainStoreTypes.SeasonPass).runningSeason === undefined;

const ask = (): Promise<unknown> =>
  Promise.all([
    DependencyContainer.find(DomainStoreTypes.PersonalGoals)?.told.findNow(),
    DependencyContainer.get(DomainStoreTypes.Optimization).whenAvailableFromNetwork,
  ]);

/**
 * A link or a notification may have started the app. Answers whether a season runs, for the player who has waited, and says
 * so where nobody can tell.
 */
export async function whenSeasonRuns(): Promise<boolean> {
  if (isUnknown()) {
    const { whenKnown } = await import('@/ui/popups/whenTold');
    if (!(await whenKnown(isUnknown, ask))) return false;
  }
  return Boolean(DependencyContainer.get(DomainStoreTypes.SeasonPass).runningSeason);
}

/** What levels hold comes after the season itself. Waits until one holds the product, or it is certain that none does. */
export async function whenLevelsAreKnown(productId: string): Promise<void> {
  const economy = DependencyContainer.get(DomainStoreTypes.Economy);
  const season = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  const isFound = () => season.findLevelRewardWithCoinProduct(productId) !== undefined;
  await comesTrue(() => isFound() || economy.packagesValidated, kPatience);
}
