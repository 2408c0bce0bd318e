import { kSecondInMillis } from '@/core/time/TimeConstants';
import { ClaimType } from '@/features/economy/models/ClaimType';
import { hasSeason } from '../goals/tracks';
import type { Player } from '../players';
import { purseOf, tellPurse } from '../purses';
import { memory } from '../service';
import { vipProductOf, type PlannedSeason } from './plannedSeasons';
import { packageIdOf } from './records';
import { currentSeason, levelAt, standingOf } from './seasons';

/** What becomes of the rewards of levels that players reach. */
export const rewardFates = ['come at once', 'come late', 'do not come'] as const;
export const rewardFate = memory<(typeof rewardFates)[number]>(() => 'come at once');
/** The app hears of the new level first. */
const delays = { 'come at once': kSecondInMillis, 'come late': 10 * kSecondInMillis };

/** Which rewards players have had or can claim. Those that did not come follow with the next ones. */
const given = memory(() => new Set<string>());

/** Players ask for the first free reward by name, when they begin the season. */
export const firstRewardOf = ({ levels: [first] }: PlannedSeason): string => packageIdOf(first!.free);

export function isFirstReward(player: Player, packageId: string): boolean {
  const season = currentSeason();
  return season !== undefined && hasSeason(player) && firstRewardOf(season) === packageId;
}

export function makeFirstRewardDue(player: Player): void {
  const season = currentSeason();
  if (season) purseOf(player).bought.delete(firstRewardOf(season));
}

/** It counts as had without ever waiting where the player has claimed it before. */
export function promise(
  player: Player,
  season: PlannedSeason,
  level: number,
  { isClaimed = false, vip = false } = {},
): void {
  const { free, isBonus = false, vip: ofVip } = season.levels[level]!;
  const reward = vip ? ofVip : free;
  const key = `${season.id} ${player.id} ${level} ${vip}`;
  if (!reward || (level === 0 && !vip) || given.now.has(key)) return;
  given.now.add(key);
  const data = { challenge_id: season.id, level, vip, bonus_level: isBonus };
  if (!isClaimed) purseOf(player).promise(ClaimType.SeasonPass, packageIdOf(reward), data);
}

/** Rewards of all levels that the player has reached wait, each once. */
function promiseReached(player: Player, season: PlannedSeason): void {
  const hasVip = purseOf(player).items.has(vipProductOf(season));
  const { level: reached } = levelAt(season, standingOf(season, player).points);
  for (let level = 0; level <= reached; level += 1) {
    promise(player, season, level);
    if (hasVip) promise(player, season, level, { vip: true });
  }
}

/** As if the player had never had the VIP side. */
export function takeVipRewards(player: Player, season: PlannedSeason): void {
  for (const level of season.levels.keys()) given.now.delete(`${season.id} ${player.id} ${level} true`);
  purseOf(player).withdraw(ClaimType.SeasonPass, ({ challenge_id, vip }) => vip === true && challenge_id === season.id);
}

export function bringRewards(player: Player): void {
  const season = currentSeason();
  const fate = rewardFate.now;
  if (!season || fate === 'do not come') return;
  setTimeout(() => {
    promiseReached(player, season);
    tellPurse(player);
  }, delays[fate]);
}
