import { observer } from 'mobx-react-lite';
import { loc } from '@/core/text/loc';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { ComplianceTaxonomy } from '../ComplianceTaxonomy';
import '../texts/complianceTexts';
import { openHelpDesk } from './openHelpDesk';

const stayOpen = { keepOpenOnPress: true };

/** The account's data is on hold, and nobody can play with it. */
export default observer(function ComplianceSuspendDialog() {
  useMountEffect(() => ComplianceTaxonomy.trackSuspendDialogViewed());
  return (
    <StandardDialog
      debugBreadcrumbName="ComplianceSuspendDialog"
      forceFlow
      title={loc('compliance_feature_blocking_gdpr_suspended_dialog_title')}
      message={loc('compliance_feature_blocking_gdpr_suspended_dialog_message')}
      buttonText={loc('compliance_feature_blocking_gdpr_suspended_dialog_button_contact_cs')}
      buttonProps={stayOpen}
      onPress={openHelpDesk}
      secondaryButtonText={loc('compliance_use_another_account')}
    />
  );
});
