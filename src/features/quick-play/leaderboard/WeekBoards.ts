/*
 * Reads three things from the leaderboard service, each into its own observable place: this week's
 * board, the last one, and the info on the running week. The public readers choose the question
 * and the model, and `read` does the rest: it waits for store and user, asks, and sorts out late
 * answers. Questions are numbered from one counter, and each place remembers the number it last
 * accepted. Clearing a place takes a number as well.
 */
import { observableRef, runInAction } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import {
  errorCodeOf,
  kNoLeaderboard,
  type LeaderboardAnswer,
  LeaderboardInfoModel,
  LeaderboardModel,
} from '@/features/leaderboards';

interface Asker {
  readonly name: string;
  readonly leaderboardName: string;
  readonly loggedInUserPlid: number | undefined;
  readonly whenInitialized: Promise<void>;
}

/**
 * Also the names of the fields above the counter, since `clear` and `read` write through
 * `this[place]`.
 */
type Place = 'current' | 'previous' | 'info';

/** What the server says of this week and the last. No answer takes the place of one that was asked for later. */
export class WeekBoards {
  @observableRef accessor current: LeaderboardModel | null = null;
  @observableRef accessor previous: LeaderboardModel | null = null;
  /** Of the running week, for players who are not on the board. */
  @observableRef accessor info: LeaderboardInfoModel | null = null;

  private asked = 0;
  private taken: Partial<Record<Place, number>> = {};

  constructor(
    private readonly store: Asker,
    private readonly leaderboardsService = inject(ServiceTypes.Leaderboards),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {}

  /** Fails where the server has not answered, or has refused. So do the others. */
  readCurrent(force: boolean): Promise<void> {
    const interval = this.configStore.getNumber('LeaderboardsCurrentDataFreshnessIntervalInSec');
    const window = { after: 30, rank: 0, freshnessIntervalSec: force ? 0 : interval };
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

  /**
   * Takes a fresh number for each place, so earlier questions lose. With question 3 on its way,
   * clearing sets the place to 4, and the answer to 3 is then dropped.
   */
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
    // With the numbers starting again they can't hold off old answers; the `isSamePlayer` check in
    // `read` has to do that.
    this.asked = 0;
    this.taken = {};
  }

  private async read<Board extends LeaderboardInfoModel>(
    place: Place,
    Board: new () => Board,
    ask: (name: string, plid: number) => Promise<LeaderboardAnswer | undefined>,
  ): Promise<void> {
    // Taken before the waits, and asked again after them and after the answer.
    const isSamePlayer = this.localStorageService.samePlayer();
    await this.store.whenInitialized;
    await this.userStore.whenLoggedInUser;
    const { leaderboardName: name, loggedInUserPlid: plid } = this.store;
    if (!isSamePlayer() || !name || !plid) return;
    // Numbered after the waits, right before asking, so the numbers follow the order in which
    // questions go out, not that of the calls.
    const asked = ++this.asked;
    const answer = await ask(name, plid);
    // If 1 and 2 are on their way and 2 is answered first, `taken` is 2 and the answer to 1 is
    // dropped.
    if (!answer || !isSamePlayer() || asked < (this.taken[place] ?? 0)) return;
    // Noted before the code is looked at, so an answer with an error also holds off older ones.
    this.taken[place] = asked;
    const code = answer.status_code === 0 ? undefined : errorCodeOf(answer, name, plid);
    if (code !== undefined && code !== kNoLeaderboard) throw new Error(`returned error code: ${code}`);
    runInAction(() => {
      // Having no board is a valid answer: it empties the place, where other codes throw and leave
      // it as it was.
      if (code === kNoLeaderboard) this[place] = null;
      else {
        // A board already there is updated, so whoever holds it keeps the same object. The cast
        // relies on the readers passing the model that belongs to the place.
        const board = (this[place] as unknown as Board | null) ?? new Board();
        board.update(answer, name);
        (this as unknown as Record<Place, Board>)[place] = board;
      }
    });
  }
}
