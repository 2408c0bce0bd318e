import type { PersonalGoalModel } from '@/features/challenges';
import { boxedGrowth } from '@/ui/platform/boxedText';

/** In points, with the line above it. */
const kRowHeight = 68;
/** What a row needs more where texts are twice as large. */
const kGrowth = 60;

/** What a box needs more for large texts, when it would need `growth` where they are twice as large. */
export const roomForLargeTexts = (growth: number): number => Math.round((boxedGrowth() - 1) * growth);
const rowHeight = (): number => kRowHeight + roomForLargeTexts(kGrowth);

/** The height of the line between two challenges. */
const kNullItemHeight = 44;
export const getExpectedNullItemHeight = (): number => kNullItemHeight + roomForLargeTexts(kNullItemHeight / 2);

const kSectionHeaderHeight = 40;
export const sectionHeaderHeight = (): number => kSectionHeaderHeight + roomForLargeTexts(kSectionHeaderHeight / 2);

const kLockedRowHeight = 74;
/** A locked goal is a piece of its own, whose back shows below it. */
export const kLockedBack = 4;
export const lockedRowHeight = (): number => kLockedRowHeight + roomForLargeTexts(kGrowth);
export const kFoldedRowHeight = 42;
/** The steps of a chain, above the goal that is next. */
export const kSegmentedProgressHeight = 40;
/** The height of the line below what a goal asks: what it pays, and how far the player is. */
export const kContainerBottomHeight = 21;
/** With texts of the usual size. */
export const kCellHeightWithSegmentedProgress = kRowHeight + kSegmentedProgressHeight;

/** The time between the landing of a row's points and its folding, in milliseconds. */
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
