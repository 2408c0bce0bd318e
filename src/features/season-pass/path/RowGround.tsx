import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { useComputed } from '@/ui/hooks/useComputed';
import { Gradient } from '@/ui/layout/Gradient';
import { adjustHexOpacity, colourBetween } from '@/ui/theme/colourHelpers';
import { SeasonPathColors } from '../featureColours';
import { SeasonPassTheme } from '../models/SeasonTheme';
import { plainSand, plainWater } from './groundColours';
import { kMiddle, kPathSide, kPathWidth } from './pathLayout';
import { usePathMotion } from './PathMotion';
import { kEdgeHeight, WaterEdge } from './WaterEdge';

/** Reached levels take this many times their own level to get the light of those far behind. */
const kLevelsToLight = 3;

interface RowGroundProps {
  /** From 0. */
  level: number;
  height: number;
  /** Shows the row as if the player stood on it. */
  isForcedCurrent?: boolean | undefined;
  /** Lies on the sand. */
  children?: ReactNode;
}

/** What a row lies on: sand as far as the player has come, water ahead. The tide goes out as the player climbs. */
export const RowGround = observer(function RowGround({ children, height, isForcedCurrent, level }: RowGroundProps) {
  const store = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  // Only the rows next to the water's edge have both.
  const above = useComputed(level, each =>
    isForcedCurrent ? 0 : Math.max(-2, Math.min(each - store.seasonPassAnimationHelper.currentDisplayUnlockedLevel, 2)),
  );
  return (
    <View style={styles.whole}>
      {above <= 0 && <Sand level={level}>{children}</Sand>}
      {above >= -1 && !isForcedCurrent && (
        <Water level={level} height={height} hasEdge={above <= 0} isUppermost={above === 1} />
      )}
    </View>
  );
});

export const Sand = observer(function Sand({ children, level }: Pick<RowGroundProps, 'children' | 'level'>) {
  const store = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const colours = useComputed(level, each => {
    const { currentSeasonThemeConfig, seasonPassAnimationHelper } = store;
    const { end, start } = currentSeasonThemeConfig?.rewardsUnlockedGradientColor ?? plainSand;
    const shade = (at: number) => {
      const range = kLevelsToLight * at;
      const reached = seasonPassAnimationHelper.currentDisplayUnlockedLevel;
      return colourBetween(end, start, Math.min(range > 0 ? reached / range : reached, 1));
    };
    return `${shade(each)} ${shade(each + 1)}`;
  });
  return (
    <Gradient colors={colours.split(' ')} style={styles.whole}>
      {children}
      <VipSide colours={[SeasonPathColors.vipOnSand]} />
    </Gradient>
  );
});

interface WaterProps {
  level: number;
  height: number;
  /** The water ends in this row, or has just left it. */
  hasEdge?: boolean;
  isUppermost?: boolean;
  /** Below the last level the VIP side comes to its end. */
  isLowest?: boolean;
  hasSides?: boolean;
}

/** Lighter, the nearer the player is. */
export const Water = observer(function Water({
  hasEdge = false,
  hasSides = true,
  height,
  isLowest = false,
  isUppermost = false,
  level,
}: WaterProps) {
  const store = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const theme = store.currentSeasonThemeConfig;
  const colours = theme?.rewardsLockedGradientColor;
  const { end, start } = colours ?? plainWater;
  const tide = usePathMotion()?.tide;
  const ebb = tide?.interpolate({
    inputRange: [level - 1, level + 1],
    outputRange: [0, 2 * height],
    extrapolate: 'clamp',
  });
  const vipSide = theme?.theme === SeasonPassTheme.Light ? SeasonPathColors.vipInLightSea : SeasonPathColors.vipInSea;
  const clear = adjustHexOpacity(vipSide, 0);
  const side = isLowest ? [vipSide, clear] : isUppermost ? [clear, vipSide, vipSide, vipSide] : [vipSide];
  // Each row goes over into the next one.
  const atFoot = level / (level + 1);
  return (
    <Animated.View style={[styles.water, { backgroundColor: end }, ebb && { transform: [{ translateY: ebb }] }]}>
      {hasEdge && colours && (
        <View style={styles.edge}>
          <WaterEdge foam={start} water={colourBetween(end, start, atFoot)} />
        </View>
      )}
      <Animated.View
        style={[
          styles.whole,
          tide && {
            opacity: tide.interpolate({
              inputRange: [0, Math.max(level, 1)],
              outputRange: [0, 1],
              extrapolate: 'clamp',
            }),
          },
        ]}
      >
        <Gradient colors={[start, adjustHexOpacity(start, atFoot)]} style={styles.whole} />
      </Animated.View>
      {hasSides && <VipSide colours={side} />}
    </Animated.View>
  );
});

const VipSide = ({ colours }: { colours: readonly string[] }) => (
  <View style={styles.path}>
    <Gradient colors={colours} style={styles.vip} />
    <View style={styles.rest} />
  </View>
);

/** How far the ground of the VIP side reaches around its rewards, in points. */
const kAround = 7;

const styles = StyleSheet.create({
  whole: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  water: StyleSheet.absoluteFill,
  edge: { position: 'absolute', top: 1 - kEdgeHeight, left: 0 },
  path: { flex: 1, flexDirection: 'row', alignSelf: 'center', width: '100%', maxWidth: kPathWidth },
  vip: { flex: 1, marginLeft: kPathSide - kAround, marginRight: kMiddle / 2 - kAround },
  rest: { flex: 1, marginRight: kPathSide },
});
