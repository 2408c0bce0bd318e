import { boxOfTier } from '../models/boxOfTier';
import type { ISoloChallengeSection } from '../models/SoloChallenge';
import { kSCLadderCellHeight } from '../models/soloConstants';
import { kIntervalCellHeight } from './SoloChallengeIntervalCell';

/** Between two tiers, and above the first and below the last, in points. */
export const kTierGap = 13;
export const kListPadding = 11;

const heightsOf = (sections: readonly ISoloChallengeSection[]) =>
  sections.flatMap(section => [
    boxOfTier(section) ? kIntervalCellHeight : 0,
    ...section.data.map(() => kSCLadderCellHeight),
    kTierGap,
  ]);
const sum = (heights: readonly number[]) => heights.reduce((total, height) => total + height, 0);

/** Where each row of the list stands. A tier is its box, its goals and the gap below them. */
export function ladderLayout(sections: readonly ISoloChallengeSection[], index: number) {
  const heights = heightsOf(sections);
  return { index, length: heights[index] ?? 0, offset: kListPadding + sum(heights.slice(0, index)) };
}

export const ladderHeight = (sections: readonly ISoloChallengeSection[]): number =>
  sum(heightsOf(sections)) + 2 * kListPadding;

/** Where boxes and goals end. A list that is scrolled as far as that cuts no row at its upper edge. */
const lowerEdges = (sections: readonly ISoloChallengeSection[]) =>
  heightsOf(sections).flatMap((height, index) =>
    height > kTierGap ? [ladderLayout(sections, index).offset + height] : [],
  );

/** How far the list is scrolled when a goal's row stands at about `place` of the room that it leaves: 0 is the upper edge. */
export function offsetOfGoal(
  sections: readonly ISoloChallengeSection[],
  goalIndex: number,
  { place, room }: { readonly place: number; readonly room: number },
): number {
  const before = sections.findIndex(({ data }) => data.some(({ index }) => index === goalIndex));
  const section = sections[before];
  if (!section) return 0;
  const box = boxOfTier(section) ? kIntervalCellHeight : 0;
  const rows = section.data.findIndex(({ index }) => index === goalIndex);
  const top = kListPadding + sum(heightsOf(sections.slice(0, before))) + box + rows * kSCLadderCellHeight;
  const most = Math.max(ladderHeight(sections) - room, 0);
  const offset = Math.min(Math.max(top - place * (room - kSCLadderCellHeight), 0), most);
  const whole = lowerEdges(sections).findLast(each => each <= offset) ?? 0;
  return top + kSCLadderCellHeight <= whole + room ? whole : offset;
}
