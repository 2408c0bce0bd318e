/*
 * Draws one package as a bundle card, dressed with the colour, background and end time of its
 * offer. The offer is looked up by the package identifier and may be missing; the card then rests
 * on what the package and the screen store supply. timeLeft turns the end of the offer into
 * milliseconds, and that number also decides whether the description shows. The purchase itself
 * goes back to the caller with the whole package.
 */
import { observer } from 'mobx-react-lite';
import { type Ref, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kHourInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { sanitizeColor } from '@/core/utils/colours';
import { getPackageImage, type PackageModel } from '@/features/economy';
import { NeutralColors } from '@/ui/theme/tokens';
import { offerImage } from '../models/offerImage';
import type { OfferModel } from '../models/OfferModel';
import type { StoreTabOptimizationSection } from '../StoreTaxonomy';
import { OptimizedStoreBundleCell } from './bundles/OptimizedStoreBundleCell';
import { kStoreCardWidth } from '../controls/StoreCard';
import { offerContentsOf } from './StoreCellOfferContent';
import type { OnBuyPackage } from './StorePackageCell';
import type { HighlightHandle } from './useHighlight';

interface StoreOfferCellProps {
  package: PackageModel;
  onBuyButtonPressed: OnBuyPackage;
  /** Offers have another background there. */
  isInMinistore?: boolean;
  /** Where the store is one list. */
  optimizedStoreSection?: StoreTabOptimizationSection | undefined;
  ref?: Ref<HighlightHandle> | undefined;
}

/** Milliseconds, for as long as the offer ends at all. Only its last hour is drawn second by second. */
function timeLeft({ endTime }: Partial<OfferModel> = {}): number | undefined {
  if (endTime == null) return undefined;
  // The minute reading picks the clock, and the extra minute puts the switch at 61 minutes, ahead
  // of the last hour. With 60.5 minutes left, 3,630,000 is below 3,660,000 and the second reading
  // counts; with 90 minutes left, serverTime does.
  const isShort = endTime - TimeUtils.serverNow(kMinuteInMillis) < kHourInMillis + kMinuteInMillis;
  return endTime - (isShort ? TimeUtils.serverNow(kSecondInMillis) : TimeUtils.serverTime);
}

/** A bundle or an offer of the store. */
export const StoreOfferCell = observer((props: StoreOfferCellProps) => {
  const { package: packageModel, isInMinistore, onBuyButtonPressed, optimizedStoreSection } = props;
  const storeScreenStore = DependencyContainer.get(ScreenStoreTypes.Store);
  const offer = DependencyContainer.get(DomainStoreTypes.Offers).getOffer(packageModel.package_identifier);
  const color = sanitizeColor(offer?.localizedStoreTextColor, NeutralColors.white, 'StoreOfferCell');
  const { package_products: products } = packageModel;
  // Keyed on the identity of the array, so a redraw for the time alone keeps the same contents,
  // and another array makes new ones.
  const offerContents = useMemo(() => offerContentsOf(products), [products]);
  const timeRemaining = timeLeft(offer);
  // The description gives way to the time whenever there is an end, even with 0 left, because the
  // test is for undefined and not for a falsy number.
  return (
    <OptimizedStoreBundleCell
      ref={props.ref}
      titleText={storeScreenStore.nameForPackage(packageModel)}
      descriptionText={timeRemaining === undefined ? storeScreenStore.descriptionForPackage(packageModel, false) : null}
      timeRemaining={timeRemaining}
      backgroundImage={offerImage(
        isInMinistore ? offer?.localizedMiniStoreBackgroundImageName : offer?.localizedStoreBackgroundImageName,
      )}
      textStyle={{ color }}
      offerContents={offerContents}
      imageUri={storeScreenStore.uriForThumbnail(packageModel) ?? getPackageImage(packageModel.thumbnail_image)}
      buyButtonText={packageModel.localizedCost ?? storeScreenStore.buyButtonTextForPackage(packageModel)}
      optimizedStoreSection={optimizedStoreSection}
      packageId={packageModel.package_identifier}
      onBuyButtonPress={() => onBuyButtonPressed(packageModel)}
      style={styles.cell}
    />
  );
});

/**
 * The bundle cell is as wide as its parent by default, so this only caps it.
 */
const styles = StyleSheet.create({ cell: { maxWidth: kStoreCardWidth, marginBottom: 18 } });
