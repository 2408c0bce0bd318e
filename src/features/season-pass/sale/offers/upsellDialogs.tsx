/*
 * Two dialogs that offer the VIP side starting from one level's reward. The first pages through
 * slides that are built once on opening: the level's own VIP reward, if it has one, and then the
 * VIP rewards up to that level, grouped by kind. The second shows the level itself as a cell of
 * the path under the names of both sides. Both read price and package from the current season,
 * count the click before they start the purchase, and leave it to useOfferedSeason to close them
 * when the offer no longer holds.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { SeasonLevelReward } from '@/features/challenges';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { OverlayPaginatedSlides } from '@/ui/overlay/slides/OverlayPaginatedSlides';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { ImageBackground } from '@/ui/pictures/ImageBackground';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { CellPosition } from '../../path/CellPosition';
import { SeasonPassCell } from '../../path/SeasonPassCell';
import { SeasonPassTaxonomy } from '../../taxonomy/SeasonPassTaxonomy';
import { SeasonPassDialogTaxonomy, SeasonPassPurchaseDialogTaxonomy } from '../../taxonomy/words';
import { SeasonPassStandardDialog } from '../frame/SeasonPassStandardDialog';
import '../texts/saleTexts';
import { SeasonPassVipUpsellSlide, SeasonPassVipUpsellSlideDataItem } from './SeasonPassVipUpsellSlide';
import { useOfferedSeason } from './useOfferedSeason';

interface UpsellProps {
  /**
   * Its level counts from zero: texts for the player add 1, while groupsUpTo takes it as it is.
   */
  levelReward: SeasonLevelReward;
}

/**
 * Asked anew at each use rather than kept, so a press reads the package of that moment.
 */
const season = () => DependencyContainer.get(DomainStoreTypes.SeasonPass);

/**
 * Called while an observer renders, so a change in the observable values it reads redraws the
 * button.
 */
const price = (): string =>
  sprintf(
    loc('season_pass_vip_purchase_for'),
    DependencyContainer.get(ScreenStoreTypes.SeasonPass).getLocalizedVIPPackageCost(season().vipPackage),
  );

/** Goods of one kind stand together, the nearest level first. */
function groupsUpTo(last: number): SeasonPassVipUpsellSlideDataItem[] {
  // A Map keeps the order in which its keys came, and this gives the pages their order. Rewards
  // without a first product share the undefined key and so form one group.
  const groups = new Map<string | undefined, SeasonPassVipUpsellSlideDataItem>();
  // The end of slice is left out, hence the + 1: last = 3 takes indexes 0 to 3. Both slice and
  // toReversed make copies, so the store's list keeps its order. With coin, badge, coin, sticker
  // at these indexes the groups come out as sticker, coin, badge, and the coin group shows the
  // reward of index 2 with a count of 2.
  for (const { rewardVip: reward } of season()
    .rewardsWithoutBonus.slice(0, last + 1)
    .toReversed()) {
    // A level may have nothing on the VIP side.
    if (!reward) continue;
    const kind = reward.packageModel?.firstProduct?.product_type;
    const group = groups.get(kind);
    // Asked for each reward, not once for a kind, because addReward merges the answers into the
    // group's mark.
    const isExclusive = season().isExclusiveReward(reward);
    if (group) group.addReward(reward, isExclusive);
    else groups.set(kind, new SeasonPassVipUpsellSlideDataItem(reward, isExclusive));
  }
  return [...groups.values()];
}

/** After a claim: what the same level has on the VIP side, and then all that goes with it. */
export const SeasonPassVipUpsellDialog = observer(function SeasonPassVipUpsellDialog({
  levelReward: { level, rewardVip },
  onDismiss,
}: UpsellProps & { onDismiss?: (() => unknown) | undefined }) {
  const { purchaseVIP } = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  useOfferedSeason();
  // The initializer runs once, so the pages and their content functions stay the same while the
  // dialog is open, even if the rewards in the store change.
  const [slides] = useState(() => {
    // Undefined when the level has no VIP reward; the page with all the rewards is then the first
    // and gives the overlay its title.
    const single = rewardVip && [
      new SeasonPassVipUpsellSlideDataItem(rewardVip, season().isExclusiveReward(rewardVip)),
    ];
    // A level of 4 is called 5 in the title, but groupsUpTo gets 4, the index of its last reward.
    const pages = [
      ...(single ? [{ items: single, title: sprintf(loc('season_pass_vip_upsell_title'), level + 1) }] : []),
      { items: groupsUpTo(level), title: loc('season_pass_vip_upsell_title_all') },
    ];
    return pages.map(({ items, title }) => ({
      title,
      // A function, so the slide is made when the pages ask for it and not while this list is
      // built.
      content: () => <SeasonPassVipUpsellSlide items={items} />,
      slideBodyText: '',
      enableButtonsOverride: true,
    }));
  });
  // The slides report their views under the same name, so views, clicks and purchases can be
  // matched.
  const origin = SeasonPassPurchaseDialogTaxonomy.PremiumUpsell;
  return (
    <StandardOverlay
      title={slides[0]?.title}
      middleContent={<OverlayPaginatedSlides slides={slides} contentHeight={240} />}
      buttonText={price()}
      onPress={() => {
        SeasonPassTaxonomy.trackPurchaseClicked(origin, season().vipPackage?.package_identifier ?? '');
        // Not awaited: the dialog is dismissed at once, whatever becomes of the purchase.
        void purchaseVIP(origin);
        onDismiss?.();
      }}
      secondaryButtonText={loc('season_pass_not_now')}
      onPressSecondary={() => onDismiss?.()}
      onClosePress={() => onDismiss?.()}
    />
  );
});

/** A level without a free reward has one on the VIP side. */
export const SeasonPassVipEmptyFreeUpsellDialog = observer(function SeasonPassVipEmptyFreeUpsellDialog({
  levelReward: reward,
}: UpsellProps) {
  const store = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  useOfferedSeason();
  const origin = SeasonPassPurchaseDialogTaxonomy.PremiumUpsellEmptyTier;
  // No upsell slide is used here to report the view, so the dialog does it itself.
  useMountEffect(() => SeasonPassTaxonomy.trackPurchaseDialogViewed(origin));
  // Used in the title and in the name of the close click, so both speak of the same level: index 4
  // gives "close_button_tier_5".
  const displayLevel = reward.level + 1;
  const name = (reward.rewardVip && store.getRewardName(reward.rewardVip)) ?? '';
  return (
    <SeasonPassStandardDialog
      showHeader
      showClose
      showCTA
      subtitle={sprintf(loc('season_pass_vip_empty_free_upsell_title'), displayLevel)}
      subtext={sprintf(loc('season_pass_vip_empty_free_upsell_message'), name)}
      ctaText={price()}
      onCTAPress={() => {
        SeasonPassTaxonomy.trackPurchaseClicked(origin, season().vipPackage?.package_identifier ?? '');
        // Nothing is dismissed here. Once the player has the VIP side, useOfferedSeason closes the
        // dialog.
        void store.purchaseVIP(origin);
      }}
      onClosePress={() =>
        SeasonPassTaxonomy.trackDialogClick(
          SeasonPassDialogTaxonomy.PremiumUpsellEmptyTier,
          `close_button_tier_${displayLevel}`,
        )
      }
    >
      <SideNames />
      <View style={styles.window}>
        <SeasonPassCell
          shouldForceCurrentLevel
          shouldSuppressDivider
          reward={reward}
          cellPosition={CellPosition.Center}
          cellHeight={140}
        />
      </View>
    </SeasonPassStandardDialog>
  );
});

/** As the season draws them. */
const SideNames = observer(function SideNames() {
  // The season can be missing, for instance while the dialog is on its way out. The crown then
  // stands in for its icon, and the free side's name is drawn without a picture behind it.
  const { currentSeasonPassChallenge } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  const { currentSeasonThemeConfig } = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const color = currentSeasonThemeConfig?.columnFreeBannerTextColor ?? NeutralColors.white;
  return (
    <View style={styles.names}>
      <Image
        source={currentSeasonPassChallenge?.getAssetSourceByKey('icon_vip') ?? Images.icon_vip_crown}
        resizeMode="contain"
        style={styles.vip}
      />
      <ImageBackground source={currentSeasonPassChallenge?.getAssetSourceByKey('header_free')} style={styles.free}>
        <FittingText numberOfLines={1} style={[styles.freeName, { color }]}>
          {loc('season_pass_free').toLocaleUpperCase()}
        </FittingText>
      </ImageBackground>
    </View>
  );
});

/**
 * The names and the window share the width of 325, which lines them up with each other. The
 * window's height equals the cellHeight given to the cell, and its pointerEvents make the cell a
 * mere picture that takes no taps.
 */
const styles = StyleSheet.create({
  names: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', width: 325 },
  vip: { width: 155, height: 60 },
  free: { width: 137, height: 70, paddingTop: 16 },
  freeName: { fontFamily: FontNames.museo700, fontSize: 21, lineHeight: 27, textAlign: 'center' },
  window: { width: 325, height: 140, overflow: 'hidden', borderRadius: 10, pointerEvents: 'none' },
});
