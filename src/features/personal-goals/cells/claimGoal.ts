/*
 * Carries a claim from the press to the folded row. The stores and the goal change first, in one
 * action; then the points fly, the coins follow, the row folds and the screen picks the next goal
 * to highlight. claimStage records the way through Flying, Folding and Done, though a goal inside
 * a chain does not go past Flying here. Because the player may change during the waits, the later
 * steps ask isSamePlayer first.
 */
import { runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { PersonalChallengeModel, PersonalGoalModel } from '@/features/challenges';
import { getDooberAnimationFinishedEventForCellIndex, getPulseAnimationEventForCellIndex } from '../links/cellEvents';
import { PersonalGoalsTaxonomy } from '../PersonalGoalsTaxonomy';
import { countPoints, kUntilPointsCount } from '../stores/countPoints';
import { flyPoints } from './flyPoints';
import { kFoldDuration } from './goalCellHeights';
import { ClaimStage, type GoalRow } from './GoalRow';

/**
 * Both helpers look into the container when called, so importing the module needs no registered
 * services.
 */
const events = () => DependencyContainer.get(ServiceTypes.EventEmitter);
const goalsScreen = () => DependencyContainer.get(ScreenStoreTypes.PersonalGoals);

/** Told true when a claim begins, before anything changes, and false when another goal may take the row's place. */
export type HoldPlace = (isHeld: boolean) => void;

/** Takes the goal's reward, flies its points to the bar and folds the row. */
export async function claimGoal(row: GoalRow, holdPlace?: HoldPlace): Promise<void> {
  const { challenge, coins, goal, points } = row;
  // Has to be taken before the first wait, as it is what later answers are compared with.
  const isSamePlayer = samePlayer();
  const store = DependencyContainer.get(DomainStoreTypes.PersonalGoals);
  // Read before the claim, so the tracking carries the season's progress without this reward.
  const season = store.currentSeasonChallenge?.progressForTaxonomy;
  PersonalGoalsTaxonomy.trackClaimClicked(challenge.type, goal.type, goal.index, season, points, challenge.id);
  // Comes before the action, because observers may react to the claimed goal as soon as the action
  // ends.
  holdPlace?.(true);
  // One action, so that no observer sees the goal claimed while the row is still highlighted or
  // not yet Flying.
  runInAction(() => {
    store.claimPersonalGoalClaimables(row.goalClaimables);
    goal.markGoalClaimed();
    DependencyContainer.find(ScreenStoreTypes.PersonalDailyGoalsStreaks)?.countClaim(challenge);
    row.isHighlighted = false;
    row.claimStage = ClaimStage.Flying;
  });
  events().emit(getPulseAnimationEventForCellIndex(challenge.id, goal.index), { shouldStartAnimation: false });
  events().emit(AppEvents.HideNuxGoalsItemDialog);
  row.radialProgress?.playCompletedAnimation();
  coins?.updateCollectionCoinBalance();
  // Also counts when the player leaves the screen at once.
  void TimeUtils.sleep(kUntilPointsCount).then(() => isSamePlayer() && countPoints(points));

  // Goes on after the landing, after three seconds without an answer, or at once without a picture
  // to measure.
  await startRewardDooberAnimation(row);
  await coins?.sendCollectionCoinAnimationEvent();
  // The fold begins before the place is released, so a last goal is already Folding when holdPlace
  // hears false.
  tryShowCompletedCellAnimations(row);
  holdPlace?.(false);
  if (isSamePlayer()) await onDooberAnimationFinish(row);
}

const startRewardDooberAnimation = ({ challenge, goal, rewardImage }: GoalRow): Promise<void> =>
  flyPoints(rewardImage, getDooberAnimationFinishedEventForCellIndex(challenge.id, goal.index));

async function onDooberAnimationFinish(row: GoalRow): Promise<void> {
  DependencyContainer.find(ScreenStoreTypes.SeasonPass)?.markNuxGoalsItemDialogShown(false);
  // The next goal of a chain has to be there first.
  await TimeUtils.sleep(kFoldDuration);
  // False for a goal inside a chain, which never began to fold. The next highlight is chosen in
  // either case.
  if (row.claimStage === ClaimStage.Folding) endClaim(row);
  goalsScreen().setNextHighlightedGoal(row.challenge);
}

/** In a chain only the last goal folds: in place of each other one comes the next. */
function tryShowCompletedCellAnimations(row: GoalRow): void {
  const { challenge, goal } = row;
  // In a completed chain of 5 goals only index 4 passes; index 2 returns here and keeps its stage.
  // Goals outside a chain always fold.
  if (challenge.isChained && !(challenge.isCompleted && goal.index === challenge.numGoals - 1)) return;
  const tag = 'PersonalGoalsGoalCell.tryShowCompletedCellAnimations';
  DependencyContainer.get(ServiceTypes.Logging).leaveBreadcrumb(tag);
  row.setClaimStage(ClaimStage.Folding);
}

function endClaim(row: GoalRow): void {
  row.setClaimStage(ClaimStage.Done);
  // Sent after the stage is set, so listeners already find the row Done.
  events().emit(AppEvents.PglCellBannerAnimationFinishedEvent, row.challenge, row.goal);
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [AppEvents.PglCellBannerAnimationFinishedEvent]: [challenge: PersonalChallengeModel, goal: PersonalGoalModel];
  }
}
