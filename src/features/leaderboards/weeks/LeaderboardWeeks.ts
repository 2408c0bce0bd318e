import { observable, runInAction } from 'mobx';
import { follow, inject, ServiceTypes } from '@/core/container';
import { insist } from '@/core/life-cycle/insist';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import type { LeaderboardUserModel } from '../models/LeaderboardUserModel';
import { type BoardQuestion, WeekBoards } from './WeekBoards';

/** The questions are read again and again: all of them are observable. */
interface WeekRules extends BoardQuestion {
  /** The name of the store, for the log. */
  readonly name: string;
  /** Whether this week is followed. */
  readonly isWeekWanted: () => boolean;
  /** Whether the last week's results matter. A week may end together with what it was about. */
  readonly areResultsWanted: () => boolean;
}

/** A weekly board from one week to the next, in step with the server. Its owner calls `follow` once. */
export class LeaderboardWeeks {
  readonly boards: WeekBoards;
  @observable private accessor deeds = 0;
  @observable private accessor countedDeeds = 0;

  constructor(
    private readonly rules: WeekRules,
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    this.boards = new WeekBoards(rules);
  }

  forgetPlayer(): void {
    this.boards.forgetPlayer();
    runInAction(() => (this.deeds = this.countedDeeds = 0));
  }

  follow(): void {
    this.react('isWeekWanted', this.rules.isWeekWanted, isWanted => {
      if (!isWanted) this.boards.clear('current');
    });
    this.react(
      'missingWeek',
      () => this.missingWeek,
      missing => missing && void this.findWeek(),
    );
    this.react(
      'weekOfOwner',
      () => this.weekOfOwner,
      week => week && void this.findLastWeek(week),
    );
  }

  private react<T>(name: string, read: () => T, act: (value: T) => unknown): void {
    follow(`${this.rules.name}.${name}`, read, value => void act(value));
  }

  /** The owner's row of this week. */
  get own(): LeaderboardUserModel | undefined {
    return this.boards.current?.findUser(this.rules.ownerId());
  }

  /** In milliseconds, down to the end of the week. */
  get timeLeft(): number {
    return (this.boards.current ?? this.boards.info)?.timeLeft ?? 0;
  }

  /** Nothing is known of this week yet. */
  get isLoading(): boolean {
    return this.rules.isWeekWanted() && !this.boards.current && !this.boards.info;
  }

  /** Something has brought points that the board may not know of. */
  get hasNewDeed(): boolean {
    return this.deeds > this.countedDeeds;
  }

  noteDeed(): void {
    runInAction(() => (this.deeds += 1));
    if (this.rules.isWeekWanted() && !this.boards.current) void this.fetchCurrent(true);
  }

  // What the server knows. These never fail.

  readonly fetchCurrent = (force = false): Promise<void> =>
    this.readCurrent(force).catch(this.warnOf('fetchCurrentLeaderboard'));
  readonly fetchPrevious = (force = false): Promise<void> =>
    this.boards.readPrevious(force).catch(this.warnOf('fetchPreviousLeaderboard'));
  readonly fetchInfo = (force = false): Promise<void> =>
    this.boards.readInfo(force).catch(this.warnOf('fetchLeaderboardInfo'));

  private warnOf(what: string) {
    return (error: unknown) => this.loggingService.warn(`${this.rules.name} ${what}`, error);
  }

  private async readCurrent(force: boolean): Promise<void> {
    const { deeds } = this;
    await this.boards.readCurrent(force);
    // A skipped request has brought nothing; one that was forced knows all that happened before it.
    if (force) runInAction(() => (this.countedDeeds = Math.max(deeds, this.countedDeeds)));
  }

  /** The owner whose week is unknown, or over. */
  private get missingWeek(): number | undefined {
    return this.rules.isWeekWanted() && this.timeLeft <= 0 ? this.rules.ownerId() : undefined;
  }

  /** The server may need a while to count what the week has brought. */
  private findWeek(): Promise<void> {
    const isSamePlayer = samePlayer();
    const isWanted = () => isSamePlayer() && this.missingWeek !== undefined;
    const find = async () => {
      await this.readCurrent(true);
      if (!this.boards.current) await this.boards.readInfo(true);
      // A week without an end cannot be waited for.
      const { current, info } = this.boards;
      if (isWanted() && (current ?? info)?.id) throw new Error('The new week has not begun');
    };
    return insist(find, { isWanted, onFailure: this.warnOf('findWeek') });
  }

  /** Another one for each owner and each week. */
  private get weekOfOwner(): string | undefined {
    const week = this.rules.areResultsWanted() ? (this.boards.current ?? this.boards.info)?.id : undefined;
    return week && `${week} ${this.rules.ownerId()}`;
  }

  private findLastWeek(week: string): Promise<void> {
    const isWanted = () => this.weekOfOwner === week;
    const onFailure = this.warnOf('findLastWeek');
    return insist(() => this.boards.readPrevious(true), { isWanted, onFailure });
  }
}
