/*
 * Draws one row of the path as layers, from the ground at the back to the gem and the price in
 * front. What a row looks like follows the level that the climb has displayed, not the one the
 * player already has, so rows change one after another as the climb arrives. The size of the gem
 * follows the store's animated value directly and needs no new render. A forced row leaves that
 * progress aside and is drawn as current with fixed values.
 */
import { observer } from 'mobx-react-lite';
import { type Ref, useMemo } from 'react';
import { Animated, type HostInstance, Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import type { SeasonLevelReward } from '@/features/challenges';
import { FadeInView } from '@/ui/animation/fadeViews';
import { useComputed } from '@/ui/hooks/useComputed';
import { Gradient } from '@/ui/layout/Gradient';
import { StyleCache } from '@/ui/theme/StyleCache';
import { NeutralColors } from '@/ui/theme/tokens';
import { SeasonPassLevelState } from '../models/SeasonPassLevelState';
import type { SeasonPassUIStore } from '../stores/SeasonPassUIStore';
import { SeasonPassCatchupButton } from '../sale/levels/SeasonPassCatchupButton';
import { CellPosition } from './CellPosition';
import { gemPlaceIn, kAboveRewards, kMiddle, kPathSide, kPathWidth, rewardHeightIn } from './pathLayout';
import { RowGround } from './RowGround';
import { RowHighlight } from './RowHighlight';
import { WaterLight } from './WaterEdge';
import { SeasonPassLevelCell } from './SeasonPassLevelCell';
import { SeasonPassProgressBarCell } from './SeasonPassProgressBarCell';
import { NoReward, SeasonPassRewardCell } from './SeasonPassRewardCell';

interface SeasonPassCellProps {
  reward: SeasonLevelReward;
  cellPosition: CellPosition;
  /**
   * Without the extra room above the first row, which is added to it.
   */
  cellHeight: number;
  /**
   * Both refs are attached only where the level has a reward on that side; otherwise they stay
   * unset.
   */
  freeRewardCellRef?: Ref<HostInstance> | undefined;
  vipRewardCellRef?: Ref<HostInstance> | undefined;
  shouldSuppressDivider?: boolean | undefined;
  /** Draws the row as if the player stood on it. */
  shouldForceCurrentLevel?: boolean | undefined;
}

/** How far the climb has come: a level that it has yet to show is still ahead. */
function stateOf(level: number, { seasonPassAnimationHelper }: SeasonPassUIStore): SeasonPassLevelState {
  // With 4 displayed, level 3 gives -1 and is complete, 4 gives 0 and is current, 5 gives 1 and is
  // incomplete. In a climb from 4 to 7, level 5 stays incomplete until the step to it has ended.
  const ahead = level - seasonPassAnimationHelper.currentDisplayUnlockedLevel;
  if (ahead === 0) return SeasonPassLevelState.Current;
  return ahead > 0 ? SeasonPassLevelState.Incomplete : SeasonPassLevelState.Complete;
}

/** A level of the path: its VIP reward, its gem on the line, its free reward. */
export const SeasonPassCell = observer(function SeasonPassCell({
  cellHeight,
  cellPosition,
  freeRewardCellRef,
  reward,
  shouldForceCurrentLevel: isForced = false,
  shouldSuppressDivider = false,
  vipRewardCellRef,
}: SeasonPassCellProps) {
  const { level, rewardFree, rewardVip } = reward;
  const store = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const state = useComputed(level, each => (isForced ? SeasonPassLevelState.Current : stateOf(each, store)));
  const isHighlighted = useComputed(
    level,
    each => !store.isSeasonPassIntroInProgress && store.currentHighlightedLevel === each,
  );
  const isReached = state !== SeasonPassLevelState.Incomplete;
  // Only the first row makes room above itself, and a forced one does not, even in first place.
  // With a cell height of 100 and an offset of 20 the row is 120 high, and the ground is given all
  // 120.
  const topOffset = cellPosition === CellPosition.First && !isForced ? store.firstListRewardCellOffset : 0;
  const styles = styleCache.getOrCreateStyle(cellHeight, topOffset);
  // The line of a forced row ends at its own gem, wherever the player is. The memo keeps one
  // animated value across renders as long as the level stays the same.
  const fixedEnd = useMemo(() => (isForced ? new Animated.Value(level) : undefined), [isForced, level]);
  // Later children lie over earlier ones, so the order here decides what covers what: the line
  // runs under the rewards, and the gem covers the line.
  return (
    <View style={styles.row}>
      <RowGround level={level} height={cellHeight + topOffset} isForcedCurrent={isForced}>
        {isHighlighted && <RowHighlight colours={store.currentSeasonThemeConfig?.rewardsCurrentGradientColor} />}
      </RowGround>
      {!shouldSuppressDivider && state === SeasonPassLevelState.Current && <Divider />}
      <View style={styles.line}>
        <SeasonPassProgressBarCell
          cellHeight={cellHeight}
          cellPosition={cellPosition}
          level={level}
          width="100%"
          animatedValueOverride={fixedEnd}
        />
      </View>
      <View style={styles.rewards}>
        {rewardVip && <Image source={Images.image_premium_sparkle} style={styles.sparkle} />}
        {rewardVip ? (
          <SeasonPassRewardCell reward={rewardVip} isReached={isReached} innerRef={vipRewardCellRef} />
        ) : (
          <NoReward isReached={isReached} />
        )}
        {rewardFree ? (
          <SeasonPassRewardCell reward={rewardFree} isReached={isReached} innerRef={freeRewardCellRef} />
        ) : (
          <NoReward isReached={isReached} />
        )}
      </View>
      <View aria-hidden style={styles.gem}>
        <Gem level={level} state={state} isForced={isForced} />
      </View>
      {state === SeasonPassLevelState.Incomplete && (
        <LevelForCoins level={level} top={topOffset + gemPlaceIn(cellHeight) + kGemRadius} />
      )}
    </View>
  );
});

/** Below the next gem, once the path stands still. */
const LevelForCoins = observer(function LevelForCoins({ level, top }: { level: number; top: number }) {
  const store = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const season = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  // This asks for the player's real level, while the state of the row follows the displayed one.
  // With the player on 4 only row 5 can offer the price, and eligibility is asked for that row
  // alone. The check for a running climb keeps the button away until both levels agree again.
  const isForSale = useComputed(
    level,
    each =>
      each === season.currentUnlockLevel + 1 &&
      season.coinCatchUp.isCatchUpEligible() &&
      !store.isSeasonPassIntroInProgress &&
      !store.seasonPassAnimationHelper.isAnimationInProgress,
  );
  return (
    isForSale && (
      <View style={[fixed.price, { top }]}>
        <SeasonPassCatchupButton level={level} />
      </View>
    )
  );
});
/** The price begins at its lower edge. */
const kGemRadius = 19;

/** The gem on which the player stands is larger than the others. */
const kGrown = 62 / 48;
/** From the level before to the next one: it ducks, pops and settles as the climb arrives, and again as it goes on. */
const pulse = {
  distances: [-0.1, -0.08, -0.04, 0, 0.04, 0.08, 0.1],
  scales: [1, 0.8, 1.25 * kGrown, kGrown, 1.25 * kGrown, 0.8, 1],
};

/**
 * For level 4 the scale is 1 up to 3.9, drops to 0.8 at 3.92, rises to about 1.61 at 3.96 and
 * rests at about 1.29 on 4, then runs the same way back until 4.1. The clamp is needed: the first
 * stretch falls by 0.2 within 0.02 levels, and carried on outwards it would draw a gem at 2.9
 * eleven times its size.
 */
const Gem = observer(function Gem({
  isForced,
  level,
  state,
}: {
  level: number;
  state: SeasonPassLevelState;
  isForced: boolean;
}) {
  const { progressAnimatedValue } = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const scale = isForced
    ? kGrown
    : progressAnimatedValue.interpolate({
        inputRange: pulse.distances.map(distance => level + distance),
        outputRange: pulse.scales,
        extrapolate: 'clamp',
      });
  // Levels count from 0 here, but the gem is given the number counted from 1.
  return (
    <Animated.View style={{ transform: [{ scale }] }}>
      <SeasonPassLevelCell level={level + 1} state={state} />
    </Animated.View>
  );
});

/** Below the level on which the player stands, once the climb is over. */
const Divider = observer(function Divider() {
  const { currentSeasonThemeConfig, isSeasonPassIntroInProgress, seasonPassAnimationHelper } = DependencyContainer.get(
    ScreenStoreTypes.SeasonPass,
  );
  // Each level that a climb passes is current for a while, and without this check each would show
  // a divider. The helper clears its flag a second after the last arrival, so the divider is
  // mounted, and fades in, only then.
  if (seasonPassAnimationHelper.isAnimationInProgress || isSeasonPassIntroInProgress) return null;
  const colours = currentSeasonThemeConfig?.dividerGradientColor ?? plainDivider;
  // The wavy light goes with themes that have colours for locked rows, the same condition under
  // which the ground draws a water's edge. Other themes get a straight line.
  return (
    <FadeInView animationConfig={{ duration: 500 }} style={fixed.divider}>
      {currentSeasonThemeConfig?.rewardsLockedGradientColor ? (
        <WaterLight colours={colours} />
      ) : (
        <Gradient colors={[colours.start, colours.end, colours.start]} end={{ x: 1, y: 0 }} style={fixed.straight} />
      )}
    </FadeInView>
  );
});

/**
 * The start colour is used at both ends of the straight line and the end colour in its middle.
 */
const plainDivider = { start: NeutralColors.white, end: NeutralColors.denimTint };

/**
 * These do not depend on the measures of a row, so they stay out of the cache below. The straight
 * line is 2 high and hangs 1 below the row, which centres it on the border between two rows.
 */
const fixed = StyleSheet.create({
  divider: { position: 'absolute', right: 0, bottom: -1, left: 0, overflow: 'hidden' },
  straight: { height: 2 },
  price: { position: 'absolute', alignSelf: 'center' },
});

/**
 * Rows of equal height and offset share a style. The padding moves only the rewards, which are in
 * the flow; the line and the gem are placed absolutely and must add the offset themselves. The
 * gem's box has no height and centres its content, so its top is the middle of the gem, whatever
 * the scale. The price counts its radius from that same point.
 */
const styleCache = new StyleCache((cellHeight: number, topOffset: number) =>
  StyleSheet.create({
    row: { height: cellHeight + topOffset, paddingTop: topOffset + kAboveRewards },
    line: { position: 'absolute', top: topOffset, right: 0, left: 0 },
    rewards: {
      flexDirection: 'row',
      alignSelf: 'center',
      gap: kMiddle,
      width: '100%',
      maxWidth: kPathWidth,
      height: rewardHeightIn(cellHeight),
      paddingHorizontal: kPathSide,
    },
    sparkle: { position: 'absolute', top: -6, left: kPathSide - 6, width: 20, height: 20 },
    gem: {
      position: 'absolute',
      top: topOffset + gemPlaceIn(cellHeight),
      alignSelf: 'center',
      height: 0,
      justifyContent: 'center',
    },
  }),
);
