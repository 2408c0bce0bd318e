/*
 * Reports to the analytics when a goal's row on the ladder is seen or pressed. Both functions take
 * level, cost, seconds and family from detailsOf, so that views and presses describe a goal in the
 * same terms. They then choose the events by status and by whether the last attempt failed.
 */
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { WatchToEarnTaxonomy } from '@/features/ads';
import type { GoalOnLadder } from '../models/goalAfter';
import { SoloChallengeCtaStatus as Status } from '../models/SoloChallengeCtaStatus';
import { SoloChallengeFeatureTaxonomy as words } from '../SoloChallengeFeatureTaxonomy';
import { SoloChallengeTaxonomy } from '../SoloChallengeTaxonomy';
import type { SoloChallengeUIStore } from '../stores/SoloChallengeUIStore';

/** What the analytics hear of a goal's row on the ladder. */
function detailsOf({ soloChallengeStore }: SoloChallengeUIStore, { goal, ladder }: GoalOnLadder, status: Status) {
  const isForCoins = status === Status.Pay || status === Status.WatchToEarn;
  // A status that is not for coins has cost 0, even if the goal carries a coin price; a missing
  // price counts as 0 too. Seconds are rounded down: 90,500 milliseconds left give 90.
  return {
    level: soloChallengeStore.getAbsoluteEventAndLevelString(goal.index, ladder.challengeModel.id),
    cost: isForCoins ? (goal.bypass_attempt_wait_coin_cost ?? 0) : 0,
    seconds: Math.floor(goal.nextAttemptRemainingTimeInMillis / kSecondInMillis),
    family: goal.last_attempt_failed ? words.rematch : words.firstMatch,
  };
}

/** Only of the goal that brings the player on. */
export function countGoalViewed(series: SoloChallengeUIStore, place: GoalOnLadder): void {
  const { goal, ladder } = place;
  // Rows above and below the current goal send nothing, however often they are seen.
  if (goal.index !== ladder.latestPlayableGoalIndex) return;
  // Worked out here, while countGoalPressed is given the status on which the press acted.
  const status = series.ctaStatusOf(goal, ladder);
  const { cost, family, level, seconds } = detailsOf(series, place, status);
  // Coin views need a cost above 0. A failed last attempt makes it a rematch, even where an ad
  // could be watched.
  if (cost > 0 && goal.last_attempt_failed) SoloChallengeTaxonomy.trackLadderCellCoinsRematchView(level, cost);
  else if (cost > 0)
    SoloChallengeTaxonomy.trackLadderCellCoinsFirstMatchView(level, cost, status === Status.WatchToEarn);
  // Does not depend on the cost, so an offer without a coin price is counted as well.
  if (status === Status.WatchToEarn && !goal.last_attempt_failed)
    WatchToEarnTaxonomy.trackWatchToEarnInteraction('SoloChallenge', words.ladder, words.advance);
  // A game under way is reported as such, whatever the last attempt was.
  const word = status === Status.Continue ? words.continue : family;
  SoloChallengeTaxonomy.trackCellInteraction(Taxonomy.viewed, word, level, words.ladder, cost, seconds);
}

export function countGoalPressed(series: SoloChallengeUIStore, place: GoalOnLadder, status: Status): void {
  const common = DependencyContainer.get(ScreenStoreTypes.SoloChallengeCommon);
  // Read before it is cleared on the next line, so the first click is counted once and later ones
  // are not.
  if (common.isFirstClimb) SoloChallengeTaxonomy.trackFTUELadderClicked();
  common.isFirstClimb = false;
  const { cost, family, level, seconds } = detailsOf(series, place, status);
  if (status === Status.Continue)
    SoloChallengeTaxonomy.trackCellInteraction(Taxonomy.clicked, words.continue, level, words.ladder);
  SoloChallengeTaxonomy.trackCellInteraction(Taxonomy.clicked, family, level, words.ladder, cost, seconds);
  // One of the three at most. Watching an ad is tested first and counts as a first match; the last
  // argument tells it from paying. Unlike the views, these go out with a cost of 0 too.
  if (status === Status.WatchToEarn) SoloChallengeTaxonomy.trackLadderCellCoinsFirstMatchClick(level, cost, true);
  else if (status === Status.Pay && place.goal.last_attempt_failed)
    SoloChallengeTaxonomy.trackLadderCellCoinsRematchClick(level, cost);
  else if (status === Status.Pay) SoloChallengeTaxonomy.trackLadderCellCoinsFirstMatchClick(level, cost, false);
}
