import { observer } from 'mobx-react-lite';
import { type ReactNode, useMemo } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { getPackageImage, type PackageModel } from '@/features/economy';
import { PriceLabel } from '@/ui/buttons/PriceLabel';
import type { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { BundleContents } from '../../cells/bundles/BundleContents';
import { offerContentsOf } from '../../cells/StoreCellOfferContent';
import { describeOffer } from '../describeOffer';
import '../texts/offerTexts';

interface OfferDialogProps {
  package: PackageModel;
  name: string;
  /** In place of what the package is called and holds. */
  title?: string;
  message?: string;
  /** Over the picture. */
  stamp?: ReactNode;
  picture?: ImageSourcePropType;
  pictureTopMargin?: number;
  inventoryBarType?: InventoryBarType;
  onView: () => unknown;
  onBuy: () => unknown;
  onDismiss: () => unknown;
}

/** One package that is offered without having been looked for. It is as easy to leave as to buy. */
export const OfferDialog = observer((props: OfferDialogProps) => {
  const { package: packageModel, name, onBuy, onDismiss, stamp, inventoryBarType } = props;
  const storeScreenStore = DependencyContainer.get(ScreenStoreTypes.Store);
  useMountEffect(() => void props.onView());
  const texts = describeOffer(packageModel);
  const { package_products: products } = packageModel;
  const contents = useMemo(() => offerContentsOf(products), [products]);
  const picture =
    props.picture ?? storeScreenStore.uriForThumbnail(packageModel) ?? getPackageImage(packageModel.thumbnail_image);
  return (
    <StandardDialogWithHeader
      debugBreadcrumbName={name}
      topOverflowContent={
        <View style={{ marginTop: props.pictureTopMargin }}>
          <Image source={picture} resizeMode="contain" style={styles.picture} />
          {stamp}
        </View>
      }
      title={props.title ?? texts.title}
      message={props.message ?? texts.message}
      middleContent={
        contents.length > 1 && <BundleContents offerContents={contents} isOnPaper style={styles.contents} />
      }
      buttonText={<Price package={packageModel} />}
      onPress={onBuy}
      secondaryButtonText={loc('ads_free_offer_dismiss')}
      onPressSecondary={onDismiss}
      onClosePress={onDismiss}
      {...(inventoryBarType && { inventoryBarType })}
    />
  );
});

const Price = observer(({ package: { localizedCost, coin_cost = 0 } }: { package: PackageModel }) =>
  localizedCost ? sprintf(loc('ads_free_offer_buy'), localizedCost) : <PriceLabel price={coin_cost} />,
);

const styles = StyleSheet.create({
  picture: { width: 136, height: 120 },
  contents: { alignSelf: 'center' },
});
