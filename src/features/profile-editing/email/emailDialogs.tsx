/*
 * Builds the dialogs about addresses and puts them on the stack of the dialog store. Most share
 * one way of setting an address into a translated text, where a highlighted part opens the help
 * chat. The exported functions can be called outside of components, as they look the stores up in
 * the container at the time of the call. The dialog for failures differs: its module is loaded
 * first, so it appears later than the call.
 */
import type { ReactNode } from 'react';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { loadedWithTexts } from '@/core/text/translations';
import { vessikErrorDataOf } from '@/net/identity/VessikError';
import { HighlightText } from '@/ui/controls/HighlightText';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import type { ContentSurfacingController } from '@/ui/dialog/stack/ContentSurfacingController';
import { FontNames, PrimaryColors } from '@/ui/theme/tokens';

/**
 * Takes a function and not an element, so that the dialog stack decides when to draw. The result
 * controls the dialog that was put there.
 */
const show = (render: () => ReactNode): ContentSurfacingController =>
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(render);

/**
 * The store is looked up at the press, not when this module loads.
 */
const openHelp = () => DependencyContainer.get(ScreenStoreTypes.VantrelIdentity).openHelpshiftChat();

/**
 * Sets the address apart from the sentence around it.
 */
const addressStyle = { fontFamily: FontNames.museo700, color: PrimaryColors.denim };

/** A text about an address, in which a part may lead to the help desk. */
const about = (text: string, email: string) => (
  <HighlightText highlightTextStyle={addressStyle} onPress={openHelp}>
    {sprintf(text, email)}
  </HighlightText>
);

/**
 * Has one button and no handler, as there is nothing to decide: the player corrects the address in
 * the form.
 */
const EmailInvalidDialog = ({ email }: { email: string }) => (
  <StandardDialog
    debugBreadcrumbName="EmailInvalidDialog"
    title={loc('vessik_invalid_email_dialog_title')}
    message={about(loc('vessik_invalid_email_dialog_message'), email)}
    buttonText={loc('vessik_invalid_email_dialog_button')}
  />
);
/**
 * The address is fixed at the call, so the dialog keeps naming the refused one while the form
 * changes.
 */
export const showEmailInvalidDialog = (email: string): unknown => show(() => <EmailInvalidDialog email={email} />);

/** After the address has been saved with the rest of the profile. */
const EditProfileEmailVerificationDialog = ({ email }: { email: string }) => (
  <StandardDialog
    debugBreadcrumbName="EditProfileEmailVerificationDialog"
    title={loc('rn_edit_profile_email_dialog_header')}
    message={about(loc('rn_edit_profile_email_verification'), email)}
    buttonText={loc('dialog_ok')}
  />
);
export const showEmailSaved = (email: string): unknown =>
  show(() => <EditProfileEmailVerificationDialog email={email} />);

/**
 * EmailChange calls this after the service has accepted the request for a link, and only while the
 * form is still open.
 */
export const showLinkSent = (email: string): unknown =>
  show(() => (
    <StandardDialog
      debugBreadcrumbName="VerificationLinkDialog"
      title={loc('vessik_email_verification_dialog_header')}
      message={about(loc('vessik_email_verification_dialog_message'), email)}
      buttonText={loc('dialog_ok')}
    />
  ));

interface EmailVerificationDialogProps {
  readonly email: string;
  /**
   * A promise, so that a failure after the press can still be caught here.
   */
  readonly onVerifyPressed: () => Promise<void>;
}

/** For who touches an address that is not verified yet. */
const EmailVerificationDialog = ({ email, onVerifyPressed }: EmailVerificationDialogProps) => {
  // The method of EmailChange explains its own failures to the player. What still escapes is only
  // logged here, and does not become an unhandled rejection.
  const verify = () =>
    onVerifyPressed().catch((error: unknown) => {
      // The error may be anything, so a missing response gives an undefined status instead of a
      // second failure.
      const { status } = (error as { response?: { status?: number } }).response ?? {};
      // Only parts that exist are joined: 429 without a category is logged as "429".
      const reason = [status, vessikErrorDataOf(error)?.category].filter(Boolean).join(' ');
      DependencyContainer.get(ServiceTypes.Logging).error('EmailVerificationDialog onPress', reason);
    });
  return (
    <StandardDialog
      debugBreadcrumbName="EmailVerificationDialog"
      title={loc('rn_edit_profile_modify_unverified_email_title')}
      message={about(loc('rn_edit_profile_modify_unverified_email_message'), email)}
      buttonText={loc('rn_edit_profile_modify_unverified_email_button')}
      onPress={verify}
      secondaryButtonText={loc('dialog_cancel')}
    />
  );
};
/**
 * The row calls this on focus, and passes the same method that its own button uses.
 */
export const showEmailVerificationDialog = (props: EmailVerificationDialogProps): ContentSurfacingController =>
  show(() => <EmailVerificationDialog {...props} />);

export async function showAttachFailure(error: unknown): Promise<void> {
  // Loaded only once something has failed, so the form does not need this dialog to open. The
  // import must finish before the component can be drawn.
  const { ErrorDialog } = await loadedWithTexts(import('@/ui/dialog/error/ErrorDialog'));
  show(() => (
    <ErrorDialog
      title={loc('rn_edit_profile_modify_unverified_email_error_title')}
      message={loc('rn_edit_profile_modify_unverified_email_error_message')}
      loggingTag="EditProfileScreen"
      debugMessage="attachUnverifiedEmailToAccount error"
      errorObject={error}
    />
  ));
}
