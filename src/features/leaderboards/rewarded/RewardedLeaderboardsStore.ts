import { compareStructural, computed, observable, observableRef, runInAction } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { onReturn } from '@/core/events/onReturn';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { insist } from '@/core/life-cycle/insist';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { object, raw, serialisable } from '@/core/model';
import type { RollPreview } from '@/features/economy';
import { MoveUtils, type StoredMove } from '@/features/games';
import { isFlagSet, UserGroup } from '@/features/players';
import { WhirraCommandiPubType } from '@/net/realtime/WhirraCommand';
import { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import { kRescheduleLocalNotificationsEvent } from '@/shell/notifications/local/LocalNotificationStore';
import { RewardedLeaderboardNotificationType } from '@/shell/notifications/local/notificationTypes';
import type { LeaderboardReward } from '../models/leaderboardAnswers';
import { LeaderboardModel } from '../models/LeaderboardModel';
import { LeaderboardType } from '../models/LeaderboardType';
import type { LeaderboardUserModel } from '../models/LeaderboardUserModel';
import type { ClaimedWeek } from '../results/WeekClaim';
import { BoardPlayers } from '../weeks/BoardPlayers';
import { LeaderboardWeeks } from '../weeks/LeaderboardWeeks';
import { rewardsByRank } from '../weeks/rewardsByRank';
import { WeekNotices } from '../weeks/WeekNotices';

interface GameMessage {
  readonly event?: string;
  readonly data?: { readonly move?: StoredMove };
}

/** In milliseconds. */
const kProfilesDelay = 500;
/** The server's groups are smaller. */
const kRows = 100;

/** The points that players make in a week: who is where, and what the first places bring. */
export class RewardedLeaderboardsStore extends InjectableBase {
  /** This week as the device last knew it. */
  @serialisable(object(LeaderboardModel), { serverCopy: true })
  @observableRef
  private accessor keptLeaderboard: LeaderboardModel | null = null;
  /** The board whose reward has been asked for. Its answer may have got lost. */
  @serialisable() @observable accessor claimedLeaderboardId = '';
  @serialisable(raw()) @observableRef accessor claimedWeek: ClaimedWeek | undefined;
  /** The server has taken the player off all boards. */
  @serialisable() @observable private accessor isOffBoards = false;
  /** On the device that makes a move it is told twice. */
  private lastMoveId = 0;

  private readonly weeks = new LeaderboardWeeks({
    name: DomainStoreTypes.RewardedLeaderboards,
    whenInitialized: this.whenInitialized,
    leaderboardName: () => this.leaderboardName,
    ownerId: () => this.loggedInUserPlid,
    rows: kRows,
    isWeekWanted: () => this.isEnabledAndOptedIn,
    areResultsWanted: () => this.isEnabledAndOptedIn,
  });
  private readonly players = new BoardPlayers(UserGroup.RewardedLeaderboards);
  private readonly notices = new WeekNotices(
    LocalNotificationFeature.RewardedLeaderboard,
    [{ type: RewardedLeaderboardNotificationType.EndOfWeek, before: 0 }],
    date => this.notBeforeMorning(date),
  );

  constructor(
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly hubixLeaderboardService = inject(ServiceTypes.HubixLeaderboard),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly whirraService = inject(ServiceTypes.Whirra),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {
    super(DomainStoreTypes.RewardedLeaderboards);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.weeks.boards.restore(this.keptLeaderboard);
    void this.whenInitialized.then(this.configureReactions);
  }

  override forgetPlayer(): void {
    this.weeks.forgetPlayer();
    this.lastMoveId = 0;
  }

  private readonly configureReactions = (): void => {
    const { eventEmitterService, notices } = this;
    onReturn(this.handleLaunchEvent);
    eventEmitterService.addListener(PyxoEvent.PostHubixMoves, this.handleMoveCreateEvent);
    eventEmitterService.addListener(kRescheduleLocalNotificationsEvent, () => notices.schedule(this.noticedEnd));
    this.whirraService.registeriPubListener({
      object: this,
      type: WhirraCommandiPubType.hubixGameMessage,
      onResponse: ({ data, event }: GameMessage) => event === 'moveAdd' && data && this.handleMoveCreateEvent(data),
      // The player may have moved on another device. An open board asks for the news itself.
      afterGap: () => this.weeks.noteDeed(),
    });
    this.weeks.follow();
    this.follow(
      'keep',
      () => this.currentLeaderboard,
      board => runInAction(() => (this.keptLeaderboard = board)),
    );
    this.follow('players', () => this.rewardedLeaderboardsPlids, this.players.fetch, {
      equals: compareStructural,
      delay: kProfilesDelay,
    });
    this.follow('weekNotices', () => this.noticedEnd, notices.schedule);
    this.follow('choice', () => this.isShownByServer, this.takeChoice);
  };

  // Whether there is one

  private get variables() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.RewardedLeaderboards);
  }

  /** The first edition has no place for it. */
  get isEnabled(): boolean {
    return this.initialized && !AppInfoService.isLorimo1() && this.variables.getVariable('master_switch');
  }

  @computed get isEnabledAndOptedIn(): boolean {
    return this.isEnabled && (this.userStore.loggedInUser?.leaderboard_show_user ?? false);
  }

  get leaderboardName(): string {
    return this.variables.getVariable('leaderboard_name');
  }

  get loggedInUserPlid(): number | undefined {
    return this.userStore.loggedInUser?.vantrel_account_id;
  }

  get minimumCellsToDisplay(): number {
    return this.variables.getVariable('waiting_for_player_count');
  }

  get shouldShowAMSTab(): boolean {
    return !this.isEnabled || this.variables.getVariable('aws_tab_surfacing');
  }
  get shouldShowFriendsTab(): boolean {
    return this.isEnabled && this.variables.getVariable('friends_total_points_tab');
  }

  // What it brings

  get isRewardsEnabled(): boolean {
    return this.variables.getVariable('rewards_enabled');
  }
  get shouldShowRewards(): boolean {
    return this.isEnabled && this.isRewardsEnabled;
  }

  /** Packages, from the first place on. */
  @computed get rankRewards(): readonly string[] {
    return this.shouldShowRewards ? rewardsByRank(this.variables.getVariable('rank_rewards')) : [];
  }

  /** What may be inside a place's box, as the experiment says it. */
  readonly getRollPreviewDataForMysteryBoxPackageId = (packageId = ''): readonly RollPreview[] | undefined =>
    DependencyContainer.get(DomainStoreTypes.MysteryBox).getRollPreviewDataForMysteryBoxPackageId(
      packageId,
      this.variables,
    );

  /** What the player lacks to the last place that brings something; 0 for players who have it, or are on no board. */
  @computed get pointsToReward(): number {
    const { currentUser, rankRewards } = this;
    const last = this.currentLeaderboard?.users[rankRewards.length - 1];
    return currentUser && last && currentUser.rank > rankRewards.length ? last.score - currentUser.score : 0;
  }

  markClaimed(leaderboardId: string): void {
    runInAction(() => (this.claimedLeaderboardId = leaderboardId));
  }

  /** Fails with 412 where nothing is left to claim. */
  async claimRewards(): Promise<LeaderboardReward> {
    await this.whenInitialized;
    await this.userStore.whenLoggedInUser;
    try {
      return await this.hubixLeaderboardService.claimRewards({ type: LeaderboardType.RewardedLeaderboard });
    } catch (error) {
      this.loggingService.info('RewardedLeaderboardsStore claimRewards returned error', error);
      throw error;
    }
  }

  // This week and the last

  get currentLeaderboard() {
    return this.weeks.boards.current;
  }
  get previousLeaderboard() {
    return this.weeks.boards.previous;
  }
  get currentUser(): LeaderboardUserModel | undefined {
    return this.weeks.own;
  }

  /** In milliseconds. Observable, down to the end of the week. */
  get timeLeft(): number {
    return this.weeks.timeLeft;
  }
  get isLoading(): boolean {
    return this.weeks.isLoading;
  }
  /** The player has made points that the board may not know of. */
  get hasNewEligibleMove(): boolean {
    return this.weeks.hasNewDeed;
  }

  readonly fetchCurrentLeaderboard = this.weeks.fetchCurrent;
  readonly fetchPreviousLeaderboard = this.weeks.fetchPrevious;
  readonly clearCurrentLeaderboard = (): void => this.weeks.boards.clear('current');
  readonly clearPreviousLeaderboard = (): void => this.weeks.boards.clear('previous');

  get rewardedLeaderboardsPlids(): readonly number[] {
    const users = [this.currentLeaderboard, this.previousLeaderboard].flatMap(board => board?.users ?? []);
    return this.isEnabledAndOptedIn ? [...new Set(users.map(({ plid }) => plid))] : [];
  }

  // What happens

  private readonly handleLaunchEvent = (): void => {
    if (this.isEnabledAndOptedIn) void this.fetchCurrentLeaderboard(this.hasNewEligibleMove);
  };

  /** The player's own moves in games between two, whichever device has made them. */
  isEligibleMoveResponse = (move: StoredMove | undefined): boolean => MoveUtils.isValidLocalPlayerPvpMove(move);

  readonly handleMoveCreateEvent = ({ move }: { readonly move?: StoredMove }): void => {
    if (!move || move.id <= this.lastMoveId || !this.isEligibleMoveResponse(move)) return;
    this.lastMoveId = move.id;
    this.weeks.noteDeed();
  };

  /** The settings change the player's choice at once; the boards follow once the server has it. */
  get isShownByServer(): boolean | undefined {
    const { loggedInUser, userData } = this.userStore;
    const choice = userData.leaderboard_show_user;
    return loggedInUser && choice !== undefined && choice !== null ? isFlagSet(choice as string) : undefined;
  }

  private readonly takeChoice = (isShown: boolean | undefined, wasShown: boolean | undefined): void => {
    if (isShown) {
      runInAction(() => (this.isOffBoards = false));
      if (wasShown === false && this.isEnabledAndOptedIn) void this.fetchCurrentLeaderboard(true);
    } else if (isShown === false && !this.isOffBoards) void this.leaveBoards();
  };

  /** Others would go on seeing the player. */
  private leaveBoards(): Promise<void> {
    const isSamePlayer = samePlayer();
    const leave = async () => {
      await this.hubixLeaderboardService.optOut();
      if (isSamePlayer()) runInAction(() => (this.isOffBoards = true));
    };
    const isWanted = () => this.isShownByServer === false;
    const onFailure = (error: unknown) => this.loggingService.warn('RewardedLeaderboardsStore optOut', error);
    return insist(leave, { isWanted, onFailure });
  }

  // The notice at the end of the week

  /** Nothing as long as it is unknown, null for players who take no part. */
  private get noticedEnd(): number | null | undefined {
    if (this.userStore.loggedInUser && !this.isEnabledAndOptedIn) return null;
    const end = this.currentUser && this.currentLeaderboard?.endTimeInMillis;
    return end ?? (this.isLoading ? undefined : 0);
  }

  private notBeforeMorning(date: Date): Date {
    const hour = this.configStore.getNumber('LeaderboardRollOverNotifHour');
    const morning = new Date(date);
    if (date.getHours() < hour) morning.setHours(hour);
    return morning;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    RewardedLeaderboardsStore: RewardedLeaderboardsStore;
  }
}
