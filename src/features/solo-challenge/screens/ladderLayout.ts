import { kIntervalCellHeight } from '../controls/SoloChallengeIntervalCell';
import type { ISoloChallengeSection } from '../models/SoloChallenge';
import { kSCLadderCellHeight } from '../models/soloConstants';

/** Between two tiers, in points. */
export const kTierGap = 13;

/** Where each row of the list stands. A tier is its box, its goals and the gap below them. */
export function ladderLayout(sections: readonly ISoloChallengeSection[] | null, index: number) {
  const lengths = (sections ?? []).flatMap(({ claimables, data }) => [
    claimables.length > 0 ? kIntervalCellHeight : 0,
    ...data.map(() => kSCLadderCellHeight),
    kTierGap,
  ]);
  const offset = lengths.slice(0, index).reduce((sum, length) => sum + length, 0);
  return { index, length: lengths[index] ?? 0, offset };
}
