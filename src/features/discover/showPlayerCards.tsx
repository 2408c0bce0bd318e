import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import type { PlayerCardCarouselDialogProps } from './cards/PlayerCardCarouselDialog';

let isShowing = false;

/** Opens the cards of these players, and settles when they are gone. While some are open there are no others. */
export async function showPlayerCards(props: PlayerCardCarouselDialogProps): Promise<void> {
  if (isShowing || props.users.length === 0) return;
  isShowing = true;
  try {
    const { PlayerCardCarouselDialog } = await loadedWithTexts(import('./cards/PlayerCardCarouselDialog'));
    await DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <PlayerCardCarouselDialog {...props} />)
      .whenDismissed;
  } finally {
    isShowing = false;
  }
}
