import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { TimeUtils } from '@/core/time/TimeUtils';
import { comesTrue } from '@/core/utils/comesTrue';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { hasGoneOn } from '@/ui/loading/hasLeft';
import { LoadingSpinnerDialog } from '@/ui/loading/LoadingSpinnerDialog';
import { PersonalGoalsGoalCellStatus as Status } from '../models/PersonalGoalsGoalCellStatus';
import { PersonalGoalsTaxonomy } from '../PersonalGoalsTaxonomy';
import { kRewardPatience } from '../stores/MissedRewards';
import { claimGoal, type HoldPlace } from './claimGoal';
import { followGoal } from './followGoal';
import type { GoalRow } from './GoalRow';
import { handleLockedPremiumGoalPress } from './handleLockedPremiumGoalPress';

const kTag = 'PersonalGoalsGoalCell';
const kAfterBox = 500;

const atRest: readonly Status[] = [Status.Unlocking, Status.Claiming, Status.Claimed, Status.Archived];

/** Rows of which a press is still being followed: others on them do nothing. */
const busy = new WeakSet<GoalRow>();

/** What a press on a goal does: claims its reward, or leads to where the goal counts or is unlocked. */
export async function pressGoal(row: GoalRow, holdPlace?: HoldPlace): Promise<void> {
  if (busy.has(row) || atRest.includes(row.uiStatus)) return;
  busy.add(row);
  try {
    await followPress(row, holdPlace);
  } finally {
    busy.delete(row);
  }
}

async function followPress(row: GoalRow, holdPlace?: HoldPlace): Promise<void> {
  const { challenge, goal, points } = row;
  if (row.isPremiumGoal || row.isClubGoal) {
    const lock = row.isGoalLocked ? Taxonomy.locked : Taxonomy.unlocked;
    PersonalGoalsTaxonomy.trackGoalCellClicked(challenge.type, goal.type, goal.index, points, challenge.id, lock);
  }
  if (row.isPremiumGoalLocked) return handleLockedPremiumGoalPress(row);
  if (row.isClubGoalLocked) return void DependencyContainer.find(ScreenStoreTypes.Guilds)?.showDiscover();

  const isAwaited = row.uiStatus === Status.Completed && row.goalClaimables.length === 0;
  if (!isAwaited && row.areAllClaimablesAcknowledged) return void followGoal(challenge, goal);
  const isSamePlayer = samePlayer();
  if (isAwaited && !(await awaitReward(row))) return;
  await claimFullBar();
  // Another device may have been faster.
  if (isSamePlayer() && !row.areAllClaimablesAcknowledged) void claimGoal(row, holdPlace);
}

/** Whether it has come and the player is still there to see it claimed. */
async function awaitReward(row: GoalRow): Promise<boolean> {
  const loading = DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <LoadingSpinnerDialog />);
  const isOver = () => row.goalClaimables.length > 0 || row.uiStatus !== Status.Completed;
  const hasCome = await comesTrue(isOver, kRewardPatience);
  const hasLeft = hasGoneOn(loading);
  await loading.dismiss();
  if (hasLeft) return false;
  if (!hasCome) await showClaimErrorDialog(row.challenge.id);
  return hasCome;
}

async function showClaimErrorDialog(challengeId: number): Promise<void> {
  const message = `Claimable for ${challengeId} did not arrive within timeout ${kRewardPatience}`;
  DependencyContainer.get(ServiceTypes.Logging).error(kTag, message);
  const dialog = DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <StandardDialog
      title={loc('dialog_error')}
      message={loc('pgl_goal_reward_error')}
      buttonText={loc('dialog_continue')}
    />
  ));
  await dialog.whenDismissed;
}

/** A box that waits is opened first, so that the bar has room for more points. */
async function claimFullBar(): Promise<void> {
  const [box] = DependencyContainer.get(DomainStoreTypes.PersonalGoals).personalDooberEventMysteryBoxes ?? [];
  if (!box) return;
  try {
    await DependencyContainer.get(ScreenStoreTypes.PersonalGoals).claimPersonalDooberEventReward(false, [box]);
    await TimeUtils.sleep(kAfterBox);
  } catch (error) {
    // It waits in the header. The goal can be claimed all the same.
    DependencyContainer.get(ServiceTypes.Logging).error(kTag, error);
  }
}
