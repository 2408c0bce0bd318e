import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';

/** The reward could not be had. It waits for another try. */
export const ClaimFailedDialog = () => (
  <StandardDialog
    title={loc('mystery_box_claim_fail_title')}
    message={loc('mystery_box_claim_fail')}
    buttonText={loc('dialog_ok')}
  />
);

export const showClaimFailure = () =>
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <ClaimFailedDialog />);
