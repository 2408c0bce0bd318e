import { when } from 'mobx';
import type { ReactElement } from 'react';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { ErrorDialog } from '@/ui/dialog/error/ErrorDialog';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { LoadingPageDialog } from '@/ui/loading/LoadingPageDialog';
import '@/ui/texts/uiTexts';
import '../texts/partyTexts';

const dialogUIStore = () => DependencyContainer.get(ScreenStoreTypes.Dialog);

export const showLoading = () => dialogUIStore().show(() => <LoadingPageDialog />);

/** Answers whether the player has chosen it. Closes by itself once there is nothing left to ask. */
async function ask(draw: (choose: () => void) => ReactElement, isPointless = () => false): Promise<boolean> {
  const dialog = dialogUIStore().show<boolean>(() => draw(() => dialog.setResult(true)));
  const stopWaiting = when(isPointless, () => void dialog.dismiss());
  await dialog.whenDismissed;
  stopWaiting();
  return dialog.result === true;
}

/** Answers whether the player wants to go on with a match that was found running. */
export const askToRejoin = (): Promise<boolean> =>
  ask(goOn => (
    <StandardDialog
      title={loc('party_dialog_rejoin_header')}
      message={loc('party_dialog_rejoin_body')}
      buttonText={loc('party_dialog_rejoin_header')}
      onPress={goOn}
      secondaryButtonText={loc('party_dialog_rejoin_dismiss')}
    />
  ));

/** Answers whether the player gives up the running match. */
export const askToLeave = (isOver: () => boolean): Promise<boolean> =>
  ask(
    leave => (
      <StandardDialog
        title={loc('party_dialog_leave_header')}
        message={loc('party_dialog_leave_body')}
        buttonText={loc('party_dialog_stay')}
        secondaryButtonText={loc('party_dialog_leave')}
        onPressSecondary={leave}
      />
    ),
    isOver,
  );

/** Answers whether the player leaves the match instead of waiting for the network. */
export const askOffline = (isOnline: () => boolean): Promise<boolean> =>
  ask(
    leave => (
      <StandardDialog
        title={loc('network_offline_dialog_title')}
        message={loc('network_offline_dialog_message')}
        buttonText={loc('dialog_ok')}
        onPress={leave}
      />
    ),
    isOnline,
  );

// The others are over when the player has closed them.

/** The server may send texts of its own. */
export const tellUnavailable = (title: string, message: string): Promise<void> =>
  dialogUIStore().show(() => (
    <StandardDialog
      title={title || loc('party_service_unavailable_title')}
      message={message || loc('party_service_unavailable_description')}
      buttonText={loc('dialog_ok')}
    />
  )).whenDismissed;

export const tellFailure = (debugMessage: string): Promise<void> =>
  dialogUIStore().show(() => (
    <ErrorDialog
      loggingTag="PartyUIStore"
      title={loc('party_service_error_title')}
      message={loc('party_service_error_message')}
      debugMessage={debugMessage}
    />
  )).whenDismissed;

export const tellThatPlayerHasLeft = (): Promise<void> =>
  dialogUIStore().show(() => (
    <StandardDialog title={loc('party_dialog_left_elsewhere')} buttonText={loc('dialog_ok')} />
  )).whenDismissed;
