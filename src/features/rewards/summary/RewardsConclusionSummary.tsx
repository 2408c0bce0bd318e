/*
 * Shows a long list of rewards, followed by items of the caller, in a swiper that fills the height
 * left over. `RewardsConclusionSummary` builds the list, cuts it into pages and passes the
 * measured height to the swiper. `SummaryReward` picks the drawing for each reward: a package is a
 * plain thumbnail, a complete tileset is shown as one set, and the rest are cells with a tooltip.
 */
import { observer } from 'mobx-react-lite';
import { Children, type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { kRewardsFlowRewardsPopAnimationDuration } from '@/ui/animation/rewardTimings';
import { PagingSwiper } from '@/ui/carousel/PagingSwiper';
import { useDependency } from '@/ui/hooks/useDependency';
import { kProductRewardCellContainerSize } from '@/ui/rewards/ProductRewardCell';
import { DynamicThumbnail } from '@/ui/tooltip/anchors/DynamicWrappedThumbnail';
import { Fonts, semantic } from '@/ui/theme/tokens';
import { MysteryBoxUtils } from '../boxes/MysteryBoxUtils';
import { allRewards, type MysteryBoxNormalReward, type MysteryBoxRewardsData } from '../models/MysteryBoxRewardsData';
import { rewardDescription } from './rewardDescription';
import { RewardWithTooltip } from './RewardWithTooltip';

interface RewardsConclusionSummaryProps {
  mysteryBoxRewardData: MysteryBoxRewardsData;
  /** Stands at the end of the list. */
  renderAdditionalItems?: (() => ReactNode) | undefined;
}

const kPageSize = 6;
/**
 * Used before the first layout, and again whenever a layout reports a height of 0.
 */
const kUnmeasuredHeight = 220;

/** All rewards of a longer time in pages of six, each with a word on what it is. */
export const RewardsConclusionSummary = observer((props: RewardsConclusionSummaryProps) => {
  const [rewardsHeight, setRewardsHeight] = useState(kUnmeasuredHeight);
  // The index keeps keys apart if a product occurs twice, and it also sets the order in which
  // rewards pop in.
  const rewards = allRewards(props.mysteryBoxRewardData).map((reward, index) => (
    <SummaryReward key={`${reward.productIdentifier} ${index}`} reward={reward} index={index} />
  ));
  // `Children.toArray` drops null and undefined, so a missing renderer adds nothing, and it gives
  // the added items keys. They count for the pages: five rewards and two items make pages of 6 and
  // 1.
  const items = [...rewards, ...Children.toArray(props.renderAdditionalItems?.())];
  const pages = Array.from({ length: Math.ceil(items.length / kPageSize) }, (_, page) =>
    items.slice(page * kPageSize, (page + 1) * kPageSize),
  );
  return (
    <View style={styles.summary}>
      <View
        onLayout={({ nativeEvent }) => setRewardsHeight(nativeEvent.layout.height || kUnmeasuredHeight)}
        style={styles.rewards}
      >
        <PagingSwiper showsButtons loop={false} height={rewardsHeight}>
          {pages.map((page, index) => (
            <View key={index} style={styles.page}>
              <View style={[styles.grid, page.length === 4 && styles.square]}>{page}</View>
            </View>
          ))}
        </PagingSwiper>
      </View>
      <Text style={styles.hint}>{loc('mystery_box_tooltip_prompt')}</Text>
    </View>
  );
});

const SummaryReward = observer(({ reward, index }: { reward: MysteryBoxNormalReward; index: number }) => {
  const economyStore = useDependency(DomainStoreTypes.Economy);
  const customTilesStore = useDependency(DomainStoreTypes.CustomTiles);
  const { productIdentifier: id, grantedCount } = reward;
  const packageModel = economyStore.getPackageModel(id);
  // Packages return early and so have neither tooltip nor delay.
  if (packageModel) {
    const asset = packageModel.thumbnail_image;
    return (
      <DynamicThumbnail
        assetUrl={asset}
        forceUsePackageThumbnail={MysteryBoxUtils.isSupportedMysteryBoxAssetName(asset)}
        context="MysteryBoxRewards"
        style={styles.package}
      />
    );
  }
  // Tileset data is looked up for custom tiles alone; for other products this stays undefined and
  // `isWholeSet` is false.
  const tileset = economyStore.isProductCustomTile(id) ? customTilesStore.getUserDataForTileset(id) : undefined;
  // With a target of 20, a grant of 20 or more is a whole set, while 19 is shown as single tiles
  // with their count.
  const isWholeSet = tileset !== undefined && grantedCount >= tileset.collection_target;
  // A whole set counts as one and has the picture of the set. The reward is copied, so the model
  // keeps its real count.
  const shown = isWholeSet
    ? { ...reward, grantedCount: 1, dooberFastImageSource: { uri: customTilesStore.getTilesetImageURL(id) } }
    : reward;
  // A function, so that the name is looked up only when a whole set needs it.
  const setName = () => customTilesStore.getNameForTileset(customTilesStore.getStaticDataForTileset(id));
  const text = isWholeSet ? sprintf(loc('lrm3_custom_tiles_description'), setName()) : textOf(id);
  // No name is passed, so none is drawn below the cell. The index runs over all pages, and later
  // pages therefore pop in later.
  return <RewardWithTooltip text={text} reward={shown} delay={index * kRewardsFlowRewardsPopAnimationDuration} />;

  function textOf(productId: string): string {
    // Other products, and frames without a name, give an empty or missing name and go on to the
    // general description.
    const frame = economyStore.isProductCustomProfileFrame(productId)
      ? economyStore.getOrAddCoinProduct(productId).localizedProductName
      : '';
    if (frame) return sprintf(loc('reward_profile_frame'), frame);
    // Matches `mystery_box_gold` but not `mystery_box_coin`, as the lookahead rules out names that
    // go on with `coin` or `doober`. It matters only when `rewardDescription` has nothing to say;
    // then the text is a general one for boxes or for rewards, so the tooltip has something to
    // show.
    const isBox = /mystery_box_(?!coin|doober)/.test(productId);
    return rewardDescription(productId) || loc(isBox ? 'lrm3_mystery_box_default' : 'reward');
  }
});

/**
 * `square` comes after `grid` in the style list, so its 200 replaces the 280 and four items stand
 * two by two.
 */
const styles = StyleSheet.create({
  summary: { flex: 1, width: '100%' },
  rewards: { flex: 1 },
  page: { flex: 1, justifyContent: 'center' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', alignSelf: 'center', justifyContent: 'center', width: 280 },
  square: { width: 200 },
  package: { width: kProductRewardCellContainerSize, height: kProductRewardCellContainerSize },
  hint: { ...Fonts.label3, paddingVertical: 8, textAlign: 'center', color: semantic.textOnVelvet, opacity: 0.85 },
});
