/*
 * Remembers which explanations and weekly results of a club's league the player has already seen,
 * and derives from that what may be shown now and what the badges count. Saved marks are hydrated
 * first; init then follows the boards and the hub, and hands the key of a due week to the results
 * flow. Once markResultsSeen has stored that key, the week no longer counts as unseen. The marks
 * also travel between devices as a plain blob, and merging one only moves them forward.
 */
import { action, observable, observableRef, runInAction, when } from 'mobx';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { raw, serialisable } from '@/core/model';
import { areDevicesKnown } from '@/core/remote-storage/areDevicesKnown';
import { GuildsMainTab } from '@/features/clubs';
import type { LeaderboardModel } from '@/features/leaderboards';
import { isFlagSet } from '@/features/players';
import type { LocalNotificationIdentifier } from '@/shell/notifications/local/LocalNotificationIdentifier';
import { isHubInFront } from '../isHubInFront';
import * as looks from '../leagueLooks';
import type { GuildRolloverEvaluationSummary } from '../models/WeekSummary';
import { type PaidReward, WeekResults } from '../results/WeekResults';
import { ClubFilms } from './ClubFilms';
import { endingSoonNotice, endingSoonNotices } from './leagueNotices';

/**
 * The marks that buildLocalData shares and mergeStorageBlobWithLocal takes in. A new flag needs
 * its name here as well as its own field, or it stays out of both.
 */
const kFields = [
  'hasSeenLeaderboardIntroFTUE',
  'hasSeenLeaderboardLeagueFTUE',
  'hasSeenLeaderboardTrophyFTUE',
  'hasSeenLeaderboardTrophyMomentFTUE',
  'hasSeenTrophyBoostFTUE',
] as const;
type Marks = Readonly<Record<(typeof kFields)[number], boolean>>;
type SharedMarks = Partial<Marks> & { readonly lastSeenPreviousLeaderboardKey?: string | null };

/**
 * Keys are numbers kept as strings, so they are compared as numbers: "1000" is over "999", which a
 * string comparison would deny. A missing key counts as 0, and equal keys are not over each other.
 */
const isOver = (key: string | null | undefined, other: string | null | undefined) =>
  Number(key ?? 0) > Number(other ?? 0);

/** What players have seen of their club's league, and what calls there. */
export class GuildsLeaderboardUIStore extends InjectableBase {
  // The same on all of the player's devices.
  @serialisable() @observable accessor hasSeenLeaderboardIntroFTUE = false;
  @serialisable() @observable accessor hasSeenLeaderboardLeagueFTUE = false;
  @serialisable() @observable accessor hasSeenLeaderboardTrophyFTUE = false;
  @serialisable() @observable accessor hasSeenLeaderboardTrophyMomentFTUE = false;
  @serialisable() @observable accessor hasSeenTrophyBoostFTUE = false;
  /** The key of the last week whose results the player has seen. */
  @serialisable() @observable accessor lastSeenPreviousLeaderboardKey: string | null = null;

  /**
   * Tracked by reference: only a new object is noticed, not a change inside it. It is saved here
   * but left out of buildLocalData.
   */
  @serialisable(raw()) @observableRef accessor paidReward: PaidReward | undefined;

  /** The introduction has come with this visit of the club. */
  @observable accessor hasSeenIntroFTUEAndNotNavigatedAway = false;
  /** The board has moved to the player's club. */
  @observable accessor leaderboardScrollAnimationSeen = false;
  /** Something else is being explained. */
  @observable private accessor isDelayed = false;

  /**
   * The fields below read from results while the store is being built, so it has to be declared
   * above them. The same goes for films and showWatchToEarn.
   */
  private readonly results = new WeekResults(this);
  readonly handleEOWFlow = this.results.run;
  readonly showResultsDialog = this.results.showResultsDialog;
  readonly showRewardsDialogs = this.results.showRewardsDialogs;
  private readonly notices = endingSoonNotices();
  private readonly films = new ClubFilms();
  readonly showWatchToEarn = this.films.show;

  readonly tierBadgeMedium = looks.tierBadgeMedium;
  readonly tierBadgeEntryVideoSource = looks.tierBadgeEntryVideoSource;
  readonly leagueBadgeSource = looks.leagueBadgeSource;
  readonly leagueRibbonSource = looks.leagueRibbonSource;
  readonly leagueRibbonWideSource = looks.leagueRibbonWideSource;
  readonly leagueColor = looks.leagueColor;
  readonly leagueCardTopColor = looks.leagueCardTopColor;
  readonly leagueCardBottomColor = looks.leagueCardBottomColor;
  readonly leagueCardBorderColor = looks.leagueCardBorderColor;

  constructor(
    private readonly leaderboardStore = inject(DomainStoreTypes.GuildsLeaderboard),
    private readonly guildsStore = inject(DomainStoreTypes.Guilds),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
  ) {
    super(ScreenStoreTypes.GuildsLeaderboard);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    // Has to end before anything is followed: until then lastSeenPreviousLeaderboardKey is still
    // null, and a week already seen would look new.
    await this.localStorageService.hydrate(this.name, this);
    this.follow('init scheduleLocalNotifs', () => this.noticedEnd, this.notices.schedule);
    this.follow('isHubInFront', isHubInFront, isInFront => !isInFront && this.results.endVisit());
    // Gives false while nothing may be shown and the week's key once it may, so a new week also
    // gives a new value.
    this.follow('results', () => this.areResultsDue && this.previousLeaderboardKey, this.results.queue);
  }

  /**
   * Clears the three flags that are not saved. The saved marks are not touched here.
   */
  override forgetPlayer(): void {
    this.results.forgetPlayer();
    runInAction(() => {
      this.hasSeenIntroFTUEAndNotNavigatedAway = this.leaderboardScrollAnimationSeen = this.isDelayed = false;
    });
  }

  // The results of the last week

  /** The last week is known by the moment at which the running one has begun. */
  get previousLeaderboardKey(): string | undefined {
    // Once timeLeft has reached 0 the start belongs to a week that is itself over, so there is no
    // key until the next board arrives. A running board with start_time 2000 gives "2000".
    const board = this.leaderboardStore.currentGuildLeaderboard;
    return board?.id && board.timeLeft > 0 ? String(board.start_time) : undefined;
  }
  get lastEvaluationSummary(): GuildRolloverEvaluationSummary | undefined {
    const summary = this.guildsStore.currentGuild?.meta?.guildLeaderboard?.lastEvaluationSummary;
    return summary ? (summary as GuildRolloverEvaluationSummary) : undefined;
  }

  /**
   * Until this is true, a mark that is false may just not have been loaded, so the questions about
   * unseen things answer no. The call inside goes to the imported function, not back to this
   * getter.
   */
  private get areDevicesKnown(): boolean {
    return this.initialized && areDevicesKnown();
  }

  /** False for players who joined the club after that week. */
  get hasUnseenResults(): boolean {
    // The join date and the key must be in the same unit. With key "2000" and "1000" seen last, a
    // player who joined at 1500 has unseen results, and one who joined at 2000 has none. An
    // unknown join date becomes Infinity and so also gives false.
    const { lastEvaluationSummary, previousLeaderboardKey: key } = this;
    const joined = this.guildsStore.currentPlayerJoinDate ?? Infinity;
    if (!lastEvaluationSummary || !key || joined >= Number(key) || !this.areDevicesKnown) return false;
    return this.leaderboardStore.isEnabled && isOver(key, this.lastSeenPreviousLeaderboardKey);
  }

  /** They come over the club alone, once nothing else is explained there. */
  get areResultsDue(): boolean {
    if (!isHubInFront() || this.isDelayed || !this.results.isFree) return false;
    return this.hasUnseenResults && this.isTabReady;
  }
  /** Nothing is to be explained there, and nothing to be told of the last week. */
  get isHubQuiet(): boolean {
    // Not the opposite of areResultsDue: while isDelayed is set, both are false.
    return this.isTabReady && !this.isDelayed && !this.hasUnseenResults && !this.isShowingEOWFlow;
  }
  /**
   * Tabs other than Leaderboard and Chat are answered by the GuildsStoreScreen store; if that is
   * not found, nothing there holds the results back.
   */
  private get isTabReady(): boolean {
    const hub = DependencyContainer.get(ScreenStoreTypes.Guilds);
    if (hub.selectedTab === GuildsMainTab.Leaderboard) return this.shouldShowEOWOnLeaderboardScreen;
    if (hub.selectedTab === GuildsMainTab.Chat) return hub.shouldShowEOWOnChatScreen;
    return DependencyContainer.find(ScreenStoreTypes.GuildsStoreScreen)?.shouldShowEOWOnStoreScreen ?? true;
  }
  /**
   * While the devices are not known, none of the four tips is due and this is true. The results
   * still wait, because hasUnseenResults is false then.
   */
  get shouldShowEOWOnLeaderboardScreen(): boolean {
    return !this.isIntroDue && !this.isLeagueTipDue && !this.isTrophyTipDue && !this.shouldShowTrophyBoostFTUE;
  }
  get isShowingEOWFlow(): boolean {
    return this.results.isShowing;
  }
  /**
   * Whoever sets this has to release it with false; until then, or until forgetPlayer, no results
   * come up.
   */
  @action setDelayEOW(isDelayed: boolean): void {
    this.isDelayed = isDelayed;
  }
  readonly markResultsSeen = async (): Promise<void> => {
    // Hydration could otherwise put an older saved key over the new one. The current key is read
    // only after the wait.
    await this.whenInitialized;
    const { previousLeaderboardKey: key } = this;
    if (key && isOver(key, this.lastSeenPreviousLeaderboardKey))
      runInAction(() => (this.lastSeenPreviousLeaderboardKey = key));
  };

  // What is explained once

  get isIntroDue(): boolean {
    // Unlike the two tips below, the introduction also waits for a board to be there.
    const hasBoard = this.leaderboardStore.currentGuildLeaderboard !== undefined;
    return hasBoard && this.areDevicesKnown && !this.hasSeenLeaderboardIntroFTUE;
  }
  get isLeagueTipDue(): boolean {
    return this.areDevicesKnown && !this.hasSeenLeaderboardLeagueFTUE;
  }
  /** Where the ways to earn trophies are. */
  get isTrophyTipDue(): boolean {
    return this.areDevicesKnown && !this.hasSeenLeaderboardTrophyFTUE;
  }
  get shouldShowTrophyBoostFTUE(): boolean {
    const isThere = DependencyContainer.find(ScreenStoreTypes.GuildsTrophy)?.shouldShowTrophyBoostWidget === true;
    return isThere && this.areDevicesKnown && !this.hasSeenTrophyBoostFTUE;
  }
  @action markGuildLeaderboardIntroSeen(): void {
    this.hasSeenLeaderboardIntroFTUE = true;
    this.hasSeenIntroFTUEAndNotNavigatedAway = true;
    // The second flag lasts only for this visit: it falls once the hub is no longer in front,
    // while the saved mark stays. The callback runs after this action has ended and needs one of
    // its own.
    void when(() => !isHubInFront()).then(() => runInAction(() => (this.hasSeenIntroFTUEAndNotNavigatedAway = false)));
  }
  @action markGuildLeaderboardLeagueSeen(): void {
    this.hasSeenLeaderboardLeagueFTUE = true;
  }
  @action markGuildLeaderboardTrophySeen(): void {
    this.hasSeenLeaderboardTrophyFTUE = true;
  }
  /**
   * No condition in this store depends on this mark; it is only saved and shared.
   */
  @action markGuildLeaderboardTrophyMomentSeen(): void {
    this.hasSeenLeaderboardTrophyMomentFTUE = true;
  }
  @action markTrophyBoostSeen(): void {
    this.hasSeenTrophyBoostFTUE = true;
  }
  @action markLeaderboardScrollAnimationSeen(): void {
    this.leaderboardScrollAnimationSeen = true;
  }

  /** The server then knows that the player has seen a league. */
  async updateUserDataIfNeeded(): Promise<void> {
    if (isFlagSet(this.userStore.loggedInUser?.seen_guild_leaderboards)) return;
    await this.userStore.setAndPersistUserDataBool('seen_guild_leaderboards', true);
  }

  // What screens ask

  /** On the club's own tab. */
  get leaderboardTabBadgeCount(): number {
    // The introduction gives way to unseen results. With a boost count of 2, unseen results make 3
    // and a due introduction adds nothing; without them the introduction makes it 2 + 1 = 3.
    const isIntroCounted = this.leaderboardStore.isEnabled && this.isIntroDue && !this.hasUnseenResults;
    return this.waitingCount + Number(isIntroCounted);
  }
  /** What the player can do there now: home counts that, and no introduction. */
  get waitingCount(): number {
    const boost = DependencyContainer.find(ScreenStoreTypes.GuildsTrophy)?.boostLeaderboardTabBadgeCount ?? 0;
    return this.leaderboardStore.isEnabled ? Number(this.hasUnseenResults) + boost : 0;
  }
  readonly getGuildTierName = (board: LeaderboardModel | undefined): string => looks.tierName(board?.tier);

  /** The club plays in this league, or has played there before. */
  readonly hasUnlockedLeague = (league: string | undefined): boolean => {
    // Relies on leagues being listed from the highest down. With gold, silver, bronze and the club
    // in silver (index 1), bronze (2) is unlocked and gold (0) is not.
    const { currentLeague, leagues } = this.leaderboardStore;
    if (!league || !currentLeague || !leagues.includes(league)) return false;
    return leagues.indexOf(league) >= leagues.indexOf(currentLeague);
  };

  // Films for trophies

  get hasWatchToEarn(): boolean {
    return this.films.isOffered;
  }
  get shouldShowWatchToEarn(): boolean {
    return this.films.canWatch;
  }

  // Notices before the end of a week

  /** Nothing as long as it is unknown. */
  private get noticedEnd(): number | undefined {
    // Undefined means that a board may still come, so nothing is decided yet. 0 means that there
    // is no week to announce, the same value that cancelNotifications passes on.
    const { currentGuildLeaderboard: board, hasNoLeaderboard, isEnabled } = this.leaderboardStore;
    if (board) return board.endTimeInMillis;
    return isEnabled && this.guildsStore.hasCurrentGuild && !hasNoLeaderboard ? undefined : 0;
  }
  cancelNotifications(): void {
    this.notices.schedule(0);
  }
  getLocalNotificationConfig = (identifier: LocalNotificationIdentifier) => endingSoonNotice(identifier);

  // For developers

  @action debugResetGuildLeaderboardIntroSeen(): void {
    // Resets this device only: merging a blob in which the mark is true sets it again.
    this.hasSeenLeaderboardIntroFTUE = false;
  }
  @action debugResetGuildLeaderboardLeagueSeen(): void {
    this.hasSeenLeaderboardLeagueFTUE = false;
  }
  @action debugResetGuildLeaderboardTrophySeen(): void {
    this.hasSeenLeaderboardTrophyFTUE = false;
  }
  @action debugResetGuildTrophyBoostFTUESeen(): void {
    this.hasSeenTrophyBoostFTUE = false;
  }
  @action debugResetLeaderboardScrollAnimationSeen(): void {
    this.leaderboardScrollAnimationSeen = false;
  }

  // On every device

  buildLocalData(): SharedMarks {
    const marks = Object.fromEntries(kFields.map(name => [name, this[name]]));
    return { ...marks, lastSeenPreviousLeaderboardKey: this.lastSeenPreviousLeaderboardKey };
  }
  /** Another device may be behind this one: what has been seen stays seen. */
  @action mergeStorageBlobWithLocal(part: SharedMarks): void {
    // A mark seen on either side ends up true. Anything but true in the blob, also a missing name,
    // leaves the local value as it is.
    for (const name of kFields) this[name] ||= part[name] === true;
    const { lastSeenPreviousLeaderboardKey: key } = part;
    // The later week wins: "1000" from elsewhere does not replace a local "2000", but it does
    // replace null.
    if (key && isOver(key, this.lastSeenPreviousLeaderboardKey)) this.lastSeenPreviousLeaderboardKey = key;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GuildsLeaderboardUIStore: GuildsLeaderboardUIStore;
  }
}
