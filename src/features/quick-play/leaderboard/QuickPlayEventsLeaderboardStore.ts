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
import { onReturn } from '@/core/events/onReturn';
import { raw, serialisable } from '@/core/model';
import { kHourInMillis } from '@/core/time/TimeConstants';
import {
  BoardPlayers,
  type ClaimedWeek,
  type LeaderboardReward,
  LeaderboardType,
  type LeaderboardUserModel,
  LeaderboardWeeks,
  nearbyRows,
  rewardsByRank,
  WeekNotices,
} from '@/features/leaderboards';
import { UserGroup } from '@/features/players';
import { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import { kRescheduleLocalNotificationsEvent } from '@/shell/notifications/local/LocalNotificationStore';
import { QuickPlayEventLocalNotificationType } from '@/shell/notifications/local/notificationTypes';
import { QuickPlayEventsLeaderboardStatus } from './QuickPlayEventsLeaderboardStatus';

const { EndOfWeek, NewWeek, Running } = QuickPlayEventsLeaderboardStatus;

/** In milliseconds. */
const kProfilesDelay = 500;
/** How many hours before the end of the week players hear of it. */
export const kEndingSoonLocalNotificationTimeOffset = 24;

/** The stars that players collect in a week: who is where, and what the first places bring. */
export class QuickPlayEventsLeaderboardStore extends InjectableBase {
  /** Rows up to here are always there, also before anybody has come for them. */
  readonly minimumCellsToDisplay = 10;

  @serialisable(raw()) @observableRef accessor lastSeenRankForCurrentUser:
    | { readonly leaderboardId: string; readonly rank: number }
    | undefined;
  /** The board whose reward has been asked for. Its answer may have got lost. */
  @serialisable() @observable accessor claimedLeaderboardId = '';
  @serialisable(raw()) @observableRef accessor claimedWeek: ClaimedWeek | undefined;

  private readonly weeks = new LeaderboardWeeks({
    name: DomainStoreTypes.QuickPlayEventsLeaderboard,
    whenInitialized: this.whenInitialized,
    leaderboardName: () => this.leaderboardName,
    ownerId: () => this.loggedInUserPlid,
    rows: 30,
    isWeekWanted: () => this.isWeekFollowed,
    areResultsWanted: () => this.isOptedIn,
  });
  private readonly players = new BoardPlayers(UserGroup.QuickPlayEventsLeaderboards);
  private readonly notices = new WeekNotices(LocalNotificationFeature.QuickPlay, [
    {
      type: QuickPlayEventLocalNotificationType.EndingSoon,
      before: kEndingSoonLocalNotificationTimeOffset * kHourInMillis,
    },
    { type: QuickPlayEventLocalNotificationType.EndOfWeek, before: 0 },
  ]);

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
    this.weeks.forgetPlayer();
  }

  private readonly configureReactions = (): void => {
    const { eventEmitterService, notices } = this;
    onReturn(this.handleLaunchEvent);
    eventEmitterService.addListener(HybridAppEvents.QuickPlayEventsPlayed, () => this.weeks.noteDeed());
    eventEmitterService.addListener(kRescheduleLocalNotificationsEvent, () => notices.schedule(this.noticedEnd));
    this.follow('QPELeaderboardsPlidsUpdated', () => this.qpeLeaderboardsPlids, this.players.fetch, {
      equals: compareStructural,
      delay: kProfilesDelay,
    });
    this.weeks.follow();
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
    return this.weeks.boards.current;
  }
  get previousLeaderboard() {
    return this.weeks.boards.previous;
  }
  get leaderboardInfo() {
    return this.weeks.boards.info;
  }

  get currentUserLeaderboardModel(): LeaderboardUserModel | undefined {
    return this.weeks.own;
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
    return this.weeks.timeLeft;
  }

  get currentLeaderboardStatus(): QuickPlayEventsLeaderboardStatus {
    if (!this.currentUserLeaderboardModel) return NewWeek;
    return this.currentLeaderboard?.isExpired ? EndOfWeek : Running;
  }

  /** Nothing is known of this week yet. */
  get isLoading(): boolean {
    return this.weeks.isLoading;
  }

  get tier(): string | undefined {
    return this.currentLeaderboard?.tier || undefined;
  }

  /** A game was played that the board may not know of. */
  get hasNewEligiblePlay(): boolean {
    return this.weeks.hasNewDeed;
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

  readonly fetchCurrentLeaderboard = this.weeks.fetchCurrent;
  readonly fetchPreviousLeaderboard = this.weeks.fetchPrevious;

  /** For players who come after the event: this week may have ended with it. */
  async findResults(): Promise<void> {
    if (this.isOptedIn) await Promise.all([this.fetchCurrentLeaderboard(true), this.fetchPreviousLeaderboard(true)]);
  }

  /** Nothing as long as it is unknown, null for players who take no part. */
  private get noticedEnd(): number | null | undefined {
    if (this.userStore.loggedInUser && !this.isOptedIn) return null;
    const end = this.currentUserLeaderboardModel && this.currentLeaderboard?.endTimeInMillis;
    return end ?? (this.isLoading ? undefined : 0);
  }

  private get isGameOver(): boolean {
    const board = DependencyContainer.find(ScreenStoreTypes.Gameboard);
    const isQuickPlay = board?.isAttachedToLightningDuel || board?.isAttachedToWordRivals;
    return this.isEnabledAndOptedIn && !!isQuickPlay && board.gameUIState?.gameState === GameUIState.EOG;
  }

  private readonly handleLaunchEvent = (): void => {
    if (this.isEnabledAndOptedIn)
      void this.fetchCurrentLeaderboard(this.hasNewEligiblePlay && !this.currentLeaderboard);
  };
}

declare module '@/core/container/Token' {
  interface Bound {
    QuickPlayEventsLeaderboardStore: QuickPlayEventsLeaderboardStore;
  }
}
