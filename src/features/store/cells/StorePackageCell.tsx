/*
 * Draws a package as a narrow column of picture, label and price button, with tags laid over it.
 * StorePackageCell reads the thumbnail and hands the package on, while Label and Tags observe the
 * stores on their own, so a change they alone read need not redraw the whole cell. The tags come
 * from an optimization, by package identifier. The types of the props and of the buy callback are
 * shared with other cells.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { numberText } from '@/core/text/numberText';
import type { PackageModel } from '@/features/economy';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { PriceButton } from '../controls/PriceButton';
import { StoreBonusTag, StoreRibbonTag } from '../controls/StoreTags';
import { StoreTagModel } from '../models/StoreTagModel';

/**
 * The result is unknown because the cells make no use of it; the caller has to deal with the
 * outcome of a purchase.
 */
export type OnBuyPackage = (packageModel: PackageModel) => unknown;

export interface StorePackageCellProps {
  package: PackageModel;
  onBuyButtonPressed: OnBuyPackage;
}

/** The section names the product, and the cell says how many. */
const Label = observer(({ package: packageModel }: { package: PackageModel }) => {
  const storeScreenStore = DependencyContainer.get(ScreenStoreTypes.Store);
  const [first, ...others] = packageModel.package_products;
  // A lone product shows its quantity on one line: one product with quantity 3 gives the text for
  // 3. Two products, or none, give the package name on up to two lines.
  const isNumber = first && others.length === 0;
  return (
    // The price beside it says it, too.
    <FittingText
      aria-hidden={!storeScreenStore.isPackageOwned(packageModel)}
      numberOfLines={isNumber ? 1 : 2}
      style={styles.label}
    >
      {isNumber ? numberText(first.quantity) : storeScreenStore.nameForPackage(packageModel)}
    </FittingText>
  );
});

/** A package among others of its kind: its picture, how much it holds, and its price. */
export const StorePackageCell = observer(({ package: packageModel, onBuyButtonPressed }: StorePackageCellProps) => {
  const thumbnail = DependencyContainer.get(ScreenStoreTypes.Store).uriForThumbnail(packageModel);
  return (
    <View style={styles.cell}>
      <View style={styles.picture}>
        {thumbnail && <Image source={thumbnail} resizeMode="contain" style={styles.art} />}
      </View>
      <Label package={packageModel} />
      <PriceButton packageModel={packageModel} onPress={() => onBuyButtonPressed(packageModel)} />
      <Tags packageId={packageModel.package_identifier} />
    </View>
  );
});

const Tags = observer(({ packageId }: { packageId: string }) => {
  const tags = DependencyContainer.get(DomainStoreTypes.Optimization).getOptimization(
    ColdLaunchOptimizations.StoreTags,
  );
  const tag = new StoreTagModel(tags.getVariable(packageId));
  // Badge and banner are independent: a package can carry both, one or neither.
  const { localizedBadgeText, localizedBannerText } = tag;
  return (
    <>
      {localizedBadgeText && (
        <View style={styles.stamp}>
          <StoreBonusTag
            text={localizedBadgeText}
            textColor={tag.badgeTextColor}
            backgroundColor={tag.badgeBackgroundColor}
          />
        </View>
      )}
      {localizedBannerText && (
        <StoreRibbonTag
          text={localizedBannerText}
          textColor={tag.bannerTextColor}
          backgroundColor={tag.bannerBackgroundColor}
          style={styles.ribbon}
        />
      )}
    </>
  );
});

/**
 * The stamp is a centred strip of at most 134 with its tag at the right end. In a cell 300 wide it
 * runs from 83 to 217, so the tag stays near the picture instead of going to the far edge. It lets
 * touches through.
 */
const styles = StyleSheet.create({
  cell: { alignItems: 'center', paddingTop: 11, paddingBottom: 15, paddingHorizontal: 6 },
  picture: { alignItems: 'center', width: '100%', height: 64 },
  art: { width: 84, maxWidth: '100%', height: 64 },
  label: {
    fontFamily: FontNames.museo900,
    fontSize: 19,
    lineHeight: 25,
    marginBottom: 3,
    textAlign: 'center',
    color: NeutralColors.quillInk,
  },
  /** In a wide cell it stays beside the picture. */
  stamp: {
    position: 'absolute',
    top: 2,
    alignSelf: 'center',
    alignItems: 'flex-end',
    width: '100%',
    maxWidth: 134,
    pointerEvents: 'none',
  },
  ribbon: { position: 'absolute', left: 6, top: 4 },
});
