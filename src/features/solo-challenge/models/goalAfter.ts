import type { SoloGoal } from './goals';
import type { SoloChallenge } from './SoloChallenge';
import type { SoloChallengeSequence } from './SoloChallengeSequence';

export interface GoalOnLadder {
  readonly goal: SoloGoal;
  readonly ladder: SoloChallenge;
}

/** The next bot. The last one of a ladder leads on to the next ladder only where that is begun. */
export function goalAfter({ goal, ladder }: GoalOnLadder, sequence: SoloChallengeSequence): GoalOnLadder | undefined {
  const next = ladder.getGoalForIndex(goal.index + 1);
  if (next) return { goal: next, ladder };
  const place = sequence.getChallengeIndexInSequence(ladder.challengeModel.id);
  const nextLadder = place < 0 ? undefined : sequence.soloChallenges[place + 1];
  const first = nextLadder?.hasAttempted ? nextLadder.getGoalForIndex(0) : undefined;
  return nextLadder && first && { goal: first, ladder: nextLadder };
}
