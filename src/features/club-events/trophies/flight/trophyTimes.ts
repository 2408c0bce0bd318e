import { Easing, type EasingFunction } from 'react-native';
import { easings } from '@/ui/animation/easings';

/** Milliseconds since an award began, how long the movement takes, and where it leads. */
export type Step = readonly [begin: number, duration: number, toValue: number, easing: EasingFunction];

const { ease, inOutCubic, inOutEase, outCubic } = easings;
const bounce: EasingFunction = t => Easing.bounce(t);

/** How long trophies stay in their place before they fly. */
const holdOf = (isBoosted: boolean) => (isBoosted ? 900 : 500);
const kTrophyTime = 500;
const kApart = 50;
const kPop = 1.3;
const kFadeTime = 150;

/** From when on the counter counts: the first trophy has landed. */
const landingOf = (isBoosted: boolean): number => 2 * kTrophyTime + holdOf(isBoosted);

export const comesAt = (index: number): Step => [kApart * index, kTrophyTime, 1, inOutCubic];
export const fliesAt = (index: number, isBoosted: boolean, toValue: number): Step => [
  kApart * index + kTrophyTime + holdOf(isBoosted),
  kTrophyTime,
  toValue,
  inOutCubic,
];
/** With reduced motion trophies fade where they are. */
export const fadesAt = (isBoosted: boolean): Step => [landingOf(isBoosted) - kFadeTime, kFadeTime, 0, ease];

/** Opacity, size and height of the lines over the trophies. */
export const lineSteps = {
  source: (isBoosted: boolean) => ({
    opacity: [
      [0, 300, 1, inOutCubic],
      [isBoosted ? 1400 : 800, 1000, 0, inOutCubic],
    ],
    scale: [[0, 300, 1, inOutCubic]],
    translateY: [[100, 1000, 0, ease]],
  }),
  description: () => ({
    opacity: [
      [300, 300, 1, inOutCubic],
      [1100, 200, 0, inOutCubic],
    ],
    scale: [[300, 300, 1, inOutCubic]],
    translateY: [[350, 1000, 0, ease]],
  }),
  boost: () => ({
    opacity: [
      [900, 500, 1, inOutCubic],
      [1700, 1000, 0, inOutCubic],
    ],
    scale: [
      [900, 300, 1.2, inOutCubic],
      [1200, 400, 1, inOutCubic],
    ],
    translateY: [],
  }),
} satisfies Record<string, (isBoosted: boolean) => Record<string, readonly Step[]>>;

export const counterSteps = (isBoosted: boolean, total: number) => {
  const landing = landingOf(isBoosted);
  return {
    count: [[landing, 500, total, inOutEase]],
    sparkleProgress: [
      [landing, 1000, 1, inOutEase],
      [landing + 1000, 0, 0, inOutEase],
    ],
    trophyImageScale: [
      [landing, 300, kPop, outCubic],
      [landing + 500, 300, 1, bounce],
    ],
  } satisfies Record<string, readonly Step[]>;
};
