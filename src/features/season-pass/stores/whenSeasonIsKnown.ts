import { when } from 'mobx';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';

const kPatience = 10 * kSecondInMillis;

function isKnown(): boolean {
  const { hasActiveChallenge, isEnabled } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  if (isEnabled && hasActiveChallenge) return true;
  const goals = DependencyContainer.find(DomainStoreTypes.PersonalGoals);
  return goals?.hasHydratedChallenges === true || (goals?.hasFetchedNativeOptimization === true && !goals.isEnabled);
}

/** A link or a notification may have started the app. Answers whether a season runs now, for the same player. */
export async function whenSeasonIsKnown(): Promise<boolean> {
  const isSamePlayer = samePlayer();
  await when(isKnown, { timeout: kPatience }).catch(() => {});
  const { hasActiveChallenge, isEnabled } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  return isSamePlayer() && isEnabled && hasActiveChallenge;
}

/** What levels hold comes after the season itself. Waits until one holds the product, or it is certain that none does. */
export async function whenLevelsAreKnown(productId: string): Promise<void> {
  const economy = DependencyContainer.get(DomainStoreTypes.Economy);
  const season = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  const isFound = () => season.findLevelRewardWithCoinProduct(productId) !== undefined;
  await when(() => isFound() || economy.packagesValidated, { timeout: kPatience }).catch(() => {});
}
