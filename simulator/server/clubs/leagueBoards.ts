import { isBoxAssetName } from '@/features/rewards/boxes/boxProducts';
import { kGuildLeaderboard, kGuildMemberLeaderboard } from '@/features/club-events/leagues/models/boardNames';
import { claimFate, rolled, whenClaimsAreIn } from '../boxes';
import { boxPackageId, packages, productRecord, type Contents } from '../catalogue';
import type { Player } from '../players';
import { purseOf, tellPurse } from '../purses';
import { now, refuse } from '../service';
import { tileBoxOf } from '../tileSets';
import { clubById, clubOf } from './clubs';
import { currentWeek, type LeagueWeek, standingsWith, weekOfClub } from './league';
import { rewardsFor } from './leagueDocuments';

const kNoBoard = 303;
const kMostRows = 100;
const inSeconds = (time: number) => Math.round(time / 1000);

const metadataOf = (name: string, week: LeagueWeek) => ({
  [name]: {
    period_number: week.number,
    is_active: week === currentWeek(),
    start_time: inSeconds(week.startsAt),
    end_time: inSeconds(week.endsAt),
  },
});

const nothingFor = (name: string, id: number | string) => ({
  status_code: 1,
  error_data: { [name]: { [id]: { code: kNoBoard } } },
});

/** The clubs that a club plays with, this week or so many weeks ago, or its members. Nothing for a name that is not about clubs. */
export function clubBoard(player: Player, name: string, id: number, offset = 0): object | undefined {
  if (name === kGuildLeaderboard) {
    const week = weekOfClub(id, offset);
    const users = week ? standingsWith(week, id).slice(0, kMostRows) : [];
    if (!week || users.length === 0) return nothingFor(name, id);
    return { status_code: 0, data: { metadata: metadataOf(name, week), users, tier: week.tiers.get(id) } };
  }
  if (!name.startsWith(kGuildMemberLeaderboard)) return undefined;
  const club = clubById(name.slice(kGuildMemberLeaderboard.length));
  const week = club && weekOfClub(club.id);
  const trophies = week?.trophies.get(club!.id);
  if (!week || !trophies) return nothingFor(name, player.id);
  const users = [...club!.members.keys()]
    .map(account => ({ id: account, score: trophies.get(account) ?? 0 }))
    .toSorted((one, other) => other.score - one.score)
    .map((row, rank) => ({ ...row, rank }));
  return { status_code: 0, data: { metadata: metadataOf(name, week), users } };
}

/** As a claim's answer names goods. */
export const listOf = (contents: Contents) =>
  Object.entries(contents).map(([id, quantity]) => ({
    ...productRecord(id),
    quantity,
    updated_at: new Date(now()).toISOString(),
  }));

/** Pays a member what the club has won last week, once. */
export async function payMember(player: Player) {
  await whenClaimsAreIn();
  const club = clubOf(player.plid);
  const week = club && weekOfClub(club.id, 1);
  const rank = week ? standingsWith(week, club!.id).findIndex(({ id }) => id === club!.id) : -1;
  const joined = (club?.members.get(player.plid)?.joinDate ?? Infinity) * 1000;
  if (!week || rank < 0 || joined >= week.endsAt || week.paid.has(player.plid))
    return refuse(412, { message: 'There is nothing to claim' });
  const fate = claimFate.now;
  if (fate === 'is refused once') claimFate.now = 'is paid';
  if (fate.startsWith('is refused')) return refuse(422, { message: 'The rewards are not given out now' });
  week.paid.add(player.plid);
  const won = rewardsFor(week.tiers.get(club!.id)!, rank);
  const goods = Object.fromEntries(won.flatMap(([id, { quantity }]) => (isBoxAssetName(id) ? [] : [[id, quantity]])));
  const box = won.find(([id]) => isBoxAssetName(id))?.[0];
  const reward_package = box && boxPackageId(box);
  const inside = reward_package ? rolled(packages.now.get(reward_package)!.contents, tileBoxOf(player)) : {};
  purseOf(player).addAll(goods);
  purseOf(player).addAll(inside);
  if (fate === 'is paid, but never confirmed') return refuse(504, { message: 'The answer got lost' });
  tellPurse(player);
  return {
    coin_products: listOf(goods),
    package_products: listOf(inside),
    ...(box && { package_thumbnail: box, reward_package }),
  };
}
