/*
 * Holds one player's figures and a map of rivalry records by opponent. `update` takes over the
 * figures and notes the time, and the getters derive totals, percentages and graph values from
 * them. Rivalries go their own way: known records change in place, while the map is replaced only
 * when opponents are added or dropped. Code that watches the map therefore hears of opponents
 * coming and going, and code that watches a record hears of its numbers.
 */
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import {
  identifier,
  lazyObservable,
  mapAsArrayWithFilter,
  Model,
  object,
  plainOf,
  plainRecord,
  raw,
  serialisable,
  takeFields,
} from '@/core/model';
import { TimeUtils } from '@/core/time/TimeUtils';
import { RivalryStatsModel, type IUserRivalryResponse } from './RivalryStatsModel';

export interface WinLossCount {
  readonly winCount: number;
  readonly lossCount: number;
  readonly tieCount: number;
}

export interface PlayedWord {
  readonly word: string;
  readonly score: number;
}

/** How many bonus squares of each kind a player has caught. */
export interface BonusTiles {
  readonly dl: number;
  readonly tl: number;
  readonly dw: number;
  readonly tw: number;
}

/** Points by period. */
type Graph = Readonly<Record<string, number>>;

/** Nothing of blocked players stays on the device. */
const isKept = ({ userId }: RivalryStatsModel): boolean =>
  !DependencyContainer.find(DomainStoreTypes.User)?.getUser(userId)?.isBlockedUser;

/**
 * A missing graph gives an empty list, and values that are no numbers are dropped, as the declared
 * type checks nothing at run time.
 */
const valuesOf = (graph: Graph | undefined): readonly number[] =>
  Object.values(graph ?? {}).filter(value => typeof value === 'number');

const playedWord = () => plainRecord({ word: '', score: 0 });

/** What the server tells of all games. */
const figures = [
  'winLossCount',
  'averageMoveScore',
  'moveScoreGraph',
  'moveScoreGraphLastMonth',
  'totalMoves',
  'totalScore',
  'highestMoveScore',
  'thirtyPlusPointMoves',
  'fiftyPlusPointMoves',
  'hundredPlusPointMoves',
  'highestScoringWord',
  'longestWord',
  'bonusTiles',
] as const;

/** A player's figures; the signed-in player's also against each opponent. */
export class StatsModel extends Model {
  /**
   * Not among `figures`, so `update` never sets it: whoever makes the model must.
   */
  @serialisable(identifier()) @lazyObservable accessor userId = 0;
  /** By the opponents' user ids. */
  @serialisable(mapAsArrayWithFilter(object(RivalryStatsModel), 'userId', isKept))
  @lazyObservable
  accessor rivalryStats: ReadonlyMap<number, RivalryStatsModel> = new Map();
  /** Counts finished games. */
  @serialisable(plainRecord({ winCount: 0, lossCount: 0, tieCount: 0 }))
  @lazyObservable
  accessor winLossCount: WinLossCount | undefined;
  @serialisable(plainOf('number')) @lazyObservable accessor averageMoveScore: number | undefined;
  /** By month. */
  @serialisable(raw()) @lazyObservable accessor moveScoreGraph: Graph | undefined;
  /** By week. */
  @serialisable(raw()) @lazyObservable accessor moveScoreGraphLastMonth: Graph | undefined;
  @serialisable(plainOf('number')) @lazyObservable accessor totalMoves: number | undefined;
  /** When the server has told of them: milliseconds on its clock. */
  @serialisable(plainOf('number')) @lazyObservable accessor updatedAt = 0;
  @serialisable(plainOf('number')) @lazyObservable accessor totalScore: number | undefined;
  @serialisable(plainOf('number')) @lazyObservable accessor highestMoveScore: number | undefined;
  @serialisable(plainOf('number')) @lazyObservable accessor thirtyPlusPointMoves: number | undefined;
  @serialisable(plainOf('number')) @lazyObservable accessor fiftyPlusPointMoves: number | undefined;
  @serialisable(plainOf('number')) @lazyObservable accessor hundredPlusPointMoves: number | undefined;
  @serialisable(playedWord()) @lazyObservable accessor highestScoringWord: PlayedWord | undefined;
  @serialisable(playedWord()) @lazyObservable accessor longestWord: PlayedWord | undefined;
  @serialisable(plainRecord({ dl: 0, tl: 0, dw: 0, tw: 0 })) @lazyObservable accessor bonusTiles:
    | BonusTiles
    | undefined;

  get moveScoreGraphValues(): readonly number[] {
    return valuesOf(this.moveScoreGraph);
  }

  /**
   * The last value of the monthly graph in key order, or 0 without one.
   */
  get moveScoreGraphLastMonthValue(): number {
    return this.moveScoreGraphValues.at(-1) ?? 0;
  }

  get moveScoreGraphLastMonthValues(): readonly number[] {
    return valuesOf(this.moveScoreGraphLastMonth);
  }

  get moveScoreGraphLastWeekValue(): number | undefined {
    return this.moveScoreGraphLastMonthValues.at(-1);
  }

  /** The average as a text, without decimals. */
  get averageMoveScoreFixed(): string {
    // `||` rather than `??`: an average of 0 also falls back to the latest monthly value. An
    // average of 23.5 gives "24".
    return String(Math.round(this.averageMoveScore || this.moveScoreGraphLastMonthValue));
  }

  /** Among the games that had a winner. */
  get percentageGamesWon(): number {
    const { winCount = 0, lossCount = 0 } = this.winLossCount ?? {};
    const decided = winCount + lossCount;
    // Rounds up: 1 win and 2 losses give 33.3 and so 34, however many ties there are. The check
    // avoids dividing by zero when no game was decided.
    return decided > 0 ? Math.ceil((winCount * 100) / decided) : 0;
  }

  get totalGamesPlayed(): number {
    const { winCount = 0, lossCount = 0, tieCount = 0 } = this.winLossCount ?? {};
    return winCount + lossCount + tieCount;
  }

  /** Whether the server has told any of them. */
  get isKnown(): boolean {
    // Compares with undefined, so that a figure of 0 counts as told.
    return figures.some(name => this[name] !== undefined);
  }

  update(record: object): void {
    takeFields(this, record, figures);
    // Set even when the record held none of the figures: it tells when an answer came, not that
    // something changed.
    this.updatedAt = TimeUtils.serverTime;
  }

  /** Updates the records that are there, so that their observers go on. */
  updateRivalryStats(records: readonly IUserRivalryResponse[] | null | undefined): void {
    // A copy of the map, but with the same record objects in it.
    const rivalries = new Map(this.rivalryStats);
    for (const record of records ?? []) {
      // The id may come as text, while the map's keys are numbers: "12" would not find 12.
      const opponentId = Number(record.userId);
      const known = rivalries.get(opponentId);
      if (known) known.update(record);
      else rivalries.set(opponentId, new RivalryStatsModel(record));
    }
    // Nothing is removed above, so a larger size means a new opponent. Otherwise the old map
    // stays, its records already updated.
    if (rivalries.size > this.rivalryStats.size) this.rivalryStats = rivalries;
  }

  getOrCreateRivalryStat(opponentId: number, record: IUserRivalryResponse): RivalryStatsModel {
    // `userId` comes after the spread, so that `opponentId` wins over the record's own id. The
    // record is then sure to lie under the key read below.
    this.updateRivalryStats([{ ...record, userId: opponentId }]);
    return this.rivalryStats.get(opponentId)!;
  }

  /** Forgets the record against everybody else. */
  pruneRivalries(opponentIds: ReadonlySet<number>): void {
    // Of opponents 1, 2 and 3, the ids 1 and 3 keep two entries, so the map is replaced. Ids
    // without a record add nothing.
    const kept = [...this.rivalryStats].filter(([id]) => opponentIds.has(id));
    if (kept.length < this.rivalryStats.size) this.rivalryStats = new Map(kept);
  }
}
