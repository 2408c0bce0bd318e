import { action, computed, observable, observableRef, runInAction } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { raw, serialisable } from '@/core/model';
import { areDevicesKnown } from '@/core/remote-storage/areDevicesKnown';
import { DateUtils } from '@/core/time/DateUtils';
import { TimeUtils } from '@/core/time/TimeUtils';
import { type GuildModel, GuildsLeaderboardUtils } from '@/features/clubs';
import { type LeaderboardModel, type LeaderboardReward, LeaderboardType } from '@/features/leaderboards';
import { isFlagSet } from '@/features/players';
import { isHubInFront } from '../isHubInFront';
import { debugRewards } from '../models/debugRewards';
import { GuildsLeaderboardTaxonomy } from '../taxonomy/GuildsLeaderboardTaxonomy';
import { kMostRows, LeagueBoards } from './LeagueBoards';
import { LeagueDocuments } from './LeagueDocuments';
import { LiveTrophies } from './LiveTrophies';
import { Rollover } from './Rollover';
import { type SeenScore, SeenTrophies } from './SeenTrophies';
import { buildSharedState, seenScoreIn, type SharedLeagueState } from './sharedLeagueState';

/** Clubs play against those of their tier, week by week: who stands where, and what it brings. */
export class GuildsLeaderboardStore extends InjectableBase {
  // The same on all of the player's devices.
  /** In milliseconds of the server's time. */
  @serialisable() @observable accessor lastSessionRecordedTimestamp: number | null = null;
  @serialisable(raw()) @observableRef accessor seenScore: SeenScore | null = null;

  readonly maxLeaderboardSize = kMostRows;
  private readonly documents = new LeagueDocuments();
  private readonly boards = new LeagueBoards(this.whenInitialized);
  private readonly clubs = this.boards.clubs;
  private readonly members = this.boards.members;
  private readonly seenTrophies = new SeenTrophies(this, this.members);
  private readonly liveTrophies = new LiveTrophies(this.boards, this.seenTrophies);
  private readonly rollover = new Rollover({
    clubs: this.clubs,
    members: this.members,
    isDue: () => this.shouldPerformRollover,
  });
  /** Begins the new week for the club, and brings its boards. Never fails. */
  readonly performRolloverAndUpdateGuild = this.rollover.perform;

  constructor(
    private readonly guildsStore = inject(DomainStoreTypes.Guilds),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly hubixLeaderboardService = inject(ServiceTypes.HubixLeaderboard),
  ) {
    super(DomainStoreTypes.GuildsLeaderboard);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.optimizationStore.registerCustomAttributesProvider(this);
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    void this.whenInitialized.then(this.configureReactions);
  }

  override forgetPlayer(): void {
    for (const part of [this.documents, this.boards, this.rollover]) part.forgetPlayer();
  }

  private readonly configureReactions = (): void => {
    const { guildsStore } = this;
    this.follow('GuildsLeaderboard.isEnabled', () => this.isEnabled, this.liveTrophies.listen);
    this.eventEmitterService.addListener(AppLifeCycleEvent.WarmLaunch, this.handleLaunchEvent);
    this.follow(
      'guildLeaderboardGlobalConfigUrl',
      () => this.guildLeaderboardGlobalConfigUrl,
      this.fetchGuildLeaderboardConfig,
    );
    this.follow(
      'guildLeaderboardRewardConfigUrl',
      () => this.guildLeaderboardRewardConfigUrl,
      this.fetchGuildLeaderboardRewardConfig,
    );
    this.follow(
      'currentGuild',
      () => (this.isEnabled ? guildsStore.currentGuildId : null),
      this.clearCurrentGuildLeaderboard,
    );
    this.follow(
      'GuildsLeaderboard.readyToFetchGuildLeaderboard',
      () => this.isEnabled && guildsStore.currentUserGuildFetched && guildsStore.currentGuildId,
      isReady => isReady && void this.findBoards(),
    );
    this.follow(
      'shouldPerformRollover',
      () => isHubInFront() && this.shouldPerformRollover,
      isDue => isDue && void this.performRolloverAndUpdateGuild(),
    );
    this.follow('memberWeek', () => (areDevicesKnown() ? this.seenTrophies.week : undefined), this.seenTrophies.begin);
  };

  private async findBoards(): Promise<void> {
    await this.clubs.findOwn();
    if (this.shouldPerformRollover) void this.performRolloverAndUpdateGuild();
    else await this.members.findOwn();
  }

  private readonly handleLaunchEvent = async (): Promise<void> => {
    const { currentGuild } = this.guildsStore;
    if (!currentGuild || !this.isEnabled) return;
    if (this.shouldPerformRollover) await this.performRolloverAndUpdateGuild();
    void this.fetchCurrentGuildLeaderboard(!this.currentGuildLeaderboard);
    void this.fetchGuildMemberLeaderboard(currentGuild, !this.currentGuildMemberLeaderboard);
  };

  // Whether there are leagues

  private get variables() {
    return this.optimizationStore.getOptimization(WarmLaunchOptimizations.GuildsLeaderboard);
  }
  /** The third edition alone has clubs. */
  @computed get isEnabled(): boolean {
    return this.guildsStore.isEnabled && this.variables.getVariable('enabled');
  }

  // What the makers say of them

  /** Players without a club need them once they look at one. */
  private get areDocumentsWanted(): boolean {
    return this.isEnabled && (this.guildsStore.hasCurrentGuild || this.clubs.others.size > 0);
  }
  get guildLeaderboardGlobalConfigUrl(): string {
    return this.areDocumentsWanted ? this.variables.getVariable('config_url') : '';
  }
  get guildLeaderboardRewardConfigUrl(): string {
    return this.areDocumentsWanted ? this.variables.getVariable('reward_config_url') : '';
  }
  /** Never fail, and go on until the document is there. */
  readonly fetchGuildLeaderboardConfig = (): Promise<void> =>
    this.documents.loadLeagues(() => this.guildLeaderboardGlobalConfigUrl);
  readonly fetchGuildLeaderboardRewardConfig = (): Promise<void> =>
    this.documents.loadRewards(() => this.guildLeaderboardRewardConfigUrl);
  get guildLeaderboardConfigModel() {
    return this.documents.leagues;
  }
  get guildLeaderboardRewardConfigModel() {
    return this.documents.rewards;
  }

  get leagues(): readonly string[] {
    return this.documents.leagueKeys;
  }
  readonly promotionZone = this.documents.promotionZone;
  readonly demotionZone = this.documents.demotionZone;
  readonly sameLeagueTierPromotion = this.documents.sameLeagueTierPromotion;

  // Boards

  get currentGuildLeaderboard(): LeaderboardModel | undefined {
    return this.clubs.own;
  }
  get currentGuildMemberLeaderboard(): LeaderboardModel | undefined {
    return this.members.own;
  }
  /** The boards of other clubs, by their ids. */
  get guildLeaderboardMapping() {
    return this.clubs.others;
  }
  get guildMemberLeaderboards() {
    return this.members.others;
  }
  /** The player's club plays against nobody yet. */
  get hasNoLeaderboard(): boolean {
    return this.clubs.isMissing;
  }
  get hasLeaderboardFailed(): boolean {
    return this.clubs.hasFailed;
  }
  /** Somebody has won trophies that the board may not know of. */
  get hasEarnedTrophySinceLastGuildFetched(): boolean {
    return this.clubs.hasNews;
  }
  get hasEarnedTrophySinceLastGuildMemberFetched(): boolean {
    return this.members.hasNews;
  }

  /** How long an answer is fresh enough, in seconds. */
  get leaderboardFreshnessInterval(): number {
    return this.boards.freshnessInterval;
  }

  // These never fail.
  /** The board with this club on it. */
  readonly fetchGuildLeaderboard = this.clubs.fetch;
  /** What its members have won this week. */
  readonly fetchGuildMemberLeaderboard = this.members.fetch;
  readonly fetchCurrentGuildLeaderboard = async (force = false): Promise<LeaderboardModel | undefined> => {
    const { currentGuild } = this.guildsStore;
    return currentGuild ? this.fetchGuildLeaderboard(currentGuild, force) : undefined;
  };
  readonly clearCurrentGuildLeaderboard = this.boards.clearOwn;

  // The player's own club

  private get currentGuild(): GuildModel | null | undefined {
    return this.guildsStore.currentGuild;
  }
  @computed get currentGuildLeaderboardUserModel() {
    return this.currentGuildLeaderboard?.findUser(this.currentGuild?.guildIdNumber);
  }
  get currentGuildLeaderboardScore(): number {
    return this.currentGuildLeaderboardUserModel?.score ?? 0;
  }
  /** As the club's record has it. It changes with the new week. */
  get currentTier(): string | undefined {
    return this.currentGuild?.tier;
  }
  /** The tier in which the club plays on the board. */
  get currentGuildTier(): string | undefined {
    return this.currentGuildLeaderboard?.tier || this.currentTier;
  }
  get currentLeague(): string | undefined {
    return GuildsLeaderboardUtils.getLeagueFromTier(this.currentTier) || undefined;
  }

  /** The week is over, and nobody in the club has begun the next one, as far as the app knows. Observable. */
  @computed get shouldPerformRollover(): boolean {
    const board = this.currentGuildLeaderboard;
    return this.isEnabled && this.guildsStore.hasCurrentGuild && board?.id !== undefined && board.timeLeft <= 0;
  }

  // The player's own trophies

  get currentMemberGuildLeaderboardScore(): number {
    return this.seenTrophies.ownScore;
  }
  /** How many of them the player knows of. Nothing before the board is there. */
  get currentMemberLastSeenGuildLeaderboardScore(): number | undefined {
    return this.seenTrophies.score;
  }
  setCurrentMemberLastSeenGuildLeaderboardScore(score: number): void {
    this.seenTrophies.set(score);
  }

  /** Fails with 412 where nothing is left to claim. */
  async claimRewards(isDebug = false): Promise<LeaderboardReward> {
    await this.whenInitialized;
    await this.userStore.whenLoggedInUser;
    if (isDebug) return debugRewards;
    try {
      return await this.hubixLeaderboardService.claimRewards({ type: LeaderboardType.Guilds });
    } catch (error) {
      this.loggingService.info('GuildsLeaderboardStore claimRewards returned error: ', error);
      throw error;
    }
  }

  // What is counted

  async provideAttributes() {
    const { currentGuild, currentUserGuildFetched, isEnabled } = this.guildsStore;
    const hasSeen = isFlagSet(this.userStore.loggedInUser?.seen_guild_leaderboards);
    const seen = hasSeen ? { 'request.custom.seen_guild_leaderboards': true } : null;
    if (!isEnabled || !currentUserGuildFetched || !currentGuild) return seen;
    return { ...seen, 'request.custom.guild_id': currentGuild.guildIdNumber };
  }
  getDebugName(): string {
    return 'GuildsLeaderboardStore';
  }

  /** Once a day. */
  readonly trackGuildLeaderboardSession = (): void => {
    const { lastSessionRecordedTimestamp: last } = this;
    if (!this.currentGuildLeaderboardUserModel || (last !== null && DateUtils.isToday(new Date(last)))) return;
    GuildsLeaderboardTaxonomy.trackGuildLeaderboardSession();
    runInAction(() => (this.lastSessionRecordedTimestamp = TimeUtils.serverTime));
  };

  // On every device

  buildLocalData(): SharedLeagueState {
    return buildSharedState(this.lastSessionRecordedTimestamp, this.seenScore);
  }
  @action mergeStorageBlobWithLocal(part: SharedLeagueState): void {
    const session = Math.max(part.lastSessionRecordedTimestamp ?? 0, this.lastSessionRecordedTimestamp ?? 0);
    this.lastSessionRecordedTimestamp = session || null;
    const seen = seenScoreIn(part);
    if (seen) this.seenTrophies.merge(seen);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GuildsLeaderboardStore: GuildsLeaderboardStore;
  }
}
