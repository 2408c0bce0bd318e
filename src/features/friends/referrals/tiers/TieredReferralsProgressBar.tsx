/*
 * Draws the prizes as equal columns over a line whose filled part shows how far the player has
 * come. The domain store gives the count of friends and the claimable prizes, while the screen
 * store gives the thresholds and the count last seen. The outer component settles the look of each
 * column, and `Filling` alone moves the line. In the large form the line runs from the last seen
 * count to the present one, and a finished run is written back to the screen store, so the next
 * one starts from there.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { motionTiming } from '@/ui/animation/easings';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { TieredReferralsColors as colours } from '../featureColours';
import { PrizePicture } from './PrizePicture';
import { reachedTier, shareOfWay } from './progressOf';

interface TieredReferralsProgressBarProps {
  /** Large, and the line fills up from where the player has last seen it. */
  readonly animate: boolean;
}

const sizes = {
  small: { prize: 37, room: 40, stop: 25, track: 10, number: 14 },
  large: { prize: 46, room: 84, stop: 29, track: 14, number: 16 },
} as const;
/**
 * Side of the tile around a claimable prize. It is drawn only in the large form, whose `room` of
 * 84 is high enough for it.
 */
const kClaimable = 76;
/** Below this width of the screen the tile would cover its neighbours. */
const kNarrow = 350;
/**
 * Draws the tile about 62 wide instead of 76. A transform leaves the layout as it was, so the
 * columns keep their places.
 */
const kNarrowScale = 0.82;

/** The prizes in a row, and how far the player has come. */
export const TieredReferralsProgressBar = observer(function TieredReferralsProgressBar({
  animate,
}: TieredReferralsProgressBarProps) {
  const tiersStore = DependencyContainer.get(DomainStoreTypes.TieredReferrals);
  const { thresholds } = DependencyContainer.get(ScreenStoreTypes.TieredReferrals);
  const size = sizes[animate ? 'large' : 'small'];
  const reached = reachedTier(tiersStore.count, thresholds);
  const isNarrow = useWindowDimensions().width < kNarrow;
  // Stands after the hooks, which must run in the same order on each render, and before the
  // division by the number of tiers.
  if (thresholds.length === 0) return null;
  // Half a column, so the line runs from the middle of the first stop to the middle of the last:
  // five tiers give 10% at either end.
  const end = `${50 / thresholds.length}%` as const;
  return (
    <View style={styles.road}>
      <View style={[styles.track, { left: end, right: end, bottom: (size.stop - size.track) / 2, height: size.track }]}>
        <Filling isAnimated={animate} />
      </View>
      {thresholds.map((threshold, tier) => {
        const isClaimable = tiersStore.isRewardClaimable(tier);
        // A reached tier whose prize still waits is not paid. With tiers 1, 3, 5, 10, 20, five
        // friends and the third prize waiting, the first two are paid and the third is next; once
        // it is claimed, the fourth is next.
        const isPaid = tier <= reached && !isClaimable;
        const isNext = tiersStore.isTierClaimableState ? isClaimable : tier === reached + 1;
        return (
          <View key={threshold} style={styles.tier}>
            <View style={[styles.prize, { height: size.room }, isPaid && styles.paid]}>
              {animate && isClaimable ? (
                <Gradient colors={colours.prizeTile} style={[styles.tile, isNarrow && styles.smallTile]}>
                  <PrizePicture tier={tier} isOpen={false} size={60} />
                </Gradient>
              ) : (
                <PrizePicture tier={tier} isOpen={isPaid} size={size.prize} />
              )}
            </View>
            <View
              style={[
                styles.stop,
                { width: size.stop, height: size.stop, borderRadius: size.stop / 2 },
                isNext && styles.next,
                isPaid && styles.reached,
              ]}
            >
              {isPaid ? (
                <Image source={Images.icon_checkmark_without_container} resizeMode="contain" style={styles.check} />
              ) : (
                <FittingText
                  numberOfLines={1}
                  style={[styles.number, { fontSize: size.number }, isNext && styles.nextNumber]}
                >
                  {threshold}
                </FittingText>
              )}
            </View>
          </View>
        );
      })}
    </View>
  );
});

/** The part of the line that is done. */
const Filling = observer(function Filling({ isAnimated }: { isAnimated: boolean }) {
  const { count } = DependencyContainer.get(DomainStoreTypes.TieredReferrals);
  const screenStore = DependencyContainer.get(ScreenStoreTypes.TieredReferrals);
  const { initialized, thresholds } = screenStore;
  const share = shareOfWay(count, thresholds);
  // The initial value is computed on the first render only; later changes of the count reach it
  // through the effect.
  const [filled] = useState(
    () => new Animated.Value(isAnimated ? shareOfWay(screenStore.previousCount, thresholds) : share),
  );
  // An effect event reads the latest `share` and `isAnimated` without being a dependency itself.
  // Nothing moves until the store is initialized.
  const fill = useEffectEvent(() => {
    if (!initialized) return undefined;
    // The width is a layout property, which the native driver cannot animate.
    const filling = Animated.timing(filled, { toValue: share, ...motionTiming('barFill'), useNativeDriver: false });
    // A stopped run reports `finished` as false, so progress the player has not seen to the end
    // stays unacknowledged.
    if (isAnimated) filling.start(({ finished }) => finished && screenStore.acknowledgeNewProgress());
    else filled.setValue(share);
    return () => filling.stop();
  });
  // A new share stops the run under way through the cleanup, and the next one goes on from where
  // the line stands.
  useEffect(() => fill(), [initialized, share]);
  const width = filled.interpolate({ inputRange: [0, 1], outputRange: ['0%', '100%'], extrapolate: 'clamp' });
  return (
    <Animated.View style={[styles.filling, { width }]}>
      <Gradient colors={colours.progressBarComplete} end={{ x: 1, y: 0 }} style={styles.fill} />
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  road: { flexDirection: 'row', width: '100%' },
  track: { position: 'absolute', borderRadius: 7, overflow: 'hidden', backgroundColor: colours.progressBarBackground },
  filling: { height: '100%', borderRadius: 7, overflow: 'hidden' },
  fill: { flex: 1 },
  tier: { flex: 1, alignItems: 'center' },
  prize: { justifyContent: 'center', marginBottom: 5 },
  paid: { opacity: 0.8 },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    width: kClaimable,
    height: kClaimable,
    marginHorizontal: -10,
    borderRadius: 19,
    boxShadow: `0 5px 0 ${colours.prizeTileBack}, 0 0 0 7px ${colours.prizeGlow}`,
  },
  smallTile: { transform: [{ scale: kNarrowScale }] },
  stop: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colours.tier,
    boxShadow: `0 0 0 2px ${colours.card[1]}, 0 0 0 3.5px ${colours.tierRing}`,
  },
  next: { backgroundColor: colours.tierNext, boxShadow: `0 0 0 2px ${NeutralColors.white}` },
  reached: { backgroundColor: colours.tierReached, boxShadow: `0 0 0 2px ${NeutralColors.white}` },
  check: { width: 14, height: 14, tintColor: NeutralColors.white },
  number: { fontFamily: FontNames.museo700, color: NeutralColors.white },
  nextNumber: { color: colours.tierNextText },
});
