import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import type { PackageModel } from '@/features/economy';
import { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { StoreBonusTag } from '../../controls/StoreTags';
import type { StoreTagModel } from '../../models/StoreTagModel';
import { OfferDialog } from '../controls/OfferDialog';
import { AfterAdOffersTaxonomy } from './AfterAdOffersTaxonomy';

interface AfterAdOffersIAPDialogProps {
  offerId: string;
  package: PackageModel;
  /** In place of what the store marks the package with. */
  badgeText?: string | undefined;
  storeTag: StoreTagModel;
  imageTopWhitespace?: number | undefined;
  onPress: () => unknown;
}

/** A package of the store, offered after an ad. */
export const AfterAdOffersIAPDialog = observer((props: AfterAdOffersIAPDialogProps) => {
  const { offerId, package: packageModel, storeTag, imageTopWhitespace = 0, onPress } = props;
  const { package_identifier: id } = packageModel;
  const stamp = props.badgeText || storeTag.localizedBadgeText;
  return (
    <OfferDialog
      name="AfterAdOffersIAPDialog"
      package={packageModel}
      pictureTopMargin={imageTopWhitespace}
      stamp={
        stamp !== '' && (
          <StoreBonusTag
            text={stamp}
            textColor={storeTag.badgeTextColor}
            backgroundColor={storeTag.badgeBackgroundColor}
            width={52}
            height={52}
            style={styles.stamp}
          />
        )
      }
      inventoryBarType={InventoryBarType.Full}
      onView={() => AfterAdOffersTaxonomy.trackAfterAdOfferView(offerId, id)}
      onBuy={() => {
        AfterAdOffersTaxonomy.trackAfterAdOfferClick(offerId, id);
        return onPress();
      }}
      onDismiss={() => AfterAdOffersTaxonomy.trackAfterAdOfferDismiss(offerId, id)}
    />
  );
});

const styles = StyleSheet.create({ stamp: { position: 'absolute', right: -18, top: -2 } });
