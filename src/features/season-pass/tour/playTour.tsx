import { when } from 'mobx';
import type { ReactNode } from 'react';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { comesTrue } from '@/core/utils/comesTrue';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import { kGoOn } from '@/ui/tour/TourStep';
import { PersonalGoalsSeasonPassTab } from '../models/PersonalGoalsSeasonPassTab';
import { PersonalGoalsInfoTooltipFTUEDialog, PersonalGoalsIntroTooltipFTUEDialog } from '../slots';
import { SeasonPassTaxonomy } from '../taxonomy/SeasonPassTaxonomy';
import { FeatureTaxonomy } from '../taxonomy/words';
import { AllRewardsStep } from './AllRewardsStep';
import { SeasonPassRewardItemInfoTooltipFTUEDialog } from './SeasonPassRewardItemInfoTooltipFTUEDialog';
import { SeasonPassVipHighlightFTUE } from './SeasonPassVipHighlightFTUE';
import { TabsCopy } from './TabsCopy';

const { Goals, SeasonPass } = PersonalGoalsSeasonPassTab;

const season = () => DependencyContainer.get(DomainStoreTypes.SeasonPass);
const screens = () => DependencyContainer.get(ScreenStoreTypes.SeasonPass);

/** The keys of a claimed goal have landed by then. */
const kLongestFlight = 5 * kSecondInMillis;

/** False once the player or the screen has gone. */
type IsWanted = () => boolean;

/** Puts a step up once nothing else is, and answers whether the player goes on. */
async function show(isWanted: IsWanted, step: () => ReactNode): Promise<boolean> {
  const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  await when(() => !dialogUIStore.isShowingDialog);
  // Leaving the screen takes all dialogs away.
  if (!isWanted()) return false;
  const dialog = dialogUIStore.show(step, { blockerType: BlockerType.None });
  await dialog.whenDismissed;
  return dialog.result === kGoOn;
}

const showTabs = (isWanted: IsWanted, isPathNext: boolean) =>
  show(isWanted, () => <PersonalGoalsIntroTooltipFTUEDialog isPathNext={isPathNext} tabs={<TabsCopy />} />);

/** The player may claim it. */
async function showGoal(isWanted: IsWanted): Promise<boolean> {
  const isGoingOn = await show(isWanted, () => <PersonalGoalsInfoTooltipFTUEDialog />);
  const { tour } = screens();
  await comesTrue(() => !tour.isNuxGoalsItemDialogShown, kLongestFlight);
  return isGoingOn;
}

/** The same, with what the claim has brought. */
async function showFirstReward(isWanted: IsWanted): Promise<boolean> {
  const isGoingOn = await show(isWanted, () => (
    <SeasonPassRewardItemInfoTooltipFTUEDialog rewards={season().rewardsWithoutBonus} />
  ));
  const { tour } = screens();
  await when(() => !tour.isNuxRewardItemDialogShown);
  return isGoingOn;
}

export const showVipRewards = (isWanted: IsWanted, isManualFlow: boolean) =>
  show(isWanted, () => <SeasonPassVipHighlightFTUE isManualFlow={isManualFlow} />);

/** Where the path stood before the tour had it run through. */
function returnToLevel(): void {
  const store = screens();
  // It scrolls only when this changes.
  store.updateCurrentDisplayScrollLevel(-1);
  store.updateCurrentDisplayScrollLevel(Math.max(store.currentHighlightedLevel, season().currentUnlockLevel));
}

/** From the goals along the path to its VIP side. The player can leave it at each step. */
export async function playTour(
  selectTab: (tab: PersonalGoalsSeasonPassTab) => unknown,
  isWanted: IsWanted,
): Promise<void> {
  SeasonPassTaxonomy.trackNuxBaseFTUESurfaced(FeatureTaxonomy.autoPopped);
  const steps = [
    () => showTabs(isWanted, false),
    ...(PersonalGoalsInfoTooltipFTUEDialog.isRegistered() ? [() => showGoal(isWanted)] : []),
    () => showTabs(isWanted, true),
    () => {
      selectTab(SeasonPass);
      return showFirstReward(isWanted);
    },
    async () => {
      const isGoingOn = await show(isWanted, () => <AllRewardsStep />);
      if (isWanted()) returnToLevel();
      return isGoingOn;
    },
  ];
  selectTab(Goals);
  for (const step of steps) if (!isWanted() || !(await step())) return;
  SeasonPassTaxonomy.trackNuxBaseFTUEFinished(FeatureTaxonomy.autoPopped);
  await screens().tour.attemptShowSeasonPassVipHighlightFTUE(isWanted);
}
