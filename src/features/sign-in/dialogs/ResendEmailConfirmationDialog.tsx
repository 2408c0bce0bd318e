import { observer } from 'mobx-react-lite';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import '../texts/signInTexts';

/** Another code was sent. */
export const ResendEmailConfirmationDialog = observer(() => (
  <StandardDialog
    title={loc('lrm2_auth_login_email_verification_view_controller_dialog_title')}
    message={loc('lrm2_auth_login_email_verification_view_controller_dialog_message')}
    buttonText={loc('dialog_ok')}
  />
));

/** Settles when the player has closed it. */
export const showResendEmailConfirmationDialog = (): Promise<void> =>
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <ResendEmailConfirmationDialog />).whenDismissed;
