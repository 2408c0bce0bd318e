import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { StandardDialog, type StandardDialogProps } from './StandardDialog';

type Question = Pick<StandardDialogProps, 'title' | 'message' | 'buttonText' | 'secondaryButtonText'>;

/** Answers whether the player has pressed the first button. */
export async function askPlayer(question: Question): Promise<boolean> {
  const dialog = DependencyContainer.get(ScreenStoreTypes.Dialog).show<boolean>(() => (
    <StandardDialog {...question} onPress={() => dialog.setResult(true)} />
  ));
  await dialog.whenDismissed;
  return dialog.result === true;
}
