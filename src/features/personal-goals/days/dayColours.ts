/*
 * Works out the colours of a milestone's segments as two gradients that meet in the middle, cached
 * by the number of days.
 */
import { SeasonPassColor } from '@/features/season-pass';
import { findSectionGradientHexColors } from '@/ui/theme/colourHelpers';
import { StyleCache } from '@/ui/theme/StyleCache';

const {
  dailyGoalsStreaksProgressBarStartingColor: start,
  dailyGoalsStreaksProgressBarMiddleColor: middle,
  dailyGoalsStreaksProgressBarEndColor: end,
} = SeasonPassColor;

const colours = new StyleCache((days: number) => {
  // An odd length gives the first gradient the extra day: 7 splits into 4 and 3.
  const half = Math.ceil(days / 2);
  return [
    ...findSectionGradientHexColors(start, middle, half),
    ...findSectionGradientHexColors(middle, end, days - half),
  ];
});

/** From left to right, for each day of a milestone. */
export const sectionColors = (days: number) => colours.getOrCreateStyle(days);
