import { observer } from 'mobx-react-lite';
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { kStoreCoinProductId } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import '../texts/economyTexts';

export interface InsufficientCoinsDialogProps {
  /** Says what the coins were for, where there are more to buy. */
  message?: string | undefined;
  /** The way to more coins: to the coin store unless given, and none where it is null. */
  onGetMore?: (() => unknown) | null | undefined;
  /** The player wants no more coins now. */
  onDecline?: (() => unknown) | null | undefined;
}

/** The coins do not cover what the player wanted. Leads on to more coins, if any are for sale. */
export const InsufficientCoinsDialog = observer((props: InsufficientCoinsDialogProps) => {
  const { message, onGetMore = openCoinStore, onDecline = null } = props;
  const { isReadyForIAP } = DependencyContainer.get(DomainStoreTypes.Economy);
  const accept = loc('store_error_insufficient_accept');
  const way =
    isReadyForIAP && onGetMore
      ? {
          message: message ?? loc('store_error_insufficient_body_iap'),
          buttonText: loc('store_error_insufficient_get_more'),
          onPress: onGetMore,
          secondaryButtonText: accept,
          onPressSecondary: onDecline,
        }
      : { message: loc('store_error_insufficient_body'), buttonText: accept, onPress: onDecline };
  return (
    <StandardDialogWithHeader
      debugBreadcrumbName="InsufficientCoinsDialog"
      topOverflowContent={<Image source={Images.pack_coins_large} resizeMode="contain" style={styles.art} />}
      title={loc('store_error_insufficient_title')}
      inventoryBarType={InventoryBarType.CoinsOnly}
      {...way}
    />
  );
});

/** The small store for coins, or the large one where there is none. */
function openCoinStore(): void {
  const storeScreenStore = DependencyContainer.find(ScreenStoreTypes.Store);
  if (storeScreenStore?.showDefaultMinistore) storeScreenStore.showDefaultMinistore(kStoreCoinProductId);
  else void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: NavigationRouteName.Store });
}

const styles = StyleSheet.create({ art: { width: 150, height: 128 } });
