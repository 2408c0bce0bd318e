import { observer } from 'mobx-react-lite';
import { Linking } from 'react-native';
import { isSecureAddress } from '@/core/build/isSecureAddress';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { DeletedAccount } from '@/features/sign-in';
import { openExternalLink } from '@/shell/links/openExternalLink';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { ComplianceTaxonomy } from '../ComplianceTaxonomy';
import '../texts/complianceTexts';

const stayOpen = { keepOpenOnPress: true };

/** Opens the page that tells how far the deletion is. Its address carries a key to the account: it stands in no log. */
async function openPortal({ vantrelAccountId, pin }: DeletedAccount): Promise<void> {
  ComplianceTaxonomy.trackDeleteDialogClicked();
  const address = DependencyContainer.get(DomainStoreTypes.Compliance).getPortalUrl(vantrelAccountId, pin);
  const canOpen = isSecureAddress(address) && (await Linking.canOpenURL(address).catch(() => false));
  if (canOpen) await openExternalLink(address);
  else DependencyContainer.get(ServiceTypes.Logging).error('ComplianceDeleteDialog.onPress', 'cannot open portalUrl');
}

/** The account waits to be deleted. */
export default observer(function ComplianceDeleteDialog(account: DeletedAccount) {
  useMountEffect(() => ComplianceTaxonomy.trackDeleteDialogViewed());
  return (
    <StandardDialog
      debugBreadcrumbName="ComplianceDeleteDialog"
      forceFlow
      title={loc('compliance_feature_blocking_pending_deletion_dialog_title')}
      message={loc('compliance_feature_blocking_pending_deletion_dialog_message')}
      buttonText={loc('compliance_feature_blocking_pending_deletion_dialog_button_check_status')}
      buttonProps={stayOpen}
      onPress={() => openPortal(account)}
      secondaryButtonText={loc('compliance_use_another_account')}
    />
  );
});
