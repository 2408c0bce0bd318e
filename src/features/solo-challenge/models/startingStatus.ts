import type { SoloGoal } from './goals';
import type { SoloChallenge } from './SoloChallenge';
import { SoloLadderCellStatus } from './SoloLadderCellStatus';

const { AboutToComplete, AboutToCompleteMastery, AboutToLock, AboutToUnlock, Completed, Locked, Unlocked } =
  SoloLadderCellStatus;

/** What the player has not seen of a ladder yet. */
interface LadderNews {
  readonly isLocked: boolean;
  /** The ladder has yet to introduce itself. */
  readonly isIntroDue: boolean;
  /** Its latest bot has been beaten since. */
  readonly hasNewWin: boolean;
  /** The goals that have brought more stars since. */
  readonly newStars: readonly number[];
}

/** How the row of a goal looks when the ladder comes on screen, before anything moves. */
export function startingStatusOf({ completed, index }: SoloGoal, ladder: SoloChallenge, news: LadderNews) {
  const latest = ladder.latestCompletedGoalIndex;
  if (news.isLocked) return Locked;
  if (news.isIntroDue) return index === 0 ? Unlocked : AboutToLock;
  if (index === latest + 1) return news.hasNewWin ? AboutToUnlock : Unlocked;
  if (index === latest && news.hasNewWin) return AboutToComplete;
  if (index > latest || !completed) return Locked;
  return news.newStars.includes(index) ? AboutToCompleteMastery : Completed;
}
