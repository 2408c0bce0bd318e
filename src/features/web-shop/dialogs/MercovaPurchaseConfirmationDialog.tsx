import { observer } from 'mobx-react-lite';
import { Image, StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { PackageModel } from '@/features/economy';
import { FramedPlayer } from '@/features/profile-frames';
import { MultiProductResultGrid } from '@/features/rewards';
import { kWebstoreNoAdsBundlePackageId } from '@/features/store';
import { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { MercovaTaxonomy } from '../MercovaTaxonomy';
import '../texts/webShopTexts';

interface MercovaPurchaseConfirmationDialogProps {
  packageModel: PackageModel;
  onPressOk?: (() => unknown) | undefined;
}

/** Something that the player has bought in the web shop has arrived. */
export const MercovaPurchaseConfirmationDialog = observer((props: MercovaPurchaseConfirmationDialogProps) => {
  const { packageModel, onPressOk } = props;
  const { package_identifier: id, package_products: products } = packageModel;
  const storeScreenStore = DependencyContainer.get(ScreenStoreTypes.Store);
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  const isGift = DependencyContainer.get(ScreenStoreTypes.Mercova).isPackageFreeGift(id);
  useMountEffect(() => MercovaTaxonomy.trackConfirmationDialogView(id));
  const isOnlyCoins = products.every(({ product }) => economyStore.isProductCoinType(product.product_identifier));
  const name =
    id === kWebstoreNoAdsBundlePackageId
      ? loc('lrm3_bundle_ads_free_webstore')
      : storeScreenStore.nameForPackage(packageModel);
  const isBundle = DependencyContainer.get(DomainStoreTypes.Bundles).isPackageBundle(id);
  const isOffer = DependencyContainer.get(DomainStoreTypes.Offers).isPackageOffer(id);
  const isPaint = products.some(({ product }) => economyStore.isProductCustomTile(product.product_identifier));
  const showsContents = isGift || isBundle || isOffer || isPaint || products.length > 1;
  const picture = storeScreenStore.uriForThumbnail(packageModel);
  return (
    <StandardOverlay
      title={loc(isGift ? 'mercova_purchase_dialog_free_gift_title' : 'mercova_purchase_dialog_title')}
      subtext={isGift && loc('mercova_purchase_dialog_subtext')}
      message={!isGift && sprintf(loc('mercova_purchase_dialog_message'), name)}
      middleContent={
        packageModel.isProfileFrame ? (
          <FramedPlayer goods={packageModel} size={150} />
        ) : showsContents ? (
          <MultiProductResultGrid packageModel={packageModel} />
        ) : (
          picture && <Image source={picture} resizeMode="contain" style={styles.picture} />
        )
      }
      buttonText={loc('mercova_purchase_dialog_cta')}
      onPress={() => {
        MercovaTaxonomy.trackConfirmationDialogClicked(id);
        onPressOk?.();
      }}
      onClosePress={() => MercovaTaxonomy.trackConfirmationDialogDismissed(id)}
      inventoryBarType={isOnlyCoins ? InventoryBarType.CoinsOnly : InventoryBarType.Full}
    />
  );
});

const styles = StyleSheet.create({
  picture: { width: 200, height: 170 },
});
