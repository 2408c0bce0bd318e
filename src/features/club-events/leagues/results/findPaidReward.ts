/*
 * Rebuilds a reward from the standings when the claim itself brought no usable answer. It finds
 * the club's row on the previous period's board, asks the reward configuration what that place
 * earns, and reshapes the prizes into what a claim would have returned. A box among them is opened
 * through the LostBox that the caller created before its first claim.
 */
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import type { LostBox } from '../../LostBox';
import { kGuildLeaderboard } from '../models/boardNames';
import type { RankRewards } from '../models/GuildsLeaderboardRewardConfigModel';
import { isBox, prizesIn } from '../rewards/prizes';
import type { ClubReward } from './WeekResults';

/** What the place of the player's club in the last week has brought. Nothing where that can't be told. */
async function prizeOfPlace(): Promise<RankRewards | undefined> {
  // The rows of this board are clubs, so the club's number goes where a player's id would stand.
  // Without a club there is nothing to look up.
  const userPlid = DependencyContainer.get(DomainStoreTypes.Guilds).currentGuild?.guildIdNumber;
  if (!userPlid) return undefined;
  const board = { leaderboardName: kGuildLeaderboard, userPlid, before: 0, after: 0, period_offset: 1 };
  const answer = await DependencyContainer.get(ServiceTypes.Leaderboards).fetch({ ...board, freshnessIntervalSec: 0 });
  const { tier, users = [] } = answer?.data ?? {};
  // Number lets an id that arrives as text match the numeric club id.
  const row = users.find(({ id }) => Number(id) === userPlid);
  const { guildLeaderboardRewardConfigModel: prizes } = DependencyContainer.get(DomainStoreTypes.GuildsLeaderboard);
  // The place passed on is one higher than the row's rank, so rank 0 asks for place 1. Without a
  // row the answer is undefined.
  return row && prizes.rewardsFor(tier, row.rank + 1);
}

/** What a member has been paid where the answer got lost. */
export async function findPaidReward(lostBox: LostBox): Promise<ClubReward> {
  const rewards = (await prizeOfPlace()) ?? {};
  const prizes = prizesIn(rewards);
  const box = prizes.find(isBox);
  // A missing quantity counts as one. The box is opened only if it has a picture; otherwise both
  // package fields are left out. A failure to open it rejects the whole promise, which the caller
  // has to handle.
  return {
    coin_products: prizes
      .filter(prize => !isBox(prize))
      .map(({ productId, quantity = 1 }) => ({ product_identifier: productId, quantity })),
    ...(box?.thumbnail && { package_thumbnail: box.thumbnail, package_products: await lostBox.open(rewards) }),
  };
}
