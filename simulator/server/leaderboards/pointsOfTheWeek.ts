/*
 * Keeps the weekly board for points from words and compares named friends on it. bookPoints adds a
 * move's points to the running week of the board that weeklyBoard makes, and friendsBoard reads
 * that week back through scorers. The board's name and rewards are asked of the experiment with
 * each call, not kept.
 */
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import type { experimentDefaults } from '@/features/leaderboards/experimentDefaults';
import { rewardsByRank } from '@/features/leaderboards/weeks/rewardsByRank';
import { isClosing, type Move } from '../../rules/Move';
import { statsOf } from '../acquaintances';
import { type Game, isOfRivals } from '../games/games';
import { kMaya } from '../people';
import { playerById, type Player } from '../players';
import { variablesOf } from '../services/experiments';
import { isSoloGame } from '../solo/soloGames';
import { byAccount } from './starsOfTheWeek';
import { takesPart, weeklyBoard } from './weeklyBoard';

type Rules = (typeof experimentDefaults)['RewardedLeaderboards'];
const rules = (): Rules => variablesOf(ColdLaunchOptimizations.RewardedLeaderboards) as Rules;

/** What words bring in games between two. */
export const points = weeklyBoard({
  name: () => rules().leaderboard_name,
  rewards: () => rewardsByRank(rules().rank_rewards),
  // The keys are player ids, which byAccount turns into accounts. Such keys come out in rising
  // order, and standingsOf keeps that order for equal scores: 132 stands before 134, both with
  // 655.
  thisWeek: () =>
    byAccount({
      107: 1486,
      115: 1402,
      102: 1377,
      138: 1290,
      105: 1215,
      519: 1148,
      104: 1120,
      114: 1096,
      [kMaya]: 1060,
      103: 988,
      112: 941,
      116: 905,
      514: 860,
      117: 812,
      113: 744,
      131: 690,
      132: 655,
      134: 655,
      121: 540,
      123: 488,
      501: 402,
      503: 317,
      507: 205,
      126: 64,
    }),
  lastWeek: () =>
    byAccount({ 107: 1810, [kMaya]: 1733, 115: 1655, 102: 1502, 105: 1240, 104: 1111, 103: 803, 116: 412 }),
});

/** The move that closes a game brings the tiles that the other player was left with. */
export function bookPoints(game: Game, player: Player, move: Move): void {
  const counts = Boolean(move.words?.length) || isClosing(move);
  if (counts && !isSoloGame(game) && !isOfRivals(game)) points.book(player.plid, move.points);
}

/** Ids in one address. */
const kMostIds = 500;
const kFriendsBoard = 'global_leaderboard_this_week_';

const scorers: Readonly<Record<string, (player: Player) => number>> = {
  // The week keeps scores by account, the statistics go by id. Who has no score yet still gets a
  // row, with 0.
  total_points: ({ plid }) => points.weekOf()!.scores.get(plid) ?? 0,
  average_word_points: ({ id }) => statsOf(id).averageMoveScore,
};

/** This week among those who are named; nothing where the question is none. Ranks begin with 0. */
export function friendsBoard(board = '', ids = '') {
  // "global_leaderboard_this_week_total_points" leaves "total_points" after the prefix, which
  // picks the scorer.
  const score = board.startsWith(kFriendsBoard) ? scorers[board.slice(kFriendsBoard.length)] : undefined;
  // An empty text splits into one empty piece, which would otherwise count as a name.
  const named = ids.split(',').filter(Boolean);
  if (!score || named.length === 0 || named.length > kMostIds) return undefined;
  // Unknown ids and players who do not take part drop out before ranks are given, so the ranks
  // have no gaps.
  return named
    .flatMap(id => playerById(id) ?? [])
    .filter(takesPart)
    .map(player => ({ member: String(player.id), score: score(player) }))
    .sort((one, other) => other.score - one.score)
    .map((row, rank) => ({ ...row, rank }));
}
