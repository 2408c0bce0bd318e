/*
 * Counts what players do towards their achievements, promises a reward when a deed meets a tier's
 * target, and answers when such rewards are claimed. Importing the module adds its functions to
 * deedListeners, purseFillers and claimReports. A deed goes through add, reach and announce; a
 * claim comes back with the data that its promise carried. Both paths share the score and the
 * dates in standingOf. Tiers count from 1 in promises, messages and standings but from 0 in the
 * planned list, hence the steps of one.
 */
import { kStoreCoinProductId } from '@/core/catalogue/productIds';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { ClaimType } from '@/features/economy/models/ClaimType';
import type { Deed } from '../goals/counts';
import { deedListeners } from '../goals/neighbours';
import { kMaya } from '../people';
import { playerById, type Player } from '../players';
import { claimReports, purseFillers, purseOf, tellPurse, type Claimed } from '../purses';
import { publish } from '../realtime';
import { memory, now } from '../service';
import { currentWorld } from '../worlds';
import { backfillPackageOf, marksOf, rewardPackageOf } from './levels';
import { addPages } from './pages';
import {
  achievementCalled,
  achievements,
  coinsAsProducts,
  type AchievementKey,
  type PlannedAchievement,
} from './plannedAchievements';
import { mayasRewards, standingOf } from './standings';

/** Its reward waits for her. */
const kMayasLevel = 24;

/** What becomes of the message that a tier is reached. By itself it comes while the move is handled. */
export const messageFates = ['comes early', 'comes late', 'comes twice', 'gets lost'] as const;
export const messageFate = memory<(typeof messageFates)[number]>(() => 'comes early');
const kLate = 5 * kSecondInMillis;

const isoNow = () => new Date(now()).toISOString();

function promiseReward(player: Pick<Player, 'id'>, { id, tiers }: PlannedAchievement, tier: number): number {
  const { coins } = tiers[tier - 1]!;
  return purseOf(player).promise(ClaimType.AchievementComplete, undefined, {
    achievement_id: id,
    achievement_tier_index: tier,
    coin_products: coins > 0 ? { [kStoreCoinProductId]: coins } : {},
  }).id;
}

function announce({ plid }: Player, { id, tiers }: PlannedAchievement, index: number, claimableId: number): void {
  const tell = () =>
    publish(plid, 'hubix|achievement_tier_completion', {
      achievement_id: id,
      index,
      rewards: { claimable_ids: [claimableId], coin_products_granted: coinsAsProducts(tiers[index - 1]!.coins) },
    });
  const fate = messageFate.now;
  if (fate === 'gets lost') return;
  if (fate !== 'comes late') tell();
  // 'comes twice' passes this test and the one above, so the same claimable id is told at once and
  // again five seconds later. 'comes early' is told only above, 'comes late' only here.
  if (fate !== 'comes early') setTimeout(tell, kLate);
}

function reach(player: Player, planned: PlannedAchievement, tier: number): void {
  standingOf(player, planned).reached.set(tier, isoNow());
  // The promise is made before announce runs, as its argument, so the message names a claimable
  // that is already in the purse, whatever becomes of the message.
  announce(player, planned, tier, promiseReward(player, planned, tier));
}

function add(player: Player, key: AchievementKey, count: number): void {
  const planned = achievementCalled(key);
  const standing = standingOf(player, planned);
  standing.score += count;
  // One deed may pass several targets: with targets of 10 and 20, a score going from 8 to 25
  // reaches both, each with its own promise. The look at reached keeps a tier from being promised
  // again at every later deed.
  for (const [place, { target }] of planned.tiers.entries())
    if (target <= standing.score && !standing.reached.has(place + 1)) reach(player, planned, place + 1);
}

/** As if the player had just done what was missing. */
export function completeTier(player: Player, key: AchievementKey): void {
  const { score } = standingOf(player, achievementCalled(key));
  const next = achievementCalled(key).tiers.find(({ target }) => target > score);
  // Adds just what is missing, 3 for a score of 7 and a target of 10, so the usual path promises
  // and announces the tier. Once every target is met there is nothing to add.
  if (next) add(player, key, next.target - score);
}

const lettersIn = (text: string, letters: string): number =>
  Array.from(text.toUpperCase()).filter(letter => letters.includes(letter)).length;

deedListeners.push((player: Player, deed: Deed) => {
  if (deed.did === 'win a game') add(player, 'wins', 1);
  if (deed.did !== 'play') return;
  // Only the first word counts for vowels and length; a play without words gives an empty one,
  // which meets neither test.
  const [word = ''] = deed.words ?? [];
  add(player, 'bookworm', 1);
  add(player, 'points', deed.points);
  add(player, 'rare', lettersIn(deed.tiles.join(''), 'JQXZ'));
  if (lettersIn(word, 'AEIOU') >= 4) add(player, 'vowels', 1);
  if (word.length === 7) add(player, 'long', 1);
  if (deed.tiles.length === 7) add(player, 'bingo', 1);
});

purseFillers.push(player => {
  if (player.id !== kMaya || currentWorld().scenario === 'newcomer') return;
  // These promises are made without reach, so they are neither dated in the standing nor
  // announced.
  for (const [key, tier] of mayasRewards) promiseReward(player, achievementCalled(key), tier);
  purseOf(player).promise(ClaimType.AchievementLevelUpReward, rewardPackageOf(kMayasLevel), {
    granting_level: kMayasLevel,
  });
});

/** What players are credited with for games of old. */
const credited: readonly AchievementKey[] = ['comeback', 'bird', 'team'];
/** With them come rewards for these levels, if the player has them: a tile style, a frame and a box. */
const creditedLevels = [15, 20, 23];

/** Tells the player's devices, which claim it by themselves. */
export function creditEarlierGames(player: Player): void {
  const { id } = purseOf(player).promise(ClaimType.AchievementBackfill, undefined);
  publish(player.plid, 'hubix|ach_bf_completion', { claimable_items: [id] });
  tellPurse(player);
}

function creditLevels(id: number): void {
  const player = playerById(id);
  if (!player) return;
  // A player of level 21 gets the rewards for 15 and 20, not the one for 23.
  for (const level of creditedLevels.filter(each => each <= player.level))
    purseOf(player).promise(ClaimType.AchievementLevelBackfill, backfillPackageOf(level));
  tellPurse(player);
}

const creditTiers = (player: Pick<Player, 'id'>, claimed: Claimed): readonly Claimed[] =>
  credited.map(key => {
    const planned = achievementCalled(key);
    const standing = standingOf(player, planned);
    // The tier after those reached, at most the last: with two of five reached it is 3, with all
    // five it stays 5 and only gets a new date.
    const tier = Math.min(standing.reached.size + 1, planned.tiers.length);
    // Raised to the tier's target but never lowered, so the score fits the tier and later deeds
    // count on from there.
    standing.score = Math.max(standing.score, planned.tiers[tier - 1]!.target);
    standing.reached.set(tier, isoNow());
    const data = { ...claimed.data, achievement_id: planned.id, achievement_tier_index: tier };
    // The single claim turns into one report per credited achievement, alike but for the
    // achievement and the tier.
    return { ...claimed, data };
  });

claimReports.push((id, claimed) => {
  const { achievement_id, achievement_tier_index: tier, claim_type } = claimed.data;
  if (claim_type === ClaimType.AchievementBackfill) {
    creditLevels(id);
    return creditTiers({ id }, claimed);
  }
  if (claim_type === ClaimType.AchievementLevelUpReward || claim_type === ClaimType.AchievementLevelBackfill)
    return [{ ...claimed, package: { ...claimed.package, ...marksOf(claimed.data.package_identifier) } }];
  const planned = achievements.find(each => each.id === achievement_id);
  if (claim_type !== ClaimType.AchievementComplete || !planned) return undefined;
  const { reached } = standingOf({ id }, planned);
  // The tier is made a number because a Map tells '2' from 2. A tier that already has a date keeps
  // it; one that was promised without reach gets its date here.
  if (!reached.has(Number(tier))) reached.set(Number(tier), isoNow());
  // A tier that the plan lacks brings no pages, and level_up is then left out unless addPages
  // still returns something.
  const level_up = addPages(id, planned.tiers[Number(tier) - 1]?.pages ?? 0);
  return [{ ...claimed, ...(level_up.length > 0 && { level_up }) }];
});
