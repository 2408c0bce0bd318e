/*
 * Fills the store's own cell with the season's pass: its goods, pictures, remaining time and
 * price. The goods come from the VIP previews and are put into words by the same functions the
 * offers use. Nothing is shown without a season, a VIP side on sale and a localized price. The
 * store passes in the cell component and the package, while the purchase itself goes through the
 * season pass store.
 */
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { withoutMarks } from '@/ui/controls/HighlightText';
import { StoreCellOfferContent, type StoreSeasonPassPremiumSection as Section } from '@/features/store';
import { getFastImageSourceWithWebCacheControl } from '@/ui/pictures/remoteSources';
import { NeutralColors } from '@/ui/theme/tokens';
import type { ComponentProps } from 'react';
import { Images } from '@/assets/images';
import { SeasonPassTheme } from '../../models/SeasonTheme';
import { SeasonPassPurchaseDialogTaxonomy } from '../../taxonomy/words';
import { getTooltipText, kindOfGoods } from '../offers/describeGoods';
import { GoodsPicture } from '../offers/GoodsPicture';

/** The season's pass in the store. */
const StoreSeasonPassPremiumSection = observer(function StoreSeasonPassPremiumSection({
  packageModel,
  storeBundleComponentFunction: Cell,
  optimizedStoreSection,
  ref,
}: ComponentProps<typeof Section>) {
  const {
    currentSeasonPassChallenge: season,
    isPremiumAdsFreeEnabled,
    passOffers,
    timeLeftInCurrentSeason,
  } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  const { currentSeasonThemeConfig, passPreviews, purchaseVIP } = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const { bottomCells, topRewards } = passPreviews.previewVipRewards;
  // The list is built again only when one of the two reward lists changes, so the cell gets the
  // same array in between. This hook has to stay above the early return, as React needs the same
  // hooks in each render. The descriptions lose their marks because the store takes them as plain
  // strings.
  const offerContents = useMemo(
    () =>
      [...topRewards, ...bottomCells].map(
        reward =>
          new StoreCellOfferContent({
            name: kindOfGoods(reward),
            description: withoutMarks(getTooltipText(reward)),
            count: reward.count,
            picture: (
              <View style={styles.picture}>
                <GoodsPicture reward={reward} />
              </View>
            ),
          }),
      ),
    [topRewards, bottomCells],
  );
  // The price on the button is the one that is paid.
  if (!season || !passOffers.isVipOnSale || !packageModel.localizedCost) return null;
  // Gives undefined for a picture the season lacks, so that the "??" chain below can go on to the
  // next one.
  const pictureOf = (key: string) => {
    const source = season.getAssetSourceByKey(key);
    return source && getFastImageSourceWithWebCacheControl(source);
  };
  // Tried first, and only while the ads-free pass is enabled. After it come the season's usual
  // bundle picture and at last one from the app.
  const bundle = isPremiumAdsFreeEnabled ? pictureOf('image_store_bundle_ads_free') : undefined;
  const isDark = currentSeasonThemeConfig?.theme === SeasonPassTheme.Dark;
  // Also decides the text colour: dark ink is used only when there is a background and the theme
  // is not dark. Without a background the text is white in any theme.
  const background = pictureOf('store_background');
  return (
    <Cell
      ref={ref}
      showRewardPassIcon
      titleText={loc('season_pass_store_tab_name')}
      descriptionText={loc('season_pass_store_tab_description_short')}
      timeRemaining={timeLeftInCurrentSeason}
      offerContents={offerContents}
      imageUri={bundle ?? pictureOf('image_store_bundle') ?? Images.image_season_otto}
      backgroundImage={background}
      textStyle={{ color: isDark || !background ? NeutralColors.white : NeutralColors.quillInk }}
      buyButtonText={packageModel.localizedCost}
      optimizedStoreSection={optimizedStoreSection}
      packageId={packageModel.package_identifier}
      onBuyButtonPress={() => purchaseVIP(SeasonPassPurchaseDialogTaxonomy.StoreOfferCell)}
      style={styles.cell}
    />
  );
});
export default StoreSeasonPassPremiumSection;

/**
 * Scaling changes only how the picture is drawn; in the layout it keeps its full size.
 */
const styles = StyleSheet.create({
  /** As the offers below it. */
  cell: { marginBottom: 18 },
  picture: { transform: [{ scale: 0.62 }] },
});
