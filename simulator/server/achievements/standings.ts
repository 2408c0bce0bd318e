/*
 * Keeps how far each player is with each achievement, and reports it tier by tier. A standing is
 * made when first asked for, from Maya's scores or from zero, and then stays in memory shared by
 * all callers. Scores are totals over all tiers; the share of a single tier is worked out only
 * when a record is made.
 */
import { kDayInMillis } from '@/core/time/TimeConstants';
import { hasPast, kMaya } from '../people';
import type { Player } from '../players';
import { memory, now } from '../service';
import { achievements, type AchievementKey, type PlannedAchievement } from './plannedAchievements';

/** How far one player is with one achievement. */
export interface Standing {
  /**
   * Can be changed in place: `standingOf` hands out the stored object, so a change shows in later
   * records.
   */
  score: number;
  /** When tiers were reached, by their number, in ISO form. */
  readonly reached: Map<number, string>;
}

/**
 * A key left out counts as 0, as 'vowels' does.
 */
const mayasScores: Partial<Record<AchievementKey, number>> = {
  owl: 25,
  long: 27,
  towers: 8,
  letters: 5,
  rematch: 9,
  bookworm: 3120,
  points: 61_200,
  rare: 62,
  bingo: 12,
  streak: 5,
  wins: 412,
  marathon: 726,
  summit: 2,
  daily: 19,
  quick: 1,
  goals: 4,
  heart: 12,
  faces: 5,
  post: 6,
};

/** Their rewards wait for Maya, in this order. */
export const mayasRewards: readonly (readonly [AchievementKey, tier: number])[] = [
  ['owl', 3],
  ['summit', 1],
  ['quick', 1],
  ['rematch', 1],
  ['post', 2],
  ['daily', 1],
  ['faces', 1],
];
/** The server books this one as reached when its reward is claimed. */
const kBookedLate: AchievementKey = 'faces';

const daysAgo = (days: number): string => new Date(now() - days * kDayInMillis).toISOString();

/** The others who have played for long are half as far as Maya. */
function scoreOf(id: number, key: AchievementKey): number {
  // Players without a past have 0 in everything. Halves are rounded down: a streak of 5 becomes 2,
  // which misses the first target of 3.
  const score = hasPast(id) ? (mayasScores[key] ?? 0) : 0;
  return id === kMaya ? score : Math.floor(score / 2);
}

function firstStanding(id: number, { key, tiers }: PlannedAchievement): Standing {
  const score = scoreOf(id, key);
  // Maya's 5 for 'faces' meets the first target, yet no tier is marked as reached.
  const done = id === kMaya && key === kBookedLate ? 0 : tiers.filter(({ target }) => target <= score).length;
  // Days since a tier was reached: 60 between neighbours, the latest being the most recent. The
  // length of the key spreads achievements over different days. For 'owl' with three tiers done
  // this gives 135, 75 and 15.
  const age = (tier: number) => 3 + (key.length % 5) * 4 + (done - tier) * 60;
  const reached = Array.from({ length: done }, (_, place) => [place + 1, daysAgo(age(place + 1))] as const);
  return { score, reached: new Map(reached) };
}

/**
 * The scenario is kept beside the map, because standings are made later, when it is needed again.
 */
const standings = memory(scenario => ({ scenario, known: new Map<string, Standing>() }));

export function standingOf({ id }: Pick<Player, 'id'>, planned: PlannedAchievement): Standing {
  const { known, scenario } = standings.now;
  const key = `${id} ${planned.id}`;
  // A newcomer scenario starts everybody at zero, Maya too.
  const standing =
    known.get(key) ?? (scenario === 'newcomer' ? { score: 0, reached: new Map() } : firstStanding(id, planned));
  // Without this, each call would make a new standing and lose what was changed in the last one.
  known.set(key, standing);
  return standing;
}

/** Ids come as texts here. */
export const progressRecords = (player: Player, ids?: readonly string[]) =>
  achievements
    .filter(({ id }) => !ids || ids.includes(String(id)))
    .map(planned => {
      const { reached, score } = standingOf(player, planned);
      return {
        id: String(planned.id),
        cumulative_score: score,
        tiers: planned.tiers.map(({ target }, place) => {
          // Each tier counts from the target before it. A score of 27 for 'long', with targets 5,
          // 20, 50 and 100, is shown as 5, 15, 7 and 0.
          const before = planned.tiers[place - 1]?.target ?? 0;
          const completed_at = reached.get(place + 1);
          return {
            index: place + 1,
            score: Math.max(0, Math.min(score, target) - before),
            ...(completed_at && { completed_at }),
          };
        }),
      };
    });
