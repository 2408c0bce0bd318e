import type { SoloChallenge } from '../models/SoloChallenge';
import type { SoloChallengeUIStore } from '../stores/SoloChallengeUIStore';

/** The ladder that is on screen. It stays the same, whatever the server lists meanwhile. */
export interface LadderVisit {
  readonly series: SoloChallengeUIStore;
  readonly ladder: SoloChallenge;
  /** The player has gone, or has turned to another ladder: nothing more may open. */
  readonly isOver: () => boolean;
}

/** What comes before the ladder moves. It settles when the last dialog is closed. */
export async function showPreLadderAnimationDialogs(_visit: LadderVisit): Promise<void> {}

/**
 * What follows its movements, one by one. `hasJustSeenLadderCompletion`: the ladder on screen has opened because the one
 * before it was completed.
 */
export async function showPostLadderAnimationDialogs(
  _visit: LadderVisit,
  _hasJustSeenLadderCompletion: boolean,
): Promise<void> {}

/** A press on the bar of stars: everything that stars bring. */
export async function showStarRewards(_series: SoloChallengeUIStore): Promise<void> {}
