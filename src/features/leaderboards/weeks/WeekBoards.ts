import { observableRef, runInAction } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { errorCodeOf, kNoLeaderboard, type LeaderboardAnswer } from '../models/leaderboardAnswers';
import { LeaderboardInfoModel } from '../models/LeaderboardInfoModel';
import { LeaderboardModel } from '../models/LeaderboardModel';

export interface BoardQuestion {
  /** Settles when the questions below can be answered. */
  readonly whenInitialized: Promise<void>;
  /** Empty as long as there is no such board. */
  readonly leaderboardName: () => string;
  /** The owner of the board: a player's account id, or a club's id. */
  readonly ownerId: () => number | undefined;
  /** How many rows are asked for after the first one. */
  readonly rows: number;
}

type Place = 'current' | 'previous' | 'info';

/** What the server says of this week and the last. No answer takes the place of one that was asked for later. */
export class WeekBoards {
  @observableRef accessor current: LeaderboardModel | null = null;
  @observableRef accessor previous: LeaderboardModel | null = null;
  /** About the running week, for players who are not on the board. */
  @observableRef accessor info: LeaderboardInfoModel | null = null;

  private asked = 0;
  private taken: Partial<Record<Place, number>> = {};

  constructor(
    private readonly question: BoardQuestion,
    private readonly leaderboardsService = inject(ServiceTypes.Leaderboards),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {}

  /** Fails where the server has not answered, or has refused. So do the others. */
  readCurrent(force: boolean): Promise<void> {
    const interval = this.configStore.getNumber('LeaderboardsCurrentDataFreshnessIntervalInSec');
    const window = { after: this.question.rows, rank: 0, freshnessIntervalSec: force ? 0 : interval };
    return this.read('current', LeaderboardModel, (leaderboardName, userPlid) =>
      this.leaderboardsService.fetch({ leaderboardName, userPlid, ...window }),
    );
  }

  readPrevious(force: boolean): Promise<void> {
    const interval = this.configStore.getNumber('LeaderboardsPreviousDataFreshnessIntervalInSec');
    const window = { after: 2, before: 2, period_offset: 1, freshnessIntervalSec: force ? 0 : interval };
    return this.read('previous', LeaderboardModel, (leaderboardName, userPlid) =>
      this.leaderboardsService.fetch({ leaderboardName, userPlid, ...window }),
    );
  }

  readInfo(force: boolean): Promise<void> {
    const interval = this.configStore.getNumber('LeaderboardsCurrentDataFreshnessIntervalInSec');
    return this.read('info', LeaderboardInfoModel, leaderboardName =>
      this.leaderboardsService.fetchInfo({ leaderboardName, freshnessIntervalSec: force ? 0 : interval }),
    );
  }

  /** Puts back what the device has kept of this week. */
  restore(current: LeaderboardModel | null): void {
    runInAction(() => (this.current ??= current));
  }

  clear(...places: readonly Place[]): void {
    runInAction(() => {
      for (const place of places) {
        // Before the first question no answer can come.
        if (this.asked > 0) this.taken[place] = ++this.asked;
        this[place] = null;
      }
    });
  }

  /** What is still on its way is dropped, since it was asked for the player before. */
  forgetPlayer(): void {
    this.clear('current', 'previous', 'info');
    this.asked = 0;
    this.taken = {};
  }

  private async read<Board extends LeaderboardInfoModel>(
    place: Place,
    Board: new () => Board,
    ask: (name: string, ownerId: number) => Promise<LeaderboardAnswer | undefined>,
  ): Promise<void> {
    const isSamePlayer = samePlayer();
    await this.question.whenInitialized;
    await this.userStore.whenLoggedInUser;
    const [name, ownerId] = [this.question.leaderboardName(), this.question.ownerId()];
    if (!isSamePlayer() || !name || !ownerId) return;
    const asked = ++this.asked;
    const answer = await ask(name, ownerId);
    if (!answer || asked < (this.taken[place] ?? 0)) return;
    this.taken[place] = asked;
    const code = errorCodeOf(answer, name, ownerId);
    if (code !== undefined && code !== kNoLeaderboard) throw new Error(`returned error code: ${code}`);
    runInAction(() => {
      if (code === kNoLeaderboard) this[place] = null;
      else {
        const told = new Board();
        told.update(answer, name);
        // Screens that show a week go on showing it when the next one begins.
        const known = this[place];
        if (known && known.id === told.id) known.update(answer, name);
        else (this as unknown as Record<Place, Board>)[place] = told;
      }
    });
  }
}
