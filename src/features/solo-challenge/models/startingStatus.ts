import type { SoloGoal } from './goals';
import type { SoloChallenge } from './SoloChallenge';
import { SoloLadderCellStatus } from './SoloLadderCellStatus';

const { Completed, Locked, Unlocked } = SoloLadderCellStatus;

/** How the row of a goal looks when the ladder comes on screen. */
export function startingStatusOf({ completed, index }: SoloGoal, ladder: SoloChallenge, isLocked: boolean) {
  const { latestCompletedGoalIndex } = ladder;
  if (isLocked) return Locked;
  if (index === latestCompletedGoalIndex + 1) return Unlocked;
  return index <= latestCompletedGoalIndex && completed ? Completed : Locked;
}

/** The same for the box above a tier, whose highest goal is given. */
export const startingStatusOfBox = (top: SoloGoal | undefined, { latestCompletedGoalIndex }: SoloChallenge) =>
  top && top.index <= latestCompletedGoalIndex ? Completed : Locked;
