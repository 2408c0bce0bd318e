/*
 * Keeps the weekly board for stars from quick play, and turns scores written by player id into
 * scores by account. The board starts from the fixed scores here, and bookStars adds to its
 * running week. Name and rewards come from the experiment whenever they are asked for.
 */
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { rewardsByRank } from '@/features/leaderboards/weeks/rewardsByRank';
import type { experimentDefaults } from '@/features/quick-play/experimentDefaults';
import { kMaya } from '../people';
import { playerById } from '../players';
import { variablesOf } from '../services/experiments';
import { type Scores, weeklyBoard } from './weeklyBoard';

type Rules = (typeof experimentDefaults)['QuickPlayEvents'];
export const rules = (): Rules => variablesOf(ColdLaunchOptimizations.QuickPlayEvents) as Rules;

/** An account that the game server does not know. */
const kStranger = 9990;

/** From scores by player. */
export const byAccount = (scores: Readonly<Record<string, number>>): Scores =>
  new Map(Object.entries(scores).map(([id, score]) => [playerById(id)?.plid ?? 0, score]));

/** What quick play brings. */
export const stars = weeklyBoard({
  name: () => rules().leaderboard_name,
  rewards: () => rewardsByRank(rules().rank_rewards),
  // The stranger is set by account after the conversion, because byAccount would put an id without
  // a player under 0. With 29 it lands between 117 with 31 and 113 with 28.
  thisWeek: () =>
    byAccount({
      107: 96,
      115: 88,
      102: 81,
      112: 74,
      105: 70,
      519: 63,
      104: 58,
      114: 52,
      103: 47,
      514: 41,
      116: 36,
      [kMaya]: 34,
      117: 31,
      113: 28,
      119: 25,
      121: 22,
      123: 20,
      124: 17,
      501: 15,
      503: 12,
      505: 9,
      507: 6,
      126: 3,
    }).set(kStranger, 29),
  lastWeek: () => byAccount({ 107: 61, [kMaya]: 57, 115: 55, 102: 49, 105: 40, 104: 33, 103: 21, 116: 12 }),
});

/**
 * An account of 0 or a count of 0 books nothing.
 */
export const bookStars = (account: number, count: number): void => stars.book(account, count);
