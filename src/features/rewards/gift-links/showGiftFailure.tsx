import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { GrantFailureReason } from './GrantResult';

const { Claimed, ConnectionError, Expired, Unknown } = GrantFailureReason;

const texts: Readonly<Record<GrantFailureReason, readonly [title: string, message: string]>> = {
  [Claimed]: ['title_claimed', 'message_claimed'],
  [Expired]: ['title_expired', 'message_expired'],
  [ConnectionError]: ['title_default', 'message_connection'],
  [Unknown]: ['title_default', 'message_unknown'],
};

/** Why a gift did not come. */
export function showGiftFailure(reason: GrantFailureReason) {
  const [title, message] = texts[reason];
  return DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <StandardDialog
      title={loc(`incentivized_deeplink_dialog_error_${title}`)}
      message={loc(`incentivized_deeplink_dialog_error_${message}`)}
      buttonText={loc('dialog_ok')}
    />
  ));
}
