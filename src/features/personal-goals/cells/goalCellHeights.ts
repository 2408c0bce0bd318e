import { Dimensions } from 'react-native';
import type { PersonalGoalModel } from '@/features/challenges';

/** In points, with the line above it. */
const kRowHeight = 68;
/** What a row needs more where texts are twice as large. Beyond 1.3 times their size they grow no further. */
const kGrowth = 60;
const kLargestScale = 1.3;
const rowHeight = (): number => {
  const scale = Math.min(Dimensions.get('window').fontScale, kLargestScale);
  return kRowHeight + Math.max(0, Math.round((scale - 1) * kGrowth));
};
const kFoldedRowHeight = 42;
/** The steps of a chain, above the goal that is next. */
export const kSegmentedProgressHeight = 40;
/** Of the line below what a goal asks: what it pays, and how far the player is. */
export const kContainerBottomHeight = 21;
/** With texts of the usual size. */
export const kCellHeightWithSegmentedProgress = kRowHeight + kSegmentedProgressHeight;

/** The row folds as soon as its points have landed, in so many milliseconds. */
export const kShowCompleteBannerAnimationDelay = 0;
export const kShowCompleteBannerAnimationDuration = 250;
export const kFoldDuration = kShowCompleteBannerAnimationDelay + kShowCompleteBannerAnimationDuration;

/** How high the row of a goal is. Lists lay out from it. */
export function getExpectedGoalHeight(
  goal: PersonalGoalModel | null | undefined,
  isArchived: boolean,
  showSegmentedProgress: boolean,
): number {
  if (!goal) return 0;
  if (isArchived) return kFoldedRowHeight;
  return rowHeight() + (showSegmentedProgress ? kSegmentedProgressHeight : 0);
}
