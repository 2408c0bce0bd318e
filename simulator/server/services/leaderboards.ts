/*
 * Serves the weekly leaderboards, pays last week's rewards and lets the panel rearrange Maya's
 * standing. The boards are shared objects: each week holds the scores by plid and the set of
 * players who were paid, and ranks are worked out from the scores when they are needed. A claim
 * runs through a chosen fate, which can pay it, refuse it or lose its answer; a lost answer is
 * kept until the player claims again. Club boards have their own functions, and both routes turn
 * to those before looking at the boards here.
 */
import { LeaderboardType } from '@/features/leaderboards/models/LeaderboardType';
import { signedIn } from '../accounts';
import { blockedBy } from '../acquaintances';
import { claimFate, rolled, whenClaimsAreIn } from '../boxes';
import { packages, productRecord } from '../catalogue';
import { clubBoard, payMember } from '../clubs/leagueBoards';
import { friendsBoard, points } from '../leaderboards/pointsOfTheWeek';
import { stars } from '../leaderboards/starsOfTheWeek';
import {
  rankOf,
  removeFromBoards,
  standingsOf,
  takesPart,
  type Week,
  type WeeklyBoard,
} from '../leaderboards/weeklyBoard';
import { players, type Player } from '../players';
import { changeSettings } from '../playerSettings';
import { purseOf, tellPurse } from '../purses';
import { action, choice, memory, refuse, service, toggle } from '../service';
import { tileBoxOf } from '../tileSets';

const boards = [stars, points];
/**
 * Claims name a board by type, while reads look for its name in the list above, so a board has to
 * be in both.
 */
const boardOfType: Readonly<Record<string, WeeklyBoard>> = {
  [LeaderboardType.QuickPlayEvent]: stars,
  [LeaderboardType.RewardedLeaderboard]: points,
};

const inSeconds = (time: number) => Math.round(time / 1000);

/** The groups of the real server are as large at most. */
const kMostPlayers = 100;

/**
 * Filed under the board's name. Whether the week is active is decided by comparing objects, so
 * weekOf has to give the same object for the running week each time.
 */
const metadataOf = (board: WeeklyBoard, week: Week) => ({
  [board.name()]: {
    period_number: week.number,
    is_active: week === board.weekOf(),
    start_time: inSeconds(week.startsAt),
    end_time: inSeconds(week.endsAt),
  },
});

/** What was in boxes whose answer got lost, by week and player: it is said again, once. */
const unheard = memory(() => new Map<string, object>());

/** Pays last week's box, once. */
async function pay(player: Player, board: WeeklyBoard) {
  // Nothing is read before this wait. After it the function runs through without another await, so
  // two claims at once cannot both get past the check of week.paid.
  await whenClaimsAreIn();
  const week = board.weekOf(1);
  const rank = week ? rankOf(week, player.plid) : -1;
  const place = `${board.name()} ${week?.number} ${player.plid}`;
  // This has to come before the check of week.paid: a player whose answer got lost is already
  // marked as paid and would otherwise hear that there is nothing to claim.
  const lost = unheard.now.get(place);
  if (lost && claimFate.now === 'is paid') {
    unheard.now.delete(place);
    return lost;
  }
  if (!week || rank < 0 || week.paid.has(player.plid)) return refuse(412, { message: 'There is nothing to claim' });
  // The fate is kept before it is changed. With 'is refused once' this claim is still refused, and
  // only the next one finds 'is paid'.
  const fate = claimFate.now;
  if (fate === 'is refused once') claimFate.now = 'is paid';
  if (fate.startsWith('is refused')) return refuse(422, { message: 'The rewards are not given out now' });
  // Marked even if the rank earns no package. Such a claim gets an empty answer, and a second one
  // is refused.
  week.paid.add(player.plid);
  const reward_package = board.rewardFor(rank);
  const inside = packages.now.get(reward_package ?? '')?.contents;
  const contents = inside && rolled(inside, tileBoxOf(player));
  if (contents) purseOf(player).addAll(contents);
  const products = Object.entries(contents ?? {}).map(([id, quantity]) => ({ ...productRecord(id), quantity }));
  const answer = contents ? { reward_package, package_products: products } : {};
  if (fate === 'is paid, but never confirmed') {
    // The contents are in the purse by now. Keeping the answer lets a later claim say what was
    // inside without rolling or paying again.
    unheard.now.set(place, answer);
    return refuse(504, { message: 'The answer got lost' });
  }
  if (contents) tellPurse(player);
  return answer;
}

const maya = (): Player => players.now[0]!;
const kAmina = 104;

/** Puts Maya on a place of a week: one point more than the player behind her. */
function putMayaAt(week: Week | undefined, rank: number): void {
  if (!week) return;
  // Maya leaves the week first, so that the ranks below count only the others. Removing her from
  // paid lets her claim again.
  week.scores.delete(maya().plid);
  week.paid.delete(maya().plid);
  if (rank < 0) return;
  // Fills the week up with one-point players until enough can stand before her: for rank 4 with
  // two scores left, two are added.
  const others = players.now.map(({ plid }) => plid).filter(plid => plid !== maya().plid && !week.scores.has(plid));
  for (const plid of others.slice(0, Math.max(0, rank - week.scores.size))) week.scores.set(plid, 1);
  // With Maya out, the player at index rank is the one who will be behind her, or nobody, which
  // counts as 0. Those before her gain 2 points and she gets 1 more than the one behind, so ties
  // come apart as well: scores of 5 and 5 with rank 1 become 7, 6 for Maya, and 5.
  const behind = standingsOf(week)[rank]?.score ?? 0;
  for (const { id, rank: place, score } of standingsOf(week)) if (place < rank) week.scores.set(id, score + 2);
  week.scores.set(maya().plid, behind + 1);
}

const places = ['first', 'second', 'fifth', '9th', '12th', '14th', 'on no board'] as const;
/**
 * Ranks count from zero, so the fifth place is 4. The -1 is also what rankOf gives for a player
 * who is not on the board.
 */
const ranks: Readonly<Record<(typeof places)[number], number>> = {
  first: 0,
  second: 1,
  fifth: 4,
  '9th': 8,
  '12th': 11,
  '14th': 13,
  'on no board': -1,
};
const placeIn = (week: Week | undefined) => {
  const rank = week ? rankOf(week, maya().plid) : -1;
  // A place without a name in the table is spelled out from its rank: 6 gives '7th'.
  return places.find(place => ranks[place] === rank) ?? `${rank + 1}th`;
};

/** What can happen to Maya on a board. */
const switchesOf = (board: WeeklyBoard, what: string, some: number) => {
  // An offset of 0 means the running week, 1 the week before.
  const placeSwitch = (offset: number) =>
    choice(
      places,
      () => placeIn(board.weekOf(offset)) as (typeof places)[number],
      place => putMayaAt(board.weekOf(offset), ranks[place]),
    );
  return {
    'The week ends in ten seconds': action(board.endWeekSoon),
    [`The ${what} are still being counted`]: toggle(
      () => board.counting.isLate,
      isLate => {
        board.counting.isLate = isLate;
      },
    ),
    'Somebody overtakes Maya': action(() => {
      const week = board.weekOf()!;
      const behind = standingsOf(week)[rankOf(week, maya().plid) + 1];
      // One point more than Maya is enough to pass her. If nobody is behind her, nothing happens.
      if (behind) week.scores.set(behind.id, (week.scores.get(maya().plid) ?? 0) + 1);
    }),
    [`Maya gets ${some} ${what}`]: action(() => board.book(maya().plid, some)),
    'Maya is': placeSwitch(0),
    'Last week she was': placeSwitch(1),
    'Another device claims her reward': action(() => void board.weekOf(1)?.paid.add(maya().plid)),
    'Three players alone': action(() => {
      const { scores } = board.weekOf()!;
      // The ranks 0 and 1 stay, and so does Maya wherever she stands.
      for (const { id, rank } of standingsOf(board.weekOf()!)) if (rank > 1 && id !== maya().plid) scores.delete(id);
    }),
  };
};

/**
 * Both boards have switches with the same labels, such as 'Maya is'. Spread into one object, the
 * later ones would replace the earlier.
 */
export const pointSwitches = switchesOf(points, 'points', 100);

export default service({
  title: 'Leaderboards',
  routes: {
    'GET hubix/leaderboards': signedIn((player, { query }) => {
      const { name = '', plid, rank, before = 0, after = 0, period_offset = 0 } = query;
      // Club boards are tried first; only when there is no answer from them is the name looked up
      // among the boards here.
      const ofClubs = clubBoard(player, name, Number(plid), Number(period_offset));
      if (ofClubs) return ofClubs;
      const board = boards.find(each => each.name() === name);
      if (!board) return refuse(400, { message: 'There is no such leaderboard' });
      const week = board.weekOf(Number(period_offset));
      const metadata = week && metadataOf(board, week);
      // Without a plid the question is only about the week, so no standings are sent.
      if (!plid && week) return { status_code: 0, data: { metadata } };
      // A missing week and a player without a place both end up as -1. This is reported inside a
      // normal answer by status_code 1, not as a failed request.
      const own = week ? rankOf(week, Number(plid)) : -1;
      if (own < 0) return { status_code: 1, error_data: { [name]: { [String(plid)]: { code: 303 } } } };
      // The window lies around the player's own rank or starts at a given one. An own rank of 7
      // with before 2 and after 3 gives the ranks 5 to 10; a rank of 0 with after 9 gives 0 to 9.
      const first = rank === undefined ? Math.max(0, own - Number(before)) : Number(rank);
      const last = (rank === undefined ? own : first) + Number(after);
      // The last rank is included, hence the + 1, but nothing beyond the first hundred places is
      // sent. A rank was found, so the week exists.
      const users = standingsOf(week!).slice(first, Math.min(last + 1, kMostPlayers));
      return { status_code: 0, data: { metadata, users, tier: 'silver', bucket: '7' } };
    }),
    'POST hubix/leaderboard/reward': signedIn((player, { body }) => {
      if (body?.type === LeaderboardType.Guilds) return payMember(player);
      const board = boardOfType[String(body?.type)];
      return board ? pay(player, board) : refuse(400, { message: 'Which leaderboard?' });
    }),
    'GET hubix/leaderboard': signedIn(
      (_player, { query: { board, ids } }) =>
        friendsBoard(board, ids) ?? refuse(400, { message: 'There is no such board, or the list is too long' }),
    ),
    'DELETE hubix/leaderboard/remove_from_board': signedIn((player, { query }) => {
      // Query values are text, so only the word 'true' counts.
      if (query.opt_user_out !== 'true') return refuse(400, { message: 'Who is to go?' });
      removeFromBoards(player);
      return {};
    }),
  },
  switches: {
    ...switchesOf(stars, 'stars', 3),
    'Maya has blocked Amina': toggle(
      () => blockedBy(maya()).has(kAmina),
      isBlocked => (isBlocked ? blockedBy(maya()).add(kAmina) : blockedBy(maya()).delete(kAmina)),
    ),
    'Maya takes part': toggle(
      () => takesPart(maya()),
      isShown => changeSettings(maya(), { leaderboard_show_user: isShown }),
    ),
  },
});
