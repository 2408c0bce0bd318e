/*
 * Works out what two players can be compared by, either from the moves of one game or from the
 * stats of all their games. Both ways end in the same `Comparison`, so that one set of views can
 * draw them. Nothing is stored here: the functions read the models they are given, and a figure
 * that is not known becomes undefined, not 0.
 */
import type { GameModel, GameStore } from '@/features/games';
import type { BonusTiles, StatsModel, WinLossCount } from '@/features/players';
import { TimeFrame } from '../TimeFrame';
import { kMostMonths } from './figures';

/** What can be compared of a player; whatever is unknown is left out. */
export interface Figures {
  readonly totalScore?: number | undefined;
  readonly averageMove?: number | undefined;
  readonly bestMove?: number | undefined;
  /** The oldest first. */
  readonly graph: readonly number[];
  readonly bonusTiles?: BonusTiles | undefined;
}

export interface Comparison {
  readonly own: Figures;
  readonly theirs: Figures;
}

/**
 * An empty list gives undefined. `toSorted` returns a new list and leaves the given one in its
 * order.
 */
const latest = (games: readonly GameModel[]): GameModel | undefined =>
  games.toSorted((a, b) => b.lastGameActionTime - a.lastGameActionTime)[0];

/** The game that a time frame is about: the one that was played in last. */
export function gameOf(timeFrame: TimeFrame, gameStore: GameStore, opponentId: number): GameModel | undefined {
  if (timeFrame === TimeFrame.AllTime) return undefined;
  const games = timeFrame === TimeFrame.Current ? gameStore.runningGames : gameStore.finishedGames;
  return latest(games.filter(game => game.opponent?.id === opponentId && !game.isHiddenByUser));
}

/**
 * Rounded to a whole number: 50 points in 3 moves give 17. Without moves it is undefined, where 0
 * / 0 would give NaN.
 */
const average = (sum: number, count: number) => (count > 0 ? Math.round(sum / count) : undefined);

function figuresInGame(game: GameModel, player: GameModel['opponent']): Figures {
  const [totalScore, moveCount] = game.tallyOf(player);
  // Empty places and the other player's moves fall out; a move of their own without points counts
  // as 0.
  const points = game.moves.flatMap(move => (move && move.user_id === player?.id ? (move.points ?? 0) : []));
  return {
    totalScore,
    averageMove: average(totalScore, moveCount),
    // The device has only the last move of old games.
    bestMove: points.length > 0 && !game.isAbridged ? Math.max(...points) : undefined,
    graph: game.isAbridged ? [] : points.slice(-kMostMonths),
  };
}

export const compareInGame = (game: GameModel): Comparison => ({
  own: figuresInGame(game, game.localPlayer),
  theirs: figuresInGame(game, game.opponent),
});

/**
 * An average of 0 counts as unknown. Without stats just an empty graph is left.
 */
const figuresOf = (stats: StatsModel | undefined): Figures => ({
  totalScore: stats?.totalScore,
  averageMove: stats?.averageMoveScore ? Number(stats.averageMoveScoreFixed) : undefined,
  bestMove: stats?.highestMoveScore,
  graph: stats?.moveScoreGraphValues.slice(-kMostMonths) ?? [],
  bonusTiles: stats?.bonusTiles,
});

export const compareOverall = (own: StatsModel | undefined, theirs: StatsModel | undefined): Comparison => ({
  own: figuresOf(own),
  theirs: figuresOf(theirs),
});

export interface Shares {
  readonly own: BonusTiles;
  readonly theirs: BonusTiles;
}

/** Each one's share of the bonus squares that both have caught. */
export function sharesOf(own: BonusTiles, theirs: BonusTiles): Shares {
  const share = (one: BonusTiles, other: BonusTiles): BonusTiles => {
    // The check keeps 0 / 0 from giving NaN. A kind that neither has caught is 0 for both, which
    // `TileProgressBar` draws as even halves.
    const of = (kind: keyof BonusTiles) => (one[kind] > 0 ? one[kind] / (one[kind] + other[kind]) : 0);
    return { dl: of('dl'), tl: of('tl'), dw: of('dw'), tw: of('tw') };
  };
  return { own: share(own, theirs), theirs: share(theirs, own) };
}

/**
 * Ties count as well: 0 won, 0 lost and 1 tied is true.
 */
export const hasGames = ({ winCount, lossCount, tieCount }: WinLossCount): boolean =>
  winCount + lossCount + tieCount > 0;
