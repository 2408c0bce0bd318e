import { useWindowDimensions } from 'react-native';
import { kSecondInMillis } from '@/core/time/TimeConstants';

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
