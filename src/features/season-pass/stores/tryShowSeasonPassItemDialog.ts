import { loadedWithTexts } from '@/core/text/translations';
import type { SeasonReward } from '@/features/challenges';
import { SeasonPassRewardStatus as Status } from '../models/SeasonPassRewardStatus';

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
  void loadedWithTexts(import('../inventory/pathGoodsDialogs')).then(({ showGoodsOfPath, showOwnedGoodsOfPath }) =>
    status === Status.Locked ? showGoodsOfPath(reward, isFromRewardsTrack) : showOwnedGoodsOfPath(reward),
  );
  return true;
}
