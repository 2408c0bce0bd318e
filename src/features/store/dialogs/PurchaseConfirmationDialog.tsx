import { observer } from 'mobx-react-lite';
import { Image, StyleSheet } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { PackageModel } from '@/features/economy';
import { FramedPlayer } from '@/features/profile-frames';
import type { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import { countedGoods } from '../stores/countedGoods';

interface PurchaseConfirmationDialogProps {
  package: PackageModel;
  title?: string | undefined;
  message?: string | undefined;
  buttonText?: string | undefined;
  secondaryButtonText?: string | undefined;
  inventoryBarType?: InventoryBarType | undefined;
}

/** Asks before coins are spent. Its result is true for yes. */
export const PurchaseConfirmationDialog = observer((props: PurchaseConfirmationDialogProps) => {
  const { package: packageModel, inventoryBarType } = props;
  const controller = useDialogController();
  const thumbnail = DependencyContainer.get(ScreenStoreTypes.Store).uriForThumbnail(packageModel);
  const [first] = packageModel.package_products;
  const item = first ? countedGoods(first) : '';
  return (
    <StandardDialogWithHeader
      debugBreadcrumbName="PurchaseConfirmationDialog"
      topOverflowContent={
        packageModel.isProfileFrame ? (
          <FramedPlayer goods={packageModel} size={100} />
        ) : (
          thumbnail && <Image source={thumbnail} resizeMode="contain" style={styles.art} />
        )
      }
      title={props.title ?? sprintf(loc('store_get_more_title'), item)}
      message={props.message ?? sprintf(loc('store_get_more_body'), item, packageModel.coin_cost ?? 0)}
      buttonText={props.buttonText ?? loc('store_get_more_accept')}
      onPress={() => controller?.setResult(true)}
      secondaryButtonText={props.secondaryButtonText ?? loc('store_get_more_decline')}
      onPressSecondary={() => controller?.setResult(false)}
      {...(inventoryBarType && { inventoryBarType })}
    />
  );
});

const styles = StyleSheet.create({ art: { width: 130, height: 116 } });
