import { compareStructural, computed, observable, observableRef, runInAction } from 'mobx';
import { GameUIState } from '@/core/bridge/GameUIState';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { insist } from '@/core/life-cycle/insist';
import { raw, serialisable } from '@/core/model';
import {
  type LeaderboardReward,
  LeaderboardType,
  type LeaderboardUserModel,
  nearbyRows,
} from '@/features/leaderboards';
import { UserGroup } from '@/features/players';
import { kRescheduleLocalNotificationsEvent } from '@/shell/notifications/local/LocalNotificationStore';
import { QuickPlayEventsLeaderboardStatus } from './QuickPlayEventsLeaderboardStatus';
import { rewardsByRank } from './rewardsByRank';
import { WeekBoards } from './WeekBoards';
import { WeekNotices } from './WeekNotices';

const { EndOfWeek, NewWeek, Running } = QuickPlayEventsLeaderboardStatus;

/** In milliseconds. */
const kProfilesDelay = 500;

/** The stars that players collect in a week: who is where, and what the first places bring. */
export class QuickPlayEventsLeaderboardStore extends InjectableBase {
  /** Rows up to here are always there, also before anybody has come for them. */
  readonly minimumCellsToDisplay = 10;

  @serialisable(raw()) @observableRef accessor lastSeenRankForCurrentUser:
    | { readonly leaderboardId: string; readonly rank: number }
    | undefined;
  /** The board whose reward has been asked for. Its answer may have got lost. */
  @serialisable() @observable accessor claimedLeaderboardId = '';
  @observable private accessor plays = 0;
  @observable private accessor countedPlays = 0;

  private readonly boards = new WeekBoards(this);
  private readonly notices = new WeekNotices();

  constructor(
    private readonly quickPlayEventsStore = inject(DomainStoreTypes.QuickPlayEvents),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    super(DomainStoreTypes.QuickPlayEventsLeaderboard);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    void this.whenInitialized.then(this.configureReactions);
  }

  override forgetPlayer(): void {
    this.boards.forgetPlayer();
    runInAction(() => (this.plays = this.countedPlays = 0));
  }

  private readonly configureReactions = (): void => {
    const { eventEmitterService, notices } = this;
    eventEmitterService.addListener(AppLifeCycleEvent.WarmLaunch, this.handleLaunchEvent);
    eventEmitterService.addListener(HybridAppEvents.QuickPlayEventsPlayed, this.handleNewEligiblePlay);
    eventEmitterService.addListener(kRescheduleLocalNotificationsEvent, () => notices.schedule(this.noticedEnd));
    this.follow('QPELeaderboardsPlidsUpdated', () => this.qpeLeaderboardsPlids, this.fetchPlayers, {
      equals: compareStructural,
      delay: kProfilesDelay,
    });
    this.follow(
      'QPELeaderboardsNewPlayListener',
      () => this.isWeekFollowed,
      isFollowed => {
        if (!isFollowed) this.boards.clear('current');
      },
    );
    this.follow(
      'QPELeaderboardsInfoUpdate',
      () => this.missingWeek,
      missing => missing && void this.findWeek(),
    );
    this.follow(
      'QPELeaderboardsCurrentLeaderboardUpdated',
      () => this.weekOfPlayer,
      week => {
        if (week) void this.findLastWeek(week);
      },
    );
    this.follow('weekNotices', () => this.noticedEnd, notices.schedule);
    this.follow(
      'endOfGame',
      () => this.isGameOver,
      isOver => isOver && void this.fetchCurrentLeaderboard(true),
    );
  };

  // Whether there is one

  @computed get isEnabledAndOptedIn(): boolean {
    return this.isOptedIn && this.quickPlayEventsStore.isEnabled;
  }

  /** What a week has brought does not need an event that still runs. */
  @computed get isOptedIn(): boolean {
    return this.initialized && (this.userStore.loggedInUser?.leaderboard_show_user ?? false);
  }

  /** An event may end together with its week, whose stars are counted all the same. */
  private get isWeekFollowed(): boolean {
    return this.isEnabledAndOptedIn || (this.isOptedIn && this.currentLeaderboardStatus === EndOfWeek);
  }

  get leaderboardName(): string {
    return this.quickPlayEventsStore.optimization.getVariable('leaderboard_name');
  }

  get loggedInUserPlid(): number | undefined {
    return this.userStore.loggedInUser?.vantrel_account_id;
  }

  // This week and the last

  get currentLeaderboard() {
    return this.boards.current;
  }
  get previousLeaderboard() {
    return this.boards.previous;
  }
  get leaderboardInfo() {
    return this.boards.info;
  }

  get currentUserLeaderboardModel(): LeaderboardUserModel | undefined {
    return this.currentLeaderboard?.findUser(this.loggedInUserPlid);
  }
  get previousUserLeaderboardModel(): LeaderboardUserModel | undefined {
    return this.previousLeaderboard?.findUser(this.loggedInUserPlid);
  }

  /** Up to three rows with the player in the middle, as far as that goes. */
  get leaderboardNeighbors(): readonly LeaderboardUserModel[] {
    return nearbyRows(this.currentLeaderboard?.users ?? [], this.loggedInUserPlid);
  }

  /** In milliseconds. Observable, down to the end of the week. */
  get timeLeft(): number {
    return (this.currentLeaderboard ?? this.leaderboardInfo)?.timeLeft ?? 0;
  }

  get currentLeaderboardStatus(): QuickPlayEventsLeaderboardStatus {
    if (!this.currentUserLeaderboardModel) return NewWeek;
    return this.timeLeft > 0 ? Running : EndOfWeek;
  }

  /** Nothing is known of this week yet. */
  get isLoading(): boolean {
    return this.isEnabledAndOptedIn && !this.currentLeaderboard && !this.leaderboardInfo;
  }

  get tier(): string | undefined {
    return this.currentLeaderboard?.tier || undefined;
  }

  /** A game was played that the board may not know of. */
  get hasNewEligiblePlay(): boolean {
    return this.plays > this.countedPlays;
  }

  get qpeLeaderboardsPlids(): readonly number[] {
    if (!this.isOptedIn) return [];
    const users = [this.currentLeaderboard, this.previousLeaderboard].flatMap(board => board?.users ?? []);
    return [...new Set(users.map(({ plid }) => plid))];
  }

  // What it brings

  /** Packages, from the first place on. */
  @computed get rankRewards(): readonly string[] {
    return rewardsByRank(this.quickPlayEventsStore.optimization.getVariable('rank_rewards'));
  }

  get numberOfRewards(): number {
    return this.rankRewards.length;
  }

  updateLastSeenRankForCurrentUser(leaderboardId: string, rank: number): void {
    runInAction(() => (this.lastSeenRankForCurrentUser = { leaderboardId, rank }));
  }

  markClaimed(leaderboardId: string): void {
    runInAction(() => (this.claimedLeaderboardId = leaderboardId));
  }

  /** Fails with 412 where nothing is left to claim. */
  async claimRewards(): Promise<LeaderboardReward> {
    await this.userStore.whenLoggedInUser;
    try {
      const service = DependencyContainer.get(ServiceTypes.HubixLeaderboard);
      return await service.claimRewards({ type: LeaderboardType.QuickPlayEvent });
    } catch (error) {
      this.loggingService.info(`${this.name} claimRewards returned error`, error);
      throw error;
    }
  }

  // What the server knows. These never fail.

  fetchCurrentLeaderboard = (force = false): Promise<void> =>
    this.readCurrent(force).catch(this.warnOf('fetchCurrentLeaderboard'));
  fetchPreviousLeaderboard = (force = false): Promise<void> =>
    this.boards.readPrevious(force).catch(this.warnOf('fetchPreviousLeaderboard'));
  fetchLeaderboardInfo = (force = false): Promise<void> =>
    this.boards.readInfo(force).catch(this.warnOf('fetchLeaderboardInfo'));

  /** For players who come after the event: this week may have ended with it. */
  async findResults(): Promise<void> {
    if (this.isOptedIn) await Promise.all([this.fetchCurrentLeaderboard(true), this.fetchPreviousLeaderboard(true)]);
  }

  private readonly warnOf = (what: string) => (error: unknown) =>
    this.loggingService.warn(`${this.name} ${what}`, error);

  private async readCurrent(force: boolean): Promise<void> {
    const { plays } = this;
    await this.boards.readCurrent(force);
    // A skipped request has brought nothing; one that was forced knows all games before it.
    if (force) runInAction(() => (this.countedPlays = Math.max(plays, this.countedPlays)));
  }

  /** Whose week is unknown, or over. */
  private get missingWeek(): number | undefined {
    return this.isWeekFollowed && this.timeLeft <= 0 ? this.loggedInUserPlid : undefined;
  }

  /** The server may need a while to count the stars. */
  private readonly findWeek = (): Promise<void> => {
    const isSamePlayer = this.localStorageService.samePlayer();
    const isWanted = () => isSamePlayer() && this.missingWeek !== undefined;
    const find = async () => {
      await this.readCurrent(true);
      if (!this.currentLeaderboard) await this.boards.readInfo(true);
      if (isWanted()) throw new Error('The new week has not begun');
    };
    return insist(find, { isWanted, onFailure: this.warnOf('findWeek') });
  };

  /** Another one for each player and each week. */
  private get weekOfPlayer(): string | undefined {
    const week = this.isOptedIn ? (this.currentLeaderboard ?? this.leaderboardInfo)?.id : undefined;
    return week && `${week} ${this.loggedInUserPlid}`;
  }

  private findLastWeek(week: string): Promise<void> {
    const isWanted = () => this.weekOfPlayer === week;
    const onFailure = this.warnOf('findLastWeek');
    return insist(() => this.boards.readPrevious(true), { isWanted, onFailure });
  }

  private get noticedEnd(): number {
    const isOn = this.isEnabledAndOptedIn && this.currentUserLeaderboardModel !== undefined;
    return (isOn && this.currentLeaderboard?.endTimeInMillis) || 0;
  }

  private get isGameOver(): boolean {
    const board = DependencyContainer.find(ScreenStoreTypes.Gameboard);
    const isQuickPlay = board?.isAttachedToLightningDuel || board?.isAttachedToWordRivals;
    return this.isEnabledAndOptedIn && !!isQuickPlay && board.gameUIState?.gameState === GameUIState.EOG;
  }

  private readonly fetchPlayers = (plids: readonly number[]): void => {
    if (plids.length > 0)
      void this.userStore.fetchUsersAndProfilesByPlids(plids, UserGroup.QuickPlayEventsLeaderboards, true);
  };

  private readonly handleLaunchEvent = (): void => {
    if (this.isEnabledAndOptedIn)
      void this.fetchCurrentLeaderboard(this.hasNewEligiblePlay && !this.currentLeaderboard);
  };

  private readonly handleNewEligiblePlay = (): void => {
    runInAction(() => (this.plays += 1));
    if (this.isEnabledAndOptedIn && !this.currentLeaderboard) void this.fetchCurrentLeaderboard(true);
  };
}

declare module '@/core/container/Token' {
  interface Bound {
    QuickPlayEventsLeaderboardStore: QuickPlayEventsLeaderboardStore;
  }
}
