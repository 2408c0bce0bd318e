import { kDayInMillis, kHourInMillis, kWeekInMillis } from '@/core/time/TimeConstants';
import { playerByAccount } from '../players';
import { publish } from '../realtime';
import { memory, now } from '../service';
import { allClubs } from './clubs';
import type { Club, WeekSummary } from './clubWords';
import { tiers, zonesOf } from './leagueDocuments';
import { plannedTrophies } from './plannedClubs';
import { share } from './share';
import { tellMeta } from './tellClub';

/** One week of all leagues. Clubs are known by their ids. */
export interface LeagueWeek {
  readonly number: number;
  readonly startsAt: number;
  endsAt: number;
  /** What members have won for their club, by account. It stays when they leave. */
  readonly trophies: Map<number, Map<number, number>>;
  readonly tiers: Map<number, string>;
  /** How the week before has ended. */
  readonly summaries: ReadonlyMap<number, WeekSummary>;
  /** Who has got the reward of this week, by account. */
  readonly paid: Set<number>;
}

/** Stands on a board, and is no club any more. */
const kGoneClub = 7999;

const league = memory(() => {
  // Two days and four hours are left.
  const startsAt = now() - kWeekInMillis + 2 * kDayInMillis + 4 * kHourInMillis + 60_000;
  const clubs = allClubs();
  const first: LeagueWeek = {
    number: 42,
    startsAt,
    endsAt: startsAt + kWeekInMillis,
    trophies: new Map(
      clubs.map(club => [club.id, share(plannedTrophies[club.name] ?? 300 + ((club.id * 97) % 900), club)]),
    ),
    tiers: new Map(clubs.map(({ id, tier }) => [id, tier])),
    summaries: new Map(),
    paid: new Set(),
  };
  first.trophies.set(kGoneClub, new Map([[0, 1400]]));
  first.tiers.set(kGoneClub, 'guilds-silver-4');
  return {
    weeks: [first] as readonly LeagueWeek[],
    /** By club, the week that its members have begun. The others begin each one by themselves. */
    begun: new Map<number, number>(),
  };
});

const trophiesOf = ({ trophies }: LeagueWeek, club: number): number =>
  [...(trophies.get(club)?.values() ?? [])].reduce((sum, count) => sum + count, 0);

/** The clubs that play with this one, from the first place on. Nothing for a club that plays nowhere yet. */
export function standingsWith(week: LeagueWeek, club: number) {
  const tier = week.tiers.get(club);
  return [...week.tiers]
    .flatMap(([id, other]) => (tier && other === tier ? { id, score: trophiesOf(week, id) } : []))
    .toSorted((one, other) => other.score - one.score)
    .map((row, rank) => ({ ...row, rank }));
}

function endOf(week: LeagueWeek, club: number): WeekSummary {
  const standings = standingsWith(week, club);
  const rank = standings.findIndex(({ id }) => id === club);
  const { down, up } = zonesOf(week.tiers.get(club)!);
  if (trophiesOf(week, club) === 0) return down > 0 ? 'InactiveDemoted' : 'Unchanged';
  if (rank < up) return 'Promoted';
  return rank >= standings.length - down ? 'Demoted' : 'Unchanged';
}

const steps: Readonly<Record<WeekSummary, number>> = { Promoted: 1, Demoted: -1, InactiveDemoted: -1, Unchanged: 0 };

/** All who play on a device here: their clubs wait until one of them begins the new week. */
const kLastGuest = 110;
const isPlayed = ({ members }: Club): boolean =>
  [...members.keys()].some(account => (playerByAccount(account)?.id ?? Infinity) <= kLastGuest);

function takeOver(club: Club, { number, summaries, tiers: all }: LeagueWeek): void {
  league.now.begun.set(club.id, number);
  club.tier = all.get(club.id) ?? club.tier;
  club.lastEvaluationSummary = summaries.get(club.id) ?? 'Unchanged';
}

const kClubsOfTier = 20;

/** Strangers come from wherever they have played, so that nobody is alone with those who have moved along. */
function fillUp(all: Map<number, string>, tier: string): void {
  const isThere = ({ id }: Club) => all.get(id) === tier;
  const clubs = allClubs();
  const strangers = clubs.filter(club => !isPlayed(club) && !isThere(club));
  for (const { id } of strangers.slice(0, Math.max(0, kClubsOfTier - clubs.filter(isThere).length))) all.set(id, tier);
}

function turn(last: LeagueWeek): LeagueWeek {
  const summaries = new Map([...last.tiers.keys()].map(id => [id, endOf(last, id)]));
  const moved = (id: number, tier: string) =>
    tiers[tiers.indexOf(tier) + steps[summaries.get(id) ?? 'Unchanged']] ?? tier;
  const clubs = allClubs();
  const all = new Map(clubs.map(({ id, tier }) => [id, moved(id, last.tiers.get(id) ?? tier)]));
  for (const { id, tier } of clubs.filter(isPlayed)) fillUp(all, all.get(id) ?? tier);
  const next: LeagueWeek = {
    number: last.number + 1,
    startsAt: last.endsAt,
    endsAt: Math.max(last.endsAt, now() - kDayInMillis) + kWeekInMillis,
    // Some have been quick.
    trophies: new Map(
      clubs.map(club => [club.id, share(isPlayed(club) ? 0 : Math.max(0, ((club.id * 37) % 60) - 30), club)]),
    ),
    tiers: all,
    summaries,
    paid: new Set(),
  };
  league.now.weeks = [...league.now.weeks, next];
  for (const club of clubs) {
    if (isPlayed(club)) league.now.begun.set(club.id, league.now.begun.get(club.id) ?? last.number);
    else takeOver(club, next);
  }
  return next;
}

export function currentWeek(): LeagueWeek {
  const last = league.now.weeks.at(-1)!;
  return last.endsAt <= now() ? turn(last) : last;
}

/** The week in which the club still is. With an offset of 1 the one before. */
export function weekOfClub(club: number, offset = 0): LeagueWeek | undefined {
  const { number } = currentWeek();
  const own = league.now.begun.get(club) ?? number;
  return league.now.weeks.find(week => week.number === own - offset);
}

/** Begins the new week for the whole club. False: somebody has done so. */
export function rollOver(club: Club): boolean {
  const week = currentWeek();
  if (weekOfClub(club.id) === week) return false;
  takeOver(club, week);
  tellMeta(club);
  return true;
}

/** Books trophies that a member has won, or somebody in a club of strangers, and tells the club. */
export function bookTrophies(club: Club, account: number, count: number): void {
  const week = weekOfClub(club.id)!;
  const members = week.trophies.get(club.id) ?? new Map<number, number>();
  members.set(account, (members.get(account) ?? 0) + count);
  week.trophies.set(club.id, members);
  week.tiers.set(club.id, week.tiers.get(club.id) ?? club.tier);
  tellTrophies(club);
}

/** Members look at their board again. */
export function tellTrophies({ id, members }: Club): void {
  for (const member of members.keys()) publish(member, 'hubix|guilds|trophies', { guildId: String(id) });
}

/** Gives a club as many trophies as the place needs. Below the last one it has none. */
export function putAt(club: Club, rank: number): void {
  const week = weekOfClub(club.id)!;
  const others = standingsWith(week, club.id).filter(({ id }) => id !== club.id);
  const behind = others[rank];
  week.trophies.set(club.id, share(rank > others.length ? 0 : (behind?.score ?? 0) + 1, club));
}

export const endWeekSoon = (): void => void (currentWeek().endsAt = now() + 5000);

export const rankOfClub = (club: Club): number =>
  standingsWith(weekOfClub(club.id)!, club.id).findIndex(({ id }) => id === club.id);
