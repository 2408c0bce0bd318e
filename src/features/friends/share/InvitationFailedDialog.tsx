/*
 * Tells the player that an invitation could not be made, with a plain dialog while offline and an
 * error dialog otherwise.
 */
import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { ErrorDialog } from '@/ui/dialog/error/ErrorDialog';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import '../referrals/texts/referralTexts';

interface InvitationFailedDialogProps {
  /**
   * Unknown, because anything can be thrown; a link that took too long ends up here as well.
   */
  readonly error: unknown;
  readonly loggingTag: string;
}

/** What went wrong with an invitation. Without a network there is no link, and the player is told so. */
export const InvitationFailedDialog = observer(function InvitationFailedDialog({
  error,
  loggingTag,
}: InvitationFailedDialogProps) {
  // Read when the dialog renders, so the connection at that time counts, not the one when the
  // invitation failed.
  const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
  const title = loc('tiered_invite_friend_error_title');
  if (!isOnline) {
    const message = loc('tiered_invite_friend_offline_message');
    return <StandardDialog title={title} message={message} buttonText={loc('referrals_ok')} />;
  }
  const message = loc('tiered_invite_friend_error_message');
  return <ErrorDialog errorObject={error} loggingTag={loggingTag} title={title} message={message} />;
});
