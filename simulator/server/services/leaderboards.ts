import { LeaderboardType } from '@/features/leaderboards/models/LeaderboardType';
import { signedIn } from '../accounts';
import { blockedBy } from '../acquaintances';
import { claimFate, rolled } from '../boxes';
import { packages, productRecord } from '../catalogue';
import {
  bookStars,
  counting,
  endWeekSoon,
  rankOf,
  rewardFor,
  rules,
  standingsOf,
  weekOf,
  type Week,
} from '../leaderboards/starsOfTheWeek';
import { players, type Player } from '../players';
import { changeSettings, settingsOf } from '../playerSettings';
import { purseOf, tellPurse } from '../purses';
import { action, choice, refuse, service, toggle } from '../service';
import { tileBoxOf } from '../tileSets';

const inSeconds = (time: number) => Math.round(time / 1000);

/** The groups of the real server are as large at most. */
const kMostPlayers = 30;

const metadataOf = (week: Week, name: string) => ({
  [name]: {
    period_number: week.number,
    is_active: week === weekOf(),
    start_time: inSeconds(week.startsAt),
    end_time: inSeconds(week.endsAt),
  },
});

/** Pays last week's box, once. */
function pay(player: Player) {
  const week = weekOf(1);
  const rank = week ? rankOf(week, player.plid) : -1;
  if (!week || rank < 0 || week.paid.has(player.plid)) return refuse(412, { message: 'There is nothing to claim' });
  const fate = claimFate.now;
  if (fate === 'is refused once') claimFate.now = 'is paid';
  if (fate.startsWith('is refused')) return refuse(422, { message: 'The rewards are not given out now' });
  week.paid.add(player.plid);
  const reward_package = rewardFor(rank);
  const inside = packages.now.get(reward_package ?? '')?.contents;
  const contents = inside && rolled(inside, tileBoxOf(player));
  if (contents) purseOf(player).addAll(contents);
  if (fate === 'is paid, but never confirmed') return refuse(504, { message: 'The answer got lost' });
  if (!contents) return {};
  tellPurse(player);
  const package_products = Object.entries(contents).map(([id, quantity]) => ({ ...productRecord(id), quantity }));
  return { reward_package, package_products };
}

const maya = (): Player => players.now[0]!;
const kAmina = 104;

/** Puts Maya on a place of a week: one star more than whoever comes behind her. */
function putMayaAt(week: Week | undefined, rank: number): void {
  if (!week) return;
  week.stars.delete(maya().plid);
  week.paid.delete(maya().plid);
  if (rank < 0) return;
  for (let filler = week.stars.size; filler < rank; filler++) week.stars.set(9900 + filler, 1);
  const behind = standingsOf(week)[rank]?.score ?? 0;
  for (const { id, rank: place, score } of standingsOf(week)) if (place < rank) week.stars.set(id, score + 2);
  week.stars.set(maya().plid, behind + 1);
}

const places = ['first', 'second', 'fifth', '14th', 'on no board'] as const;
const ranks: Readonly<Record<(typeof places)[number], number>> = {
  first: 0,
  second: 1,
  fifth: 4,
  '14th': 13,
  'on no board': -1,
};
const placeIn = (week: Week | undefined) => {
  const rank = week ? rankOf(week, maya().plid) : -1;
  return places.find(place => ranks[place] === rank) ?? `${rank + 1}th`;
};
const placeSwitch = (offset: number) =>
  choice(
    places,
    () => placeIn(weekOf(offset)) as (typeof places)[number],
    place => putMayaAt(weekOf(offset), ranks[place]),
  );

export default service({
  title: 'Leaderboards',
  routes: {
    'GET hubix/leaderboards': signedIn((_player, { query }) => {
      const { name = '', plid, rank, before = 0, after = 0, period_offset = 0 } = query;
      if (name !== rules().leaderboard_name) return refuse(400, { message: 'There is no such leaderboard' });
      const week = weekOf(Number(period_offset));
      const metadata = week && metadataOf(week, name);
      if (!plid && week) return { status_code: 0, data: { metadata } };
      const own = week ? rankOf(week, Number(plid)) : -1;
      if (own < 0) return { status_code: 1, error_data: { [name]: { [String(plid)]: { code: 303 } } } };
      const first = rank === undefined ? Math.max(0, own - Number(before)) : Number(rank);
      const last = (rank === undefined ? own : first) + Number(after);
      const users = standingsOf(week!).slice(first, Math.min(last + 1, kMostPlayers));
      return { status_code: 0, data: { metadata, users, tier: 'silver', bucket: '7' } };
    }),
    'POST hubix/leaderboard/reward': signedIn((player, { body }) =>
      body?.type === LeaderboardType.QuickPlayEvent ? pay(player) : refuse(400, { message: 'Which leaderboard?' }),
    ),
  },
  switches: {
    'The week ends in ten seconds': action(endWeekSoon),
    'The stars are still being counted': toggle(
      () => counting.isLate,
      isLate => {
        counting.isLate = isLate;
      },
    ),
    'Somebody overtakes Maya': action(() => {
      const week = weekOf()!;
      const behind = standingsOf(week)[rankOf(week, maya().plid) + 1];
      if (behind) week.stars.set(behind.id, (week.stars.get(maya().plid) ?? 0) + 1);
    }),
    'Maya gets three stars': action(() => bookStars(maya().plid, 3)),
    'Maya is': placeSwitch(0),
    'Last week she was': placeSwitch(1),
    'Three players alone': action(() => {
      const { stars } = weekOf()!;
      for (const { id, rank } of standingsOf(weekOf()!)) if (rank > 1 && id !== maya().plid) stars.delete(id);
    }),
    'Maya has blocked Amina': toggle(
      () => blockedBy(maya()).has(kAmina),
      isBlocked => (isBlocked ? blockedBy(maya()).add(kAmina) : blockedBy(maya()).delete(kAmina)),
    ),
    'Maya takes part': toggle(
      () => settingsOf(maya()).leaderboard_show_user !== false,
      isShown => changeSettings(maya(), { leaderboard_show_user: isShown }),
    ),
  },
});
