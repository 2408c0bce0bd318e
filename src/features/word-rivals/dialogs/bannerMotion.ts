/*
 * Holds the animated values of the banner and the two sets of movements that play on them.
 * `bannerValues` makes the values, `playEntry` brings them from `begin` to rest, and `playExit`
 * takes some of them away again.
 */
import { Animated } from 'react-native';
import { easings, elasticOutStrict } from '@/ui/animation/easings';

/**
 * Starts slowly and ends fast: 0 gives 0, 0.5 gives about 0.29, 1 gives 1.
 */
export const inSine = (time: number) => 1 - Math.cos((time * Math.PI) / 2);
const { inQuad, outQuad } = easings;

/** As the banner finds them. */
const begin = {
  bannerBodyY: 10,
  bannerBodyScaleX: 0,
  bannerBodyScaleY: 0,
  bannerBodyOpacity: 1,
  bannerEdgeOpacity: 1,
  bannerEdgeScaleX: 0,
  bannerEdgeScaleY: 0,
  whiteBarOpacity: 0,
  whiteBarScaleX: 0,
  whiteBarScaleY: 6,
};
/**
 * Taken from `begin`, so a movement cannot name a value that has no start.
 */
type Name = keyof typeof begin;
export type BannerValues = Readonly<Record<Name, Animated.Value>>;

/** `isStill`: as the banner stands at last. */
export const bannerValues = (isStill: boolean): BannerValues => {
  // The targets of the entry are the resting state. The two banner opacities are not among them
  // and keep their 1 from `begin`.
  const rest = Object.fromEntries(entry.map(([name, toValue]) => [name, toValue]));
  const values = { ...begin, ...(isStill && rest) };
  return Object.fromEntries(
    Object.entries(values).map(([name, value]) => [name, new Animated.Value(value)]),
  ) as BannerValues;
};

/** Times are in milliseconds. */
type Movement = readonly [
  name: Name,
  toValue: number,
  delay: number,
  duration: number,
  easing: (time: number) => number,
];

/** The banner grows from its middle while its white bars settle with a wobble. */
const entry: readonly Movement[] = [
  ['bannerBodyY', 0, 0, 600, outQuad],
  ['bannerEdgeScaleX', 1, 133, 300, outQuad],
  ['whiteBarOpacity', 1, 0, 420, outQuad],
  ['whiteBarScaleX', 1, 133, 600, outQuad],
  ['whiteBarScaleY', 1, 133, 1300, elasticOutStrict(1.5, 0.58)],
  ['bannerEdgeScaleY', 1, 0, 2100, elasticOutStrict(1.5, 0.58)],
  ['bannerBodyScaleX', 1, 110, 1100, elasticOutStrict(1.5, 0.88)],
  ['bannerBodyScaleY', 1, 110, 800, elasticOutStrict(1.3, 0.88)],
];

/**
 * Only four values move here; the others stay as the entry left them.
 */
const exit: readonly Movement[] = [
  ['bannerBodyY', 10, 0, 250, inSine],
  ['whiteBarScaleY', 0, 0, 150, inQuad],
  ['bannerEdgeOpacity', 0, 0, 150, inQuad],
  ['bannerBodyOpacity', 0, 110, 150, inQuad],
];

/**
 * The native driver takes opacity and transforms but no layout properties such as height, so the
 * values may only be used for those.
 */
const play = (values: BannerValues, movements: readonly Movement[]) =>
  Animated.parallel(
    movements.map(([name, toValue, delay, duration, easing]) =>
      Animated.timing(values[name], { toValue, delay, duration, easing, useNativeDriver: true }),
    ),
  ).start();

export const playEntry = (values: BannerValues): void => play(values, entry);
/**
 * Starting a movement on a value stops the one that runs on it. The entry is done with the values
 * of the exit after 133 + 1300 = 1433 ms, so a later exit cuts nothing off.
 */
export const playExit = (values: BannerValues): void => play(values, exit);
