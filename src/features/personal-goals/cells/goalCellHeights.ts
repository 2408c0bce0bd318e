import type { PersonalGoalModel } from '@/features/challenges';

/** In points, with the line above it. */
const kRowHeight = 68;
const kFoldedRowHeight = 42;
/** The steps of a chain, above the goal that is next. */
export const kSegmentedProgressHeight = 40;
/** Of the line below what a goal asks: what it pays, and how far the player is. */
export const kContainerBottomHeight = 21;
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
  return showSegmentedProgress ? kCellHeightWithSegmentedProgress : kRowHeight;
}
