import { observer } from 'mobx-react-lite';
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { kStoreCoinProductId } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import { useDependency } from '@/ui/hooks/useDependency';
import '../texts/economyTexts';

/** The coins do not cover what the player wanted. Leads on to more coins, if any are for sale. */
export const InsufficientCoinsDialog = observer(({ message }: { message?: string | undefined }) => {
  const { isReadyForIAP } = useDependency(DomainStoreTypes.Economy);
  const accept = loc('store_error_insufficient_accept');
  const way = isReadyForIAP
    ? {
        message: message ?? loc('store_error_insufficient_body_iap'),
        buttonText: loc('store_error_insufficient_get_more'),
        onPress: openCoinStore,
        secondaryButtonText: accept,
      }
    : { message: loc('store_error_insufficient_body'), buttonText: accept };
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
