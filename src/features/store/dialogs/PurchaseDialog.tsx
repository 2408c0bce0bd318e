import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { DeepLinkProps } from '@/shell/links/DeepLinkInfo';
import { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { MinistoreContext } from '../StoreTaxonomy';
import '../texts/storeTexts';
import MiniStoreDialog from './MiniStoreDialog';

/** The one package that a link offers, if the store sells it to this player. */
export default observer(function PurchaseDialog({ deepLinkProps }: { deepLinkProps: DeepLinkProps }) {
  const storeScreenStore = DependencyContainer.get(ScreenStoreTypes.Store);
  const id = String(deepLinkProps.deepLinkInfo.info.qv_package_id ?? '');
  const offered = DependencyContainer.get(DomainStoreTypes.Economy).getPackageModel(id);
  if (!offered || !storeScreenStore.isPackagePurchasable(id)) {
    return (
      <StandardDialog
        title={loc('store_offer_over_title')}
        message={loc('store_offer_over_message')}
        buttonText={loc('dialog_ok')}
      />
    );
  }
  return (
    <MiniStoreDialog
      packages={[offered]}
      title={storeScreenStore.nameForPackage(offered)}
      message={storeScreenStore.descriptionForPackage(offered, true)}
      onBuyPackage={packageModel => storeScreenStore.onBuyButtonPressed(packageModel, 'deeplink')}
      inventoryBarType={InventoryBarType.Full}
      isPremiumMiniStore={false}
      ministoreContext={MinistoreContext.Default}
    />
  );
});
