import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';

/** Answers whether the player gives up the running game. */
export async function askToResign(): Promise<boolean> {
  const { default: Question } = await loadedWithTexts(import('../dialogs/QuickPlayEventsResignDialog'));
  const dialog = DependencyContainer.get(ScreenStoreTypes.Dialog).show<boolean>(() => <Question />);
  await dialog.whenDismissed;
  return dialog.result === true;
}
