/*
 * Asks the player whether they want mails and saves a yes through the opt-in store. While the save
 * runs, both buttons are disabled and the main one shows a spinner. A saved yes closes the dialog
 * and is thanked in an inline notification; a failed one leaves the dialog open, so that the
 * player can try again.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { LoadingSpinner } from '@/ui/loading/LoadingSpinner';
import { DefaultInlineNotification } from '@/ui/notices/DefaultInlineNotification';
import { EmailOptInTaxonomy } from './EmailOptInTaxonomy';
import { IEmailOptOutStatus } from './IEmailOptOutStatus';
import './texts/mailTexts';

const tell = (title: string, message: string): void =>
  DependencyContainer.get(ScreenStoreTypes.InlineNotification).showInlineNotification({
    kind: 'answer',
    uniqueIdentifier: 'EmailOptIn',
    renderContent: () => <DefaultInlineNotification title={title} message={message} />,
    showClose: true,
  });

/** Whether the player would like mails. Their yes is thanked once it is saved. */
export const EmailOptInDialog = observer(function EmailOptInDialog() {
  const controller = useDialogController();
  const [isSaving, setSaving] = useState(false);
  // The effect hands back the tracker as its cleanup, so closing is counted at unmount, whichever
  // button led there.
  useMountEffect(() => EmailOptInTaxonomy.trackClosedEmailOptInDialog);
  const accept = async () => {
    const isSamePlayer = samePlayer();
    setSaving(true);
    // The value speaks of the opt-out, not of the mails: `Disabled` is 0 and means that the player
    // does want them.
    const { Disabled } = IEmailOptOutStatus;
    const isSaved = await DependencyContainer.get(DomainStoreTypes.EmailOptIn).setEmailOptoutsSetting(Disabled);
    // The save may outlast the player's stay. After a change of player there is no count, no
    // notice and no change to the dialog.
    if (!isSamePlayer()) return;
    // Comes before the test of the result, so that after a failure the buttons work again.
    setSaving(false);
    if (!isSaved) return tell(loc('email_opt_in_failed_title'), loc('email_opt_in_failed_message'));
    EmailOptInTaxonomy.trackOptedInFromEmailOptInDialog();
    void controller?.dismiss();
    tell(loc('email_opt_in_thanks_title'), loc('email_opt_in_thanks_message'));
  };
  return (
    <StandardDialogWithHeader
      debugBreadcrumbName="EmailOptInDialog"
      topOverflowContent={<Image source={Images.image_sign_in_email} />}
      title={loc('email_opt_in_title')}
      message={loc('email_opt_in_message')}
      buttonText={loc('email_opt_in_yes')}
      buttonProps={{
        keepOpenOnPress: true,
        disabled: isSaving,
        ...(isSaving && { drawFace: () => <LoadingSpinner style={styles.spinner} /> }),
      }}
      onPress={accept}
      secondaryButtonText={loc('email_opt_in_no')}
      secondaryButtonProps={{ disabled: isSaving }}
    />
  );
});

const styles = StyleSheet.create({ spinner: { width: 28, height: 28 } });
