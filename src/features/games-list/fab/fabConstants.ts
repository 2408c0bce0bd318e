import { useWindowDimensions } from 'react-native';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { layout } from '@/ui/theme/tokens';

/** Lengths are in points, durations in milliseconds. */

/** The least time between two moments in which a button calls for attention. */
export const kAnimationCooldown = 10 * kSecondInMillis;

/** On both sides of a button that is as wide as the screen, together. */
export const kFabMargin = 40;

export const kFABMainButtonImageSize = 36;
export const kFABMainButtonImageSizeBig = 40;
export const kFABMainSmallButtonImageSize = 26;
export const kFABMainSmallButtonImageSizeBig = 30;

/** The icon of a button that has shrunk. */
export enum ShrinkIconSize {
  XSmall = kFABMainSmallButtonImageSize,
  Small = kFABMainSmallButtonImageSizeBig,
  Medium = kFABMainButtonImageSize,
  Big = kFABMainButtonImageSizeBig,
}

export const AnimationValues = {
  delayUntilGrow: 2000,
  delayUntilPosition: 1000,
  delayUntilShrink: 2300,
  opacity: 150,
  slideUp: 300,
  width: 300,
} as const;

/** The first-use tooltip of the main button. */
export enum NuxTooltipState {
  Show,
  Hide,
  None,
}

const kLowestFullSize = 650;

/** In a low window the buttons are smaller, and the menu's rows closer together. */
export function useFabSizes() {
  const { height } = useWindowDimensions();
  const scale = Math.min(1, height / kLowestFullSize);
  return { kFABMainButtonSize: 60 * scale, kFABSquareBigButtonSize: 70 * scale, isLow: scale < 1 };
}

/** The height of a window in which the button of home is smallest. */
const kLow = 568;
const kLeastScale = 0.73;
const kLeastGap = 8;

/** Where the button of home stands: in a low window it is smaller and nearer to the corner, and covers less of the games. */
export function useHomeCorner() {
  const { height } = useWindowDimensions();
  const lack = Math.min(1, Math.max(0, (kLowestFullSize - height) / (kLowestFullSize - kLow)));
  const towards = (least: number, full: number) => full + (least - full) * lack;
  const { aboveTabBar, size } = layout.fab;
  const [right, scale] = [towards(kLeastGap, layout.fab.right), towards(kLeastScale, 1)];
  return {
    /** From the window's right side to the button's middle. */
    middle: right + (size * scale) / 2,
    style: {
      position: 'absolute',
      right,
      bottom: towards(kLeastGap, aboveTabBar),
      transform: [{ scale }],
      transformOrigin: 'bottom right',
    },
  } as const;
}
