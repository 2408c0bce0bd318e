/*
 * Draws a tab with a trophy, sparks and a number. Without the animated values it is a still
 * picture of `count`; with them the trophy scales, the sparks light up and the number follows
 * `movingCount`. Trophy and sparks move through animated styles, while the number has to pass
 * through React state, which is kept in a small component of its own.
 */
import { type Ref, useEffect, useState } from 'react';
import { Animated, type HostInstance, StyleSheet, View, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { numberText } from '@/core/text/numberText';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { ClubPrimaryColors, FontNames, NeutralColors, ShadowStyles } from '@/ui/theme/tokens';

interface TrophyHudCounterProps {
  count: number;
  /** Takes the count on from there. */
  movingCount?: Animated.Value;
  trophyImageScale?: Animated.Value;
  /** From 0 to 1: light over the trophy. */
  sparkleProgress?: Animated.Value;
  /**
   * Applied after the tab's own style and so wins over it.
   */
  style?: Animated.WithAnimatedValue<ViewStyle>;
  /** Receives the trophy. */
  setRef?: Ref<HostInstance>;
}

/** A tab at the screen's right edge that counts the player's trophies. */
export const TrophyHudCounter = ({
  count,
  movingCount,
  trophyImageScale,
  sparkleProgress,
  style,
  setRef,
}: TrophyHudCounterProps) => (
  <Animated.View pointerEvents="none" style={[styles.shade, style]}>
    <Gradient colors={[ClubPrimaryColors.purple, ClubPrimaryColors.indigo]} style={styles.tab}>
      <View ref={setRef} collapsable={false} style={styles.trophy}>
        <Animated.Image
          source={Images.trophy_icon_clubs}
          style={[styles.trophy, trophyImageScale && { transform: [{ scale: trophyImageScale }] }]}
        />
        {sparkleProgress && sparks.map((place, index) => <Spark key={index} progress={sparkleProgress} {...place} />)}
      </View>
      <Count count={count} movingCount={movingCount} />
    </Gradient>
  </Animated.View>
);

/** Alone: while it counts nothing else is drawn. */
const Count = ({ count, movingCount }: Pick<TrophyHudCounterProps, 'count' | 'movingCount'>) => {
  // `count` only sets the first value: a later change of the prop doesn't change the number shown,
  // only `movingCount` does.
  const [shown, setShown] = useState(count);
  useEffect(() => {
    // The value passes through fractions on its way, and rounding keeps to whole trophies: 103.4
    // shows as 103, 103.5 as 104.
    const listener = movingCount?.addListener(({ value }) => setShown(Math.round(value)));
    // The value belongs to the caller and may outlive this component, so the listener has to be
    // taken off again.
    return () => {
      if (listener !== undefined) movingCount?.removeListener(listener);
    };
  }, [movingCount]);
  return (
    <FittingText numberOfLines={1} minimumFontScale={0.5} maxFontSizeMultiplier={1.1} style={styles.count}>
      {numberText(shown)}
    </FittingText>
  );
};

const kSpark = 14;
/** Points from the trophy's corner, and at which share of the time each is brightest. */
const sparks = [
  { left: -6, top: -5, peak: 0.3 },
  { left: 17, top: -3, peak: 0.5 },
  { left: 6, top: 14, peak: 0.7 },
];

const Spark = ({ progress, peak, left, top }: { progress: Animated.Value } & (typeof sparks)[number]) => {
  // A spark with its peak at 0.3 grows from 0.05, is full at 0.3 and gone at 0.55. Clamping holds
  // it at 0 outside that span, where the scale would otherwise turn negative and show it mirrored.
  // Peaks between 0.25 and 0.75 leave no spark visible at 0 or at 1.
  const scale = progress.interpolate({
    inputRange: [peak - 0.25, peak, peak + 0.25],
    outputRange: [0, 1, 0],
    extrapolate: 'clamp',
  });
  // The quarter turn takes the whole progress, so each spark shows only part of it: the first is
  // seen from 4.5 to 49.5 degrees.
  const turn = progress.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '90deg'] });
  return (
    <Animated.Image
      source={Images.image_premium_sparkle}
      style={[styles.spark, { left, top, transform: [{ scale }, { rotate: turn }] }]}
    />
  );
};

/**
 * Exported for the first-use picture, where the tab stands free and all four corners are rounded.
 */
export const kCounterRadius = 14;
/**
 * Shared by the shade and the gradient inside it; if only one had it, square corners would show
 * against round ones.
 */
const leftEdge = { borderTopLeftRadius: kCounterRadius, borderBottomLeftRadius: kCounterRadius };
const styles = StyleSheet.create({
  shade: { width: 100, height: 45, ...leftEdge, ...ShadowStyles.clubs },
  tab: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 7,
    paddingHorizontal: 10,
    ...leftEdge,
  },
  trophy: { width: 25, height: 25 },
  spark: { position: 'absolute', width: kSpark, height: kSpark },
  count: { flex: 1, fontFamily: FontNames.museo700, fontSize: 20, lineHeight: 25, color: NeutralColors.white },
});
