/*
 * Opens the two entry dialogs, the introduction and the pointer at home's button. The second first
 * measures the button and keeps `showingHudFTUE` set on the store while its dialog is up.
 */
import { type ComponentProps } from 'react';
import { runInAction } from 'mobx';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { measureInWindowAsync } from '@/core/utils/measureAsync';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import { hudPlace } from '../../event/home/hudPlace';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { MinigameEventsHudFTUE } from './MinigameEventsHudFTUE';
import { MinigameEventsIntroFTUE } from './MinigameEventsIntroFTUE';

const dialogs = () => DependencyContainer.get(ScreenStoreTypes.Dialog);

/** Its result is true when the player wants to go on. */
export const showIntro = (props: ComponentProps<typeof MinigameEventsIntroFTUE>) =>
  dialogs().show<boolean>(() => <MinigameEventsIntroFTUE {...props} />);

/** Answers whether the player has pressed home's button; nothing where it is not on screen. */
export async function showHudTour(minigameEvent: MinigameEvent): Promise<boolean | undefined> {
  const place = hudPlace.current && (await measureInWindowAsync(hudPlace.current));
  // Without a button, or with one of no width, there is nothing to point at. Undefined differs
  // from false, which means shown but not pressed.
  if (!place?.width) return undefined;
  const store = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  const setShowing = (isShowing: boolean) => runInAction(() => (store.showingHudFTUE = isShowing));
  // Raised only after the measuring, so the early return above has nothing to undo.
  setShowing(true);
  try {
    const dialog = dialogs().show<boolean>(
      () => <MinigameEventsHudFTUE minigameEvent={minigameEvent} place={place} />,
      { blockerType: BlockerType.Gameboard },
    );
    await dialog.whenDismissed;
    return dialog.result === true;
  } finally {
    // In `finally`, so a dialog that fails cannot leave the flag raised.
    setShowing(false);
  }
}
