import { when } from 'mobx';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { TimeUtils } from '@/core/time/TimeUtils';
import { SeasonPassPurchaseDialogTaxonomy, SeasonPassVIPUnlockFlowResult } from '@/features/season-pass';
import { PersonalGoalsTaxonomy } from '../PersonalGoalsTaxonomy';
import type { GoalRow } from './GoalRow';

/** The section's header slides in first. */
const kBeforeLocksOpen = 150;

const events = () => DependencyContainer.get(ServiceTypes.EventEmitter);

/** Other purchases end with the same event: only the row that was pressed last waits for it, as long as it is there. */
let stopWaiting = () => {};

/** Offers the pass. Once it is bought, the locks of all premium goals on the screen open. */
export async function handleLockedPremiumGoalPress(row: GoalRow): Promise<void> {
  // The purchase takes the cover away.
  const wasHidden = row.obscureGoalContent;
  const canBuy = await DependencyContainer.find(ScreenStoreTypes.SeasonPass)?.showVIPUnlockDialog(
    SeasonPassPurchaseDialogTaxonomy.PremiumGoal,
  );
  if (!canBuy || !row.isMounted) return;
  stopWaiting();
  const end = (result: SeasonPassVIPUnlockFlowResult) => {
    stopWaiting();
    if (row.isMounted) void showResult(row, result, wasHidden);
  };
  stopWaiting = () => events().removeListener(AppEvents.SeasonPassVIPUnlockFlowResult, end);
  events().addListener(AppEvents.SeasonPassVIPUnlockFlowResult, end);
}

async function showResult(row: GoalRow, result: SeasonPassVIPUnlockFlowResult, wasHidden: boolean): Promise<void> {
  const { challenge, goal, points } = row;
  const facts = [challenge.type, goal.type, goal.index, points, challenge.id] as const;
  PersonalGoalsTaxonomy.trackPremiumGoalPurchaseFlowResult(...facts, result);
  if (result !== SeasonPassVIPUnlockFlowResult.Success) return;
  PersonalGoalsTaxonomy.trackPremiumGoalRevealed(...facts, wasHidden);
  const dialogs = DependencyContainer.get(ScreenStoreTypes.Dialog);
  const isFree = () =>
    !DependencyContainer.find(ScreenStoreTypes.SeasonPass)?.isShowingVIPPurchaseFlow && !dialogs.isShowingDialog;
  await when(isFree, { name: 'PersonalGoalsGoalCell.handleLockedPremiumGoalPress.whenAnimationFlowReady' });
  events().emit(AppEvents.PrepareForPremiumGoalUnlockAnimation);
  await TimeUtils.sleep(kBeforeLocksOpen);
  events().emit(AppEvents.ShowPremiumGoalUnlockAnimation);
}
