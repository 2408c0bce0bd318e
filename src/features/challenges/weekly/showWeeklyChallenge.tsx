import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';

export async function showWeeklyChallenge(): Promise<void> {
  const { WeeklyChallengeDialog } = await loadedWithTexts(import('./WeeklyChallengeDialog'));
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <WeeklyChallengeDialog />);
}
