import { loadedWithTexts } from '@/core/text/translations';
import type { SeasonReward } from '@/features/challenges';
import { SeasonPassRewardStatus as Status } from '../models/SeasonPassRewardStatus';

async function show(reward: SeasonReward, status: Status, isFromRewardsTrack: boolean): Promise<void> {
  const dialogs = await loadedWithTexts(import('../inventory/pathGoodsDialogs'));
  if (status === Status.Locked) await dialogs.showGoodsOfPath(reward, isFromRewardsTrack);
  else dialogs.showOwnedGoodsOfPath(reward);
}

/**
 * Shows goods that the player has or has yet to earn. Answers whether there is a dialog about them: what is only
 * waiting to be claimed has none.
 */
export function tryShowSeasonPassItemDialog(
  reward: SeasonReward,
  status: Status,
  isFromRewardsTrack: boolean,
): boolean {
  if (!reward.isCosmetic || (status !== Status.Locked && status !== Status.Claimed)) return false;
  void show(reward, status, isFromRewardsTrack);
  return true;
}
