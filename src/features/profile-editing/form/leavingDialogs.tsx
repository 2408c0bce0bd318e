/*
 * Shows the dialogs that a player meets on leaving the form, and turns each answer into a value to
 * await. The asking functions share one pattern: show a dialog, let its buttons set a result, wait
 * until it is dismissed, then read the result. A dialog that goes without an answer leaves the
 * result undefined, and each function gives that its own meaning.
 */
import { when } from 'mobx';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { LoadingSpinner } from '@/ui/loading/LoadingSpinner';

/** `unproved`: all but the new address, which still needs a proof. `refused`: the player has been told why. */
export type SaveResult = 'saved' | 'unproved' | 'refused';

/**
 * Looked up at each call, so loading this module does not yet need the container to be ready.
 */
const dialogUIStore = () => DependencyContainer.get(ScreenStoreTypes.Dialog);

interface EditProfileConfirmationDialogProps {
  /**
   * The promise must settle for the dialog to close, since pressing yes does not close it.
   */
  readonly onYesPressed: () => Promise<unknown>;
  readonly onNoPressed: () => void;
}

/** It stays until all is saved. */
export function EditProfileConfirmationDialog({ onYesPressed, onNoPressed }: EditProfileConfirmationDialogProps) {
  // Stays true once set: the dialog is dismissed when the save ends, so the buttons need not come
  // back.
  const [isSaving, setSaving] = useState(false);
  const save = () => {
    // Set before the save starts, so both buttons are disabled while it runs and a second press
    // cannot start another.
    setSaving(true);
    return onYesPressed();
  };
  return (
    <StandardDialog
      debugBreadcrumbName="EditProfileConfirmationDialog"
      title={loc('rn_edit_profile_save_profile')}
      message={loc('rn_edit_profile_save_dialog_subtext')}
      buttonText={loc('dialog_yes')}
      onPress={save}
      buttonProps={{
        keepOpenOnPress: true,
        disabled: isSaving,
        ...(isSaving && { drawFace: () => <LoadingSpinner style={styles.spinner} /> }),
      }}
      secondaryButtonText={loc('dialog_no_thanks')}
      secondaryButtonProps={{ disabled: isSaving }}
      onPressSecondary={onNoPressed}
    />
  );
}

/** Nothing when the player has closed it, or gone elsewhere. It goes by itself once there is nothing to save to: `isOver`. */
export async function askToSave(
  save: () => Promise<SaveResult>,
  isOver: () => boolean = () => false,
): Promise<SaveResult | 'dropped' | undefined> {
  // The handlers may use the controller because they run on a press, after show has returned it.
  // Yes dismisses with the outcome of the save, while no sets its result without saving.
  const controller = dialogUIStore().show<SaveResult | 'dropped'>(() => (
    <EditProfileConfirmationDialog
      onYesPressed={async () => controller.dismiss(await save())}
      onNoPressed={() => controller.setResult('dropped')}
    />
  ));
  // MobX runs the test again when observables it has read change, so isOver must read observable
  // state. The default is constantly false and leaves the dialog to the player.
  const stop = when(isOver, () => void controller.dismiss());
  await controller.whenDismissed;
  // Ends the watch; otherwise it would outlive the dialog and could dismiss it again later.
  stop();
  return controller.result;
}

/** Whether the player would rather drop their changes. */
export async function askToCorrect(): Promise<boolean> {
  const controller = dialogUIStore().show<boolean>(() => (
    <StandardDialog
      debugBreadcrumbName="EditProfileWrongFieldDialog"
      title={loc('edit_profile_wrong_title')}
      message={loc('edit_profile_wrong_message')}
      buttonText={loc('edit_profile_wrong_correct')}
      secondaryButtonText={loc('edit_profile_wrong_drop')}
      onPressSecondary={() => controller.setResult(true)}
    />
  ));
  await controller.whenDismissed;
  // The button for correcting sets nothing, so it counts like closing: false, and the player
  // stays. Dropping is the one way to get true.
  return controller.result ?? false;
}

/** The new address is not the account's before a code has proved it. Nothing when the player has gone elsewhere. */
export async function askToVerify(): Promise<'verify' | 'revert' | undefined> {
  // Closing counts as reverting here, unlike in the other questions, so undefined is left for a
  // dialog that went away without any of its buttons.
  const controller = dialogUIStore().show<'verify' | 'revert'>(() => (
    <StandardDialog
      debugBreadcrumbName="EditProfileNewEmailVerificationDialog"
      title={loc('rn_edit_profile_verify_notice_message_title')}
      message={loc('rn_edit_profile_verify_notice_message')}
      buttonText={loc('rn_edit_profile_verify_notice_button_title_right')}
      onPress={() => controller.setResult('verify')}
      secondaryButtonText={loc('rn_edit_profile_verify_notice_button_title_left')}
      onPressSecondary={() => controller.setResult('revert')}
      onClosePress={() => controller.setResult('revert')}
    />
  ));
  await controller.whenDismissed;
  return controller.result;
}

/**
 * Does not wait for the player: a save that failed can report its result while this message is
 * still open.
 */
export const tellNotSaved = (): unknown =>
  dialogUIStore().show(() => (
    <StandardDialog
      debugBreadcrumbName="EditProfileErrorDialog"
      title={loc('rn_edit_profile_error')}
      message={loc('edit_profile_error_message')}
      buttonText={loc('dialog_ok')}
    />
  ));

const styles = StyleSheet.create({ spinner: { width: 28, height: 28 } });
