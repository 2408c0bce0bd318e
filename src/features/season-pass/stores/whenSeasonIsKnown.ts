import { when } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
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
  const isSamePlayer = DependencyContainer.get(ServiceTypes.LocalStorage).samePlayer();
  await when(isKnown, { timeout: kPatience }).catch(() => {});
  const { hasActiveChallenge, isEnabled } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  return isSamePlayer() && isEnabled && hasActiveChallenge;
}
