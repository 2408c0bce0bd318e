/*
 * Brings up the dialogs that mark a season's start and end without waiting for the calendar. Most
 * entries call the `turns` store directly. The two for the end can also build the dialog
 * themselves, from the last season if there is one and otherwise from the current one.
 */
import {
  kMysteryBoxCoinProductId,
  kStoreHeatMapProductId,
  kStoreHindsightProductId,
  kStoreSwapPlusProductId,
} from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { MysteryBoxRewardsData } from '@/features/rewards';
import { SeasonPassBoostEarnedDialog } from '../turns/SeasonPassBoostEarnedDialog';
import { SeasonPassEndDialog } from '../turns/SeasonPassEndDialog';
import type { SeasonDebugAction } from './SeasonDebugAction';

const season = () => DependencyContainer.get(DomainStoreTypes.SeasonPass);
const turns = () => DependencyContainer.get(ScreenStoreTypes.SeasonPass).turns;
const dialogs = () => DependencyContainer.get(ScreenStoreTypes.Dialog);

async function showEnd(): Promise<void> {
  // When an end is really due, the store's own way is taken, and the dialog below is not opened as
  // well.
  if (turns().shouldShowSeasonEnd) return turns().showSeasonEndDialog();
  const { currentSeasonPassChallenge, lastSeasonPassChallenge } = season();
  dialogs().show(() => <SeasonPassEndDialog season={lastSeasonPassChallenge ?? currentSeasonPassChallenge} />);
}

/** As if the player had left much behind. */
const sampleGoods = {
  [kMysteryBoxCoinProductId]: 20,
  [kStoreHeatMapProductId]: 3,
  [kStoreHindsightProductId]: 3,
  [kStoreSwapPlusProductId]: 3,
  profile_frame_ember: 1,
  sticker_hooray: 1,
  tileset_confetti: 10,
  tileset_wave: 100,
};

/**
 * Fills two separate collections: the made-up goods count as claimed, while the pending ones come
 * from the player's real unclaimed items in the economy store.
 */
async function showEndWithRewards(): Promise<void> {
  const boxes = DependencyContainer.get(DomainStoreTypes.MysteryBox);
  const { unclaimedSeasonPassItems } = DependencyContainer.get(DomainStoreTypes.Economy).rewards;
  const [claimed, pending] = [new MysteryBoxRewardsData(), new MysteryBoxRewardsData()];
  // Must finish before `show`, or the dialog could open with claimed rewards that are not filled
  // in yet.
  await boxes.populateRewardsData(claimed, sampleGoods);
  boxes.populatePreviewRewardsDataFromClaimables(pending, unclaimedSeasonPassItems);
  dialogs().show(() => (
    <SeasonPassEndDialog
      season={season().lastSeasonPassChallenge ?? season().currentSeasonPassChallenge}
      mysteryBoxRewardsData={claimed}
      pendingMysteryBoxRewardsData={pending}
    />
  ));
}

/** From one season to the next. */
export const turnActions: readonly SeasonDebugAction[] = [
  { title: 'Season start', run: () => turns().showSeasonStartDialog(true, 'debug') },
  { title: 'Season ends soon', run: () => turns().showSeasonEndingSoonDialog() },
  { title: 'Season end', run: showEnd },
  { title: 'Season end with rewards', run: showEndWithRewards },
  { title: 'How a season works', run: () => turns().showInfoDialog() },
  { title: 'Boost earned', run: () => void dialogs().show(() => <SeasonPassBoostEarnedDialog boostPercent={10} />) },
  {
    title: 'First season',
    run: () => {
      // The reset goes first, so that the start dialog opens on a season whose first-time state
      // has been cleared.
      season().debugResetFTUE();
      return turns().showSeasonStartDialog(true, 'debug');
    },
  },
];
