import type { ComponentType } from 'react';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';

/** By its name a step is found among the dialogs. */
export const kTourStep = 'TourStep';

/** Shows a step of the tour, unless the player has left the board. */
export function openTourStep(Step: ComponentType, blockerType = BlockerType.None): void {
  if (!DependencyContainer.get(ScreenStoreTypes.Gameboard).isAttachedToGameboard) return;
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <Step />, { blockerType, name: kTourStep });
}
