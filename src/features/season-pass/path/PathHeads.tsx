/*
 * Draws the strip that names the VIP and the free side above the list. Two copies of it lie on
 * each other, one coloured for sand and one for water, and only the opacity of the upper one
 * changes as the list scrolls or the climb goes on. The component takes the colours from the
 * season's theme and hands them to one shared drawing, so both copies have the same layout and the
 * fade changes nothing but colour.
 */
import { observer } from 'mobx-react-lite';
import { Animated, Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { useAnimatedToggle } from '@/ui/animation/useAnimatedToggle';
import { useComputed } from '@/ui/hooks/useComputed';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { adjustHexOpacity } from '@/ui/theme/colourHelpers';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { SeasonPathColors } from '../featureColours';
import { SeasonPassTheme, type SeasonThemeConfig } from '../models/SeasonTheme';
import '../texts/seasonTexts';
import { kHeadsHeight, kMiddle, kPathSide, kPathWidth } from './pathLayout';
import { plainSand, plainWater } from './groundColours';

/** Names the two sides over the first row in view, on the ground of that row, which goes on under the screen's header. */
export const PathHeads = observer(function PathHeads({ topRoom }: { topRoom: number }) {
  const store = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const theme = store.currentSeasonThemeConfig;
  // The comparison is strict: with 4 as the displayed level, a top row of 4 still counts as sand
  // and 5 as water. It uses the level the climb has shown so far, so the strip agrees with the
  // rows below it during a climb.
  const isInSea = useComputed(
    store,
    ({ currentTopVisibleLevel, seasonPassAnimationHelper }) =>
      currentTopVisibleLevel > seasonPassAnimationHelper.currentDisplayUnlockedLevel,
  );
  const sea = useAnimatedToggle(isInSea);
  // Each colour has its own fallback, so a theme may set one ground and leave the other plain.
  const sand = theme?.rewardsUnlockedGradientColor ?? plainSand;
  const water = theme?.rewardsLockedGradientColor ?? plainWater;
  return (
    <View style={[styles.heads, { height: topRoom + kHeadsHeight }]}>
      <Names ground={sand.end} vip={SeasonPathColors.vipText} free={NeutralColors.slate} />
      <Animated.View style={[styles.whole, { opacity: sea }]}>
        <Names ground={water.start} {...coloursInSea(theme)} />
      </Animated.View>
    </View>
  );
});

/**
 * A theme's own free colour wins in both cases; without a theme the second case applies.
 */
const coloursInSea = (theme: SeasonThemeConfig | undefined) =>
  theme?.theme === SeasonPassTheme.Light
    ? { vip: SeasonPathColors.vipText, free: theme.columnFreeBannerTextColor ?? NeutralColors.quillInk }
    : { vip: SeasonPathColors.vipTextInSea, free: theme?.columnFreeBannerTextColor ?? NeutralColors.white };

/**
 * The upper block takes whatever height the fixed strip leaves, which is the room under the
 * header. The strip keeps its full colour for 60% of its height, then fades to the same colour at
 * zero opacity, so rows slide out of sight without a hard edge.
 */
const Names = observer(({ free, ground, vip }: { ground: string; vip: string; free: string }) => (
  <View style={styles.whole}>
    <View style={[styles.ground, { backgroundColor: ground }]} />
    <Gradient colors={[ground, ground, adjustHexOpacity(ground, 0)]} locations={[0, 0.6, 1]} style={styles.names}>
      <View style={styles.row}>
        <View style={styles.side}>
          <Image source={Images.icon_vip_crown} style={styles.crown} />
          <FittingText numberOfLines={1} style={[styles.name, { color: vip }]}>
            {loc('season_pass_side_vip')}
          </FittingText>
        </View>
        <View style={styles.side}>
          <FittingText numberOfLines={1} style={[styles.name, { color: free }]}>
            {loc('season_pass_side_free')}
          </FittingText>
        </View>
      </View>
    </Gradient>
  </View>
));

/**
 * The row takes its gap, side padding and greatest width from the same constants as the rewards,
 * which keeps each name over its column. Touches pass through to the list.
 */
const styles = StyleSheet.create({
  heads: { pointerEvents: 'none' },
  ground: { flex: 1 },
  names: { height: kHeadsHeight },
  whole: StyleSheet.absoluteFill,
  row: {
    flexDirection: 'row',
    alignSelf: 'center',
    gap: kMiddle,
    width: '100%',
    maxWidth: kPathWidth,
    height: 26,
    marginTop: 2,
    paddingHorizontal: kPathSide,
  },
  side: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 5 },
  crown: { width: 22, height: 22 },
  name: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 15, lineHeight: 19 },
});
