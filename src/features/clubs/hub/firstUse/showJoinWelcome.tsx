import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import { findPuzzle } from '../hubNeighbours';

/** Welcomes who has joined away from the clubs: otherwise the club's chat does. Settles when the welcome is gone. */
export async function showJoinWelcome(): Promise<void> {
  const { GuildsJoinWelcomeOverlay } = await loadedWithTexts(import('./celebrations'));
  DependencyContainer.get(ScreenStoreTypes.Guilds).see('hasSeenJoinWelcomeOverlay');
  await DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <GuildsJoinWelcomeOverlay />).whenDismissed;
  findPuzzle()?.setCanShowIntroDialog(true);
}
