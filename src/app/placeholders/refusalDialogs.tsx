import { observer } from 'mobx-react-lite';
import { nativeModule } from '@/core/native/nativeModule';
import { loc } from '@/core/text/loc';
import type { RNProfileBridge } from '@/features/players';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import './texts/placeholderTexts';

const openHelpDesk = () => nativeModule<RNProfileBridge>('RNProfileBridge')?.openHelpshift?.(false);
const stayOpen = { keepOpenOnPress: true };

/** The account waits to be deleted. Until there is a page that shows how far that is, the help desk knows. */
export const ComplianceDeleteDialog = observer(() => (
  <StandardDialog
    forceFlow
    title={loc('compliance_feature_blocking_pending_deletion_dialog_title')}
    message={loc('compliance_feature_blocking_pending_deletion_dialog_message')}
    buttonText={loc('compliance_feature_blocking_pending_deletion_dialog_button_check_status')}
    buttonProps={stayOpen}
    onPress={openHelpDesk}
  />
));

export const ComplianceSuspendDialog = observer(() => (
  <StandardDialog
    forceFlow
    title={loc('compliance_feature_blocking_gdpr_suspended_dialog_title')}
    message={loc('compliance_feature_blocking_gdpr_suspended_dialog_message')}
    buttonText={loc('compliance_feature_blocking_gdpr_suspended_dialog_button_contact_cs')}
    buttonProps={stayOpen}
    onPress={openHelpDesk}
  />
));
