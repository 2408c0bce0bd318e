import { action, computed, observable, observableRef } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { ExplainedValue } from '@/core/explained/ExplainedValue';
import { raw, serialisable } from '@/core/model';
import type { ChallengeModel } from '@/features/challenges';
import type { MysteryBoxModel } from '@/features/rewards';
import { claimTypeOf } from '../dailyWords';
import { DailyChallenge } from '../models/DailyChallenge';
import type { BoardEntry } from '../models/readBoards';
import { DailyBoards, type DayTally } from './DailyBoards';
import { DailyNotices } from './DailyNotices';
import type { UnsentWord } from './UnsentWords';

/** The small boards of the day: deals them to the native part, and brings their words to the server. */
export class DailyChallengeGameStore extends InjectableBase {
  /** The player's choice in the settings. */
  @serialisable() @observable accessor localNotifsSettingEnabled = true;
  @serialisable(raw()) @observableRef accessor unsentWords: readonly UnsentWord[] = [];
  @serialisable(raw()) @observableRef accessor tally: DayTally = { challengeId: 0, played: [], fromFilms: 0 };

  /** The player has played boards of the challenge before this one, and was told to come back. */
  @serialisable() @observable accessor hasPlayedLastOne = false;
  @observableRef accessor dailyChallengeModel = new DailyChallenge();
  /** Those that the player can play now, in their order. */
  @observableRef accessor dailyChallengeGames: readonly BoardEntry[] = [];
  /** Counts the boards of the day, from 1 with each start of the app. */
  @observable accessor boardIndex = 1;

  private readonly boards = new DailyBoards(this);
  private readonly notices = new DailyNotices(this);

  constructor(
    private readonly challengesStore = inject(DomainStoreTypes.Challenges),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly mysteryBoxStore = inject(DomainStoreTypes.MysteryBox),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    super(DomainStoreTypes.DailyChallenge);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.markInitialized();
    this.follow('isEnabled', () => this.isEnabled, this.switchOn);
    this.follow(
      'fetchDailyChallengeGame',
      () => this.isEnabled && this.connectivityStore.isOnline,
      // A launch without a network is made up for.
      isPossible => isPossible && this.dailyChallengeBoardsAvailable === 0 && void this.fetchDailyChallengeGame(),
    );
    this.follow('dailyChallengeModel', () => this.challengesStore.currentDailyChallenge, this.takeChallenge);
    this.follow(
      'unsentWords',
      () => this.unsentWords.length > 0 && this.connectivityStore.isOnline && this.userStore.loggedInUser !== null,
      isDue => isDue && void this.boards.sendWords(),
    );
    this.notices.follow();
  }

  override forgetPlayer(): void {
    this.boards.forgetPlayer();
    this.notices.cancel();
    this.dailyChallengeModel = new DailyChallenge();
    this.boardIndex = 1;
  }

  // Whether there is a challenge

  private get optimization() {
    return this.optimizationStore.getOptimization(WarmLaunchOptimizations.DailyChallenge);
  }

  @computed get isEnabled(): boolean {
    return this.initialized && this.optimization.getVariable('enabled') && this.isLocaleEnabled;
  }

  get isLocaleEnabled(): boolean {
    const { loggedInUser } = this.userStore;
    const locales: unknown = this.optimization.getVariable('enabled_locales');
    if (!loggedInUser || !locales) return false;
    try {
      return (locales as readonly string[]).includes(loggedInUser.defaultLocale);
    } catch (error) {
      const text = `Attempted to parse localized DWP config: '${JSON.stringify(locales)}', but got error: '${String(error)}'`;
      this.loggingService.warn(this.name, text);
      return false;
    }
  }

  get currentChallenge(): DailyChallenge {
    return this.dailyChallengeModel;
  }

  get shouldShowFeatureExplained(): ExplainedValue<boolean> {
    const { isEnabled, shouldShowForAdsFreePlayers } = this;
    const { hasPermanentNoAds } = this.economyStore;
    const isBelowLimit = !this.currentChallenge.limitReached;
    const hasBoards = this.dailyChallengeGames.length > 0;
    const isW2EEligible = this.freeBoardsRemaining === 0 && hasPermanentNoAds;
    const value =
      isEnabled && isBelowLimit && (hasBoards || isW2EEligible) && (shouldShowForAdsFreePlayers || !hasPermanentNoAds);
    const explanation = [
      `\tEnabled: ${isEnabled}`,
      `\tLimit Not Reached: ${isBelowLimit}`,
      `\tBoards Available: ${hasBoards} OR W2E Eligible: ${isW2EEligible}`,
      `\tW2E Enabled: ${shouldShowForAdsFreePlayers} OR WithAds: ${!hasPermanentNoAds}`,
    ].join('\n');
    return new ExplainedValue(value, explanation);
  }

  @computed get shouldShowFeature(): boolean {
    return this.shouldShowFeatureExplained.value;
  }

  /** On home it stays once all boards are played, and tells when there are new ones. New players have enough to discover. */
  get shouldShowOnHome(): boolean {
    const isOpen = this.shouldShowFeature || this.currentChallenge.limitReached;
    return this.isEnabled && isOpen && this.currentChallenge.isValid && !this.gameStore.isBeginner;
  }

  /** For a place on home while games wait: what is begun, and to newcomers what they were promised the day before. */
  get isWaitingOnHome(): boolean {
    const isPromised = this.hasPlayedLastOne && !this.gameStore.firstWeek.hasMet('FriendsBadge');
    return !this.isDoneForToday && (isPromised || this.currentChallenge.dailyChallengeProgress > 0);
  }

  get shouldShowOnDrawer(): boolean {
    return this.shouldShowFeature && this.shouldShowOnHome;
  }

  get shouldShowForAdsFreePlayers(): boolean {
    return this.optimization.getVariable('enabled_without_ads');
  }

  /** Nothing is left to do before midnight. */
  get isDoneForToday(): boolean {
    return this.currentChallenge.isChallengeComplete || this.currentChallenge.limitReached;
  }

  // How many boards there are

  get dailyChallengeBoardsAvailable(): number {
    return this.dailyChallengeGames.length;
  }

  /** It counts down for players without ads alone. For all others it is never 0. */
  get freeBoardsRemaining(): number {
    const free = this.optimization.getVariable('free_boards_without_ads');
    if (!this.economyStore.hasPermanentNoAds) return Math.max(free, 1);
    return Math.max(0, free + this.numBoardsFromW2E - this.tally.played.length);
  }

  get numBoardsFromW2E(): number {
    return this.tally.fromFilms;
  }

  /** How many more the player has for it. */
  @action addBoardsForFilm(): number {
    const { boardsForFilm } = this;
    this.tally = { ...this.tally, fromFilms: this.tally.fromFilms + boardsForFilm };
    return boardsForFilm;
  }

  get boardsForFilm(): number {
    return this.optimization.getVariable('boards_for_film');
  }

  get interstitialRate(): number {
    return this.optimization.getVariable('interstitial_rate');
  }

  /** The board tells how many are left. */
  get shouldShowNumMovesUI(): boolean {
    return this.economyStore.hasPermanentNoAds && this.shouldShowForAdsFreePlayers;
  }

  // What the goal brings

  get rewardPackage(): string {
    return this.optimization.getVariable('reward_package');
  }

  get rewardsFlowEnabled(): boolean {
    return this.optimization.getVariable('rewards_flow_enabled');
  }

  /** Today's alone. Observable. */
  getDailyChallengeMysteryBox(): MysteryBoxModel | undefined {
    const id = this.currentChallenge.challengeModel?.id;
    return this.waitingBoxes.find(({ claimable }) => claimable.data.claim_type === claimTypeOf(id));
  }

  /** Also those of earlier days. */
  @computed get waitingBoxes(): readonly MysteryBoxModel[] {
    return this.mysteryBoxStore.unclaimedMysteryBoxes.filter(({ claimable }) =>
      claimable.data.claim_type?.startsWith(claimTypeOf()),
    );
  }

  // Boards and words

  /** Without boards there are none now: the server has said so. */
  get areBoardsTold(): boolean {
    return this.boards.isTold;
  }
  readonly fetchDailyChallengeGame = this.boards.fetch;
  readonly fetchDay = this.boards.fetchDay;
  readonly setNextDailyChallengeGame = this.boards.setNext;
  readonly showDailyChallengeGame = this.boards.show;
  readonly addDailyChallengeGames = this.boards.add;
  /** For the server, before the player leaves. */
  readonly sendUnsentWords = this.boards.sendWords;

  // Notifications

  get localNotifEnabled(): boolean {
    return this.isEnabled && this.optimization.getVariable('local_notifications_enabled');
  }

  get notificationHour(): number {
    return this.optimization.getVariable('local_notification_hour');
  }

  @computed get shouldScheduleLocalNotifs(): boolean {
    const isAllowed = this.localNotifEnabled && this.localNotifsSettingEnabled;
    return isAllowed && this.currentChallenge.isValid && !this.gameStore.isBeginner;
  }

  /** The player has begun, and can still reach the goal. */
  @computed get shouldScheduleDailyChallengeFinishNotif(): boolean {
    const hasBegun = this.currentChallenge.dailyChallengeProgress > 0;
    return this.shouldScheduleLocalNotifs && hasBegun && !this.isDoneForToday;
  }

  scheduleTodayLocalNotif(date: Date): Promise<void> {
    return this.notices.scheduleToday(date);
  }

  cancelTodayLocalNotifs(): void {
    this.notices.cancel();
  }

  // What runs while the feature does

  private readonly takeChallenge = action((challenge: ChallengeModel | null): void => {
    const lastId = this.currentChallenge.challengeModel?.id;
    // Records of the same day change nothing of what is known of it.
    if (challenge && challenge.id === lastId) return this.dailyChallengeModel.takeRecord(challenge);
    const { points } = this.boards;
    this.boardIndex = 1;
    this.dailyChallengeModel = new DailyChallenge(challenge);
    if (challenge && challenge.id !== this.tally.challengeId) {
      this.hasPlayedLastOne = this.tally.played.length > 0;
      this.tally = { challengeId: challenge.id, played: [], fromFilms: 0 };
    }
    if (lastId === undefined) this.dailyChallengeModel.limitReached = this.boards.isLimitReached;
    else this.boards.beginDay(points);
    if (lastId !== undefined && this.isEnabled) void this.boards.askAnew();
    return undefined;
  });

  private readonly switchOn = (isEnabled: boolean): void => {
    this.deregisterListeners();
    if (isEnabled) this.registerListeners();
  };

  private readonly listeners = {
    [AppLifeCycleEvent.WarmLaunch]: this.fetchDailyChallengeGame,
    [PyxoEvent.GetDailyChallengesGame]: this.boards.takeAnswer,
    [PyxoEvent.PostDailyChallengesMove]: this.boards.takeProgress,
    [HybridAppEvents.DailyChallengeGameRequest]: this.showDailyChallengeGame,
    [HybridAppEvents.DailyChallengeMoveMade]: this.boards.takeWord,
    [HybridAppEvents.DailyChallengeNextGameFetch]: this.setNextDailyChallengeGame,
  };

  registerListeners(): void {
    this.eventEmitterService.addListeners(this.listeners);
  }

  deregisterListeners(): void {
    this.eventEmitterService.removeListeners(this.listeners);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    DailyChallengeGameStore: DailyChallengeGameStore;
  }
}
