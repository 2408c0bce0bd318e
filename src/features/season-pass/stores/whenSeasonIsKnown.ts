import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { comesTrue } from '@/core/utils/comesTrue';

const kPatience = 10 * kSecondInMillis;

function isUnknown(): boolean {
  const { hasActiveChallenge, isEnabled } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
  const goals = DependencyContainer.find(DomainStoreTypes.PersonalGoals);
  if (!goals || !isOnline || (isEnabled && hasActiveChallenge)) return false;
  return goals.isEnabled ? !goals.hasAskedForChallenges : !goals.hasFetchedNativeOptimization;
}

/** A link or a notification may have started the app. Answers whether a season runs now, for the player who has waited. */
export async function whenSeasonIsKnown(): Promise<boolean> {
  const hasWaited = !isUnknown() || (await (await import('@/ui/popups/spinWhileUnknown')).spinWhile(isUnknown));
  const { hasActiveChallenge, isEnabled } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  return hasWaited && isEnabled && hasActiveChallenge;
}

/** What levels hold comes after the season itself. Waits until one holds the product, or it is certain that none does. */
export async function whenLevelsAreKnown(productId: string): Promise<void> {
  const economy = DependencyContainer.get(DomainStoreTypes.Economy);
  const season = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  const isFound = () => season.findLevelRewardWithCoinProduct(productId) !== undefined;
  await comesTrue(() => isFound() || economy.packagesValidated, kPatience);
}
