import { kDayInMillis } from '@/core/time/TimeConstants';
import { BadgeType } from '@/features/badges/models/BadgeType';
import type { Player } from './players';
import { memory, now } from './service';

export interface Badge {
  readonly badge_id: number;
  readonly image_name: string;
  readonly title: string;
  readonly type: BadgeType;
}

const { EventChallenge, FlashEventChallenge, SoloSeriesChallenge, WeeklyChallenge, DailyGoalChallenge } = BadgeType;

const planned = {
  lighthouse: ['Lighthouse', WeeklyChallenge],
  storm: ['Storm of words', FlashEventChallenge],
  bees: ['Busy bees', FlashEventChallenge],
  ghosts: ['Ghost letters', EventChallenge],
  picnic: ['Picnic', WeeklyChallenge],
  frost: ['First frost', SoloSeriesChallenge],
  library: ['Quiet library', DailyGoalChallenge],
  kite: ['Kite day', WeeklyChallenge],
  harvest: ['Harvest', WeeklyChallenge],
  summit: ['On the summit', SoloSeriesChallenge],
  zest: ['Full of zest', FlashEventChallenge],
  season_tides: ['Tides', EventChallenge],
  season_blooms: ['Blooms', EventChallenge],
} as const satisfies Readonly<Record<string, readonly [title: string, type: BadgeType]>>;

export type BadgeName = keyof typeof planned;

const kFirstId = 801;
export const badges = Object.fromEntries(
  Object.entries(planned).map(([name, [title, type]], index) => [
    name,
    { badge_id: kFirstId + index, image_name: `badge_${name}`, title, type },
  ]),
) as Readonly<Record<BadgeName, Badge>>;

/** One for each week, in turn. */
export const badgeOfWeek = (week: number): Badge => [badges.kite, badges.harvest][week % 2]!;

/** By player, what they have, and for how many days. */
const owned: Readonly<Record<number, Readonly<Partial<Record<BadgeName, number>>>>> = {
  101: { lighthouse: 2, storm: 16, bees: 31, ghosts: 52, picnic: 80, frost: 121, library: 190 },
  102: { kite: 1, storm: 15, bees: 30, picnic: 79, season_tides: 300 },
  104: { picnic: 81, library: 200 },
  107: { kite: 2, lighthouse: 3, frost: 119 },
};

type Awards = Map<number, number>;

const awards = memory(
  scenario =>
    new Map<number, Awards>(
      scenario === 'newcomer'
        ? []
        : Object.entries(owned).map(([id, ages]) => [
            Number(id),
            new Map(
              Object.entries(ages).map(([name, days]) => [
                badges[name as BadgeName].badge_id,
                now() - days * kDayInMillis,
              ]),
            ),
          ]),
    ),
);

const awardsOf = ({ id }: Pick<Player, 'id'>): Awards => awards.now.get(id) ?? new Map();

/** Who has it already keeps its date. */
export function giveBadge(player: Pick<Player, 'id'>, { badge_id }: Badge): void {
  const own = awardsOf(player);
  if (!own.has(badge_id)) own.set(badge_id, now());
  awards.now.set(player.id, own);
}

/** The newest first. */
export const badgesOf = (player: Pick<Player, 'id'>) =>
  [...awardsOf(player)]
    .toSorted(([, a], [, b]) => b - a)
    .map(([id, time]) => ({
      ...Object.values(badges).find(({ badge_id }) => badge_id === id)!,
      client_configs: '{}',
      inventory_item: { awarded_at: new Date(time).toISOString() },
    }));

/** What profiles tell. */
const kLatest = 3;
export const badgeSummaryOf = (player: Pick<Player, 'id'>) => {
  const all = badgesOf(player);
  return { badge_count: all.length, latest_badges: all.slice(0, kLatest) };
};
