import { createElement } from 'react';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { BadgeCompletionDialog, type ShownBadge } from './parts';

/** Shows a badge that the player has just won, and settles once they have gone on. */
export async function celebrateBadge(badge: ShownBadge): Promise<void> {
  await BadgeCompletionDialog.load();
  const dialogs = DependencyContainer.get(ScreenStoreTypes.Dialog);
  await dialogs.show(() => createElement(BadgeCompletionDialog, { badge })).whenDismissed;
}
