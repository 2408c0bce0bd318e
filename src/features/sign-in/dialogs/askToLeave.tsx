import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import '../texts/signInTexts';

/** Answers whether the player signs out, though a move or a message of theirs has reached nobody yet. */
export async function askToLeave(): Promise<boolean> {
  const dialog = DependencyContainer.get(ScreenStoreTypes.Dialog).show<boolean>(() => (
    <StandardDialog
      title={loc('sign_out_unsent_title')}
      message={loc('sign_out_unsent_message')}
      buttonText={loc('sign_out_unsent_stay')}
      secondaryButtonText={loc('sign_out_unsent_leave')}
      onPressSecondary={() => dialog.setResult(true)}
    />
  ));
  await dialog.whenDismissed;
  return dialog.result === true;
}
