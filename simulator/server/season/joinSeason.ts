import { kMaya } from '../people';
import type { Player } from '../players';
import { purseOf } from '../purses';
import { memory } from '../service';
import { seasons, vipProductOf } from './plannedSeasons';
import { firstRewardOf, promise } from './rewards';
import { pointsUpTo, setPoints } from './seasons';

/** She stands on the twelfth level, players count from one, and has 340 of the next 500 points. */
const kLevel = 11;
const kProgress = 340;
/** The rewards of these levels still wait. */
const waiting = [10, 11];
/** Levels of the season before, whose rewards she has never claimed. */
const leftBehind = [24, 27];

/** Whether Maya has yet to be given what she has had of the seasons. */
const isNew = memory(scenario => scenario === 'everyday');

/** Everybody else begins at the first level. */
export function joinSeason(player: Player): void {
  if (player.id !== kMaya || !isNew.now) return;
  isNew.now = false;
  const [embers, tides] = seasons;
  const purse = purseOf(player);
  const vip = vipProductOf(tides!);
  purse.add(vip, 1);
  for (const id of [vip, firstRewardOf(tides!)]) purse.bought.add(id);
  setPoints(tides!, player, pointsUpTo(kLevel) + kProgress);
  for (let level = 0; level <= kLevel; level += 1) {
    const isClaimed = !waiting.includes(level);
    promise(player, tides!, level, { isClaimed });
    promise(player, tides!, level, { isClaimed, vip: true });
  }
  for (const level of leftBehind) promise(player, embers!, level);
}
