import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { WeeklyChallengeDialog } from './WeeklyChallengeDialog';

export const showWeeklyChallenge = (): void =>
  void DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <WeeklyChallengeDialog />);
