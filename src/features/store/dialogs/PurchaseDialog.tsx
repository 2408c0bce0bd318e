import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import type { DeepLinkProps } from '@/shell/links/DeepLinkInfo';
import { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { MinistoreContext } from '../StoreTaxonomy';
import MiniStoreDialog from './MiniStoreDialog';
import { OfferOverDialog } from './OfferOverDialog';

/** The one package that a link offers, if the store sells it to this player. */
export default observer(function PurchaseDialog({ deepLinkProps }: { deepLinkProps: DeepLinkProps }) {
  const storeScreenStore = DependencyContainer.get(ScreenStoreTypes.Store);
  const id = String(deepLinkProps.deepLinkInfo.info.qv_package_id ?? '');
  const offered = DependencyContainer.get(DomainStoreTypes.Economy).getPackageModel(id);
  if (!offered || !storeScreenStore.isPackagePurchasable(id)) return <OfferOverDialog />;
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
