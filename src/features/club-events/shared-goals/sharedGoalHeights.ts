import { getExpectedNullItemHeight, roomForLargeTexts, sectionHeaderHeight } from '@/features/personal-goals';
import { GoalRowKind } from './stores/SharedGoalRow';

/** In points. The steps stand above what is asked, and below it what it pays. */
export const kStepsHeight = 29;
const kTextHeight = 66;
const kStripHeight = 50;
const kGrowth = 30;

export const textHeight = (): number => kTextHeight + roomForLargeTexts(kGrowth);
export const stripHeight = (): number => kStripHeight + roomForLargeTexts(kGrowth);

const heights: Readonly<Record<GoalRowKind, () => number>> = {
  [GoalRowKind.Locked]: () => textHeight() + stripHeight(),
  [GoalRowKind.Milestone]: () => kStepsHeight + textHeight() + stripHeight(),
  [GoalRowKind.Resting]: getExpectedNullItemHeight,
  [GoalRowKind.Done]: () => 0,
};
/** The height of the row below the title. */
export const rowHeight = (kind: GoalRowKind): number => heights[kind]();

/** The height of all that the goals' list shows. */
export const sectionHeight = (kind: GoalRowKind): number => sectionHeaderHeight() + rowHeight(kind);
