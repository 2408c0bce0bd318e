import { action, compareStructural, computed, observable, observableRef, runInAction } from 'mobx';
import { BridgeObservable } from '@/core/bridge/BridgeObservable';
import { BridgeObservableNames } from '@/core/bridge/BridgeObservableNames';
import type { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { ApplicationState } from '@/core/life-cycle/ApplicationState';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { list, object, serialisable } from '@/core/model';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { ChallengeModel, PersonalChallengeModel } from '@/features/challenges';
import type { ClaimableItemModel, RollPreview } from '@/features/economy';
import type { MysteryBoxModel } from '@/features/rewards';
import { PersonalDooberEventChallengeModel } from '@/features/season-pass';
import { WhirraCommandiPubType } from '@/net/realtime/WhirraCommand';
import type { PersonalGoalClaimableModel } from '../models/PersonalGoalClaimableModel';
import type { PersonalGoalsSection } from '../models/PersonalGoalsSection';
import { findClubGoals } from '../neighbours';
import { GoalClaims } from './GoalClaims';
import { isPremiumChallengeLocked } from './goalLocks';
import { learnSwitches } from './learnSwitches';
import { MissedRewards } from './MissedRewards';
import { verifyDailyGoalsChallengeExists } from './verifyDailyGoals';

/** The server prepares another chain once the week's is done. */
const kUntilNextWeekly = 4 * kSecondInMillis;

/** The goals that the server has for the player, what their points fill up, and the rewards that wait. */
export class PersonalGoalsStore extends InjectableBase {
  // What the native part has decided. Kept, so that the next launch begins with it.

  @serialisable(object(BridgeObservable)) @observableRef accessor isPGLEnabledObservable = new BridgeObservable(
    BridgeObservableNames.PGLIsEnabled,
    false,
  );
  @serialisable(list()) @observableRef accessor sectionIndexOrder: readonly PersonalGoalsSection[] = [];
  /** The package that a full bar pays. */
  @serialisable() @observable accessor levelUpReward = '';
  @serialisable() @observable accessor gbReminderTooltipFeature = false;
  @serialisable() @observable accessor gbReminderTooltipDeeplink = false;
  @serialisable() @observable accessor gbReminderTooltipPostmove = false;
  @serialisable(list()) @observableRef accessor gbReminderDeeplinkExclusionList: readonly ChallengeGoalType[] = [];

  @observable accessor hasFetchedNativeOptimization = false;
  /** In this launch the server has been asked for the player's goals, and what their points fill up is known. */
  @observable accessor hasHydratedChallenges = false;
  /** What the points of goals fill up. */
  @observableRef accessor currentSeasonChallenge: PersonalDooberEventChallengeModel | null = null;

  /** The server has answered, though it may have no goals, or could not be reached. */
  @observable accessor hasAskedForChallenges = false;
  private firstQuestion: Promise<void> | undefined;
  private weeklyTimer: ReturnType<typeof setTimeout> | undefined;
  private readonly claims = new GoalClaims(() => void this.fetchPersonalChallenges(true));
  private readonly missedRewards = new MissedRewards();

  constructor(
    private readonly challengesStore = inject(DomainStoreTypes.Challenges),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly mysteryBoxStore = inject(DomainStoreTypes.MysteryBox),
    private readonly appLifeCycleStore = inject(DomainStoreTypes.AppLifeCycle),
    private readonly userService = inject(ServiceTypes.User),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly whirraService = inject(ServiceTypes.Whirra),
  ) {
    super(DomainStoreTypes.PersonalGoals);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.optimizationStore.registerCustomAttributesProvider(this);
    this.loginStore.beforeSignOut.add(this.claims.flush);
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.follow('pruneAndCreateClaimables', () => this.claims.waitingItems, this.claims.pruneAndCreateClaimables);
    this.follow('season', () => this.followedChallenge, this.assignDooberEventChallenge);
    this.missedRewards.listen();
    this.whirraService.registeriPubListener({
      object: this,
      type: WhirraCommandiPubType.hubixChallengeProgress,
      afterGap: this.learnAnew,
    });
    const circumstances = () => ({
      player: this.userStore.loggedInUser?.id,
      isEnabled: this.isEnabled,
      isReady: this.isReady,
      isSeasonPassEnabled: this.isSeasonPassEnabled,
    });
    this.follow('init', circumstances, ({ player }) => player && void this.begin(), { equals: compareStructural });
    this.follow(
      'hasHydratedChallenges',
      () => this.hasAskedForChallenges && this.hasDooberEvent,
      isKnown => isKnown && (this.hasHydratedChallenges = true),
    );
    this.follow(
      'setupExtraWeeklyChallengeFetch',
      () => (this.hasHydratedChallenges ? this.currentPersonalWeeklyChallenge?.isCompleted : undefined),
      (isCompleted, wasCompleted) => isCompleted && wasCompleted === false && this.fetchNextWeekly(),
    );
    this.follow(
      'background',
      () => this.appLifeCycleStore.appState === ApplicationState.Background,
      isAway => isAway && void this.claims.flush(),
    );
    this.follow(
      'claimsOnceOnline',
      () => this.connectivityStore.isOnline,
      () => void this.claims.flush(),
    );
  }

  override forgetPlayer(): void {
    clearTimeout(this.weeklyTimer);
    this.claims.forgetPlayer();
    this.hasFetchedNativeOptimization = false;
    this.hasHydratedChallenges = false;
    this.hasAskedForChallenges = false;
    this.firstQuestion = undefined;
  }

  // Whether there are goals

  /** Newcomers meet their goals, and with them the season, on a day of their own. */
  get isEnabled(): boolean {
    const isToCome = DependencyContainer.find(DomainStoreTypes.Game)?.firstWeek.isYetToMeet('Goals') ?? false;
    return this.isPGLEnabledObservable.value && !isToCome;
  }

  /** The server can be asked. */
  @computed get isReady(): boolean {
    const isActive = this.appLifeCycleStore.appState === ApplicationState.Active;
    return isActive && this.connectivityStore.isOnline && this.userStore.loggedInUser !== null;
  }

  get isSeasonPassEnabled(): boolean {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.SeasonPass).getVariable('enabled');
  }

  /** Between two seasons the points go to the bar again. */
  private get followedChallenge(): ChallengeModel | null {
    const { currentPersonalDooberEventChallenge, currentSeasonPassDooberChallenge } = this.challengesStore;
    if (!this.isEnabled) return null;
    return (this.isSeasonPassEnabled && currentSeasonPassDooberChallenge) || currentPersonalDooberEventChallenge;
  }

  private get hasDooberEvent(): boolean {
    const { currentPersonalDooberEventChallenge, currentSeasonPassDooberChallenge } = this.challengesStore;
    return (currentPersonalDooberEventChallenge ?? currentSeasonPassDooberChallenge) !== null;
  }

  readonly assignDooberEventChallenge = action((challenge: ChallengeModel | null | undefined): void => {
    this.currentSeasonChallenge =
      (challenge && new PersonalDooberEventChallengeModel(challenge as PersonalChallengeModel)) ?? null;
  });

  // Learning of them

  private async begin(): Promise<void> {
    const isSamePlayer = samePlayer();
    try {
      await learnSwitches(this);
    } catch (error) {
      return this.loggingService.error('PersonalGoalsStore fetchOptimizations', error);
    }
    if (!isSamePlayer() || !this.isReady || !this.isEnabled || this.hasAskedForChallenges) return;
    // Asked once more meanwhile, it would seem answered at once.
    await (this.firstQuestion ??= this.fetchPersonalChallenges(false));
    if (isSamePlayer()) runInAction(() => (this.hasAskedForChallenges = true));
  }

  /** Never fails. Without `force` an answer of the last minutes will do. */
  async fetchPersonalChallenges(force: boolean): Promise<void> {
    const freshness = this.configStore.getNumber('ChallengeGetPersonalChallengesStalenessIntervalInSec');
    try {
      await this.loadPersonalChallenges(force ? 0 : freshness);
    } catch (error) {
      this.loggingService.error('PersonalGoalsStore fetchPersonalChallenges', error);
    }
  }

  private readonly learnAnew = async (): Promise<void> => {
    if (this.isReady && this.isEnabled) await this.loadPersonalChallenges(0);
  };

  private async loadPersonalChallenges(freshness: number): Promise<void> {
    const isSamePlayer = samePlayer();
    await this.whenInitialized;
    await this.userStore.whenLoggedInUser;
    if (!isSamePlayer()) return;
    const confirmPoints = this.claims.noteQuestion();
    const response = await this.userService.fetchPersonalChallenges(freshness);
    if (!response) return;
    confirmPoints();
    if (this.isEnabled && this.isReady) verifyDailyGoalsChallengeExists(response);
  }

  private fetchNextWeekly(): void {
    clearTimeout(this.weeklyTimer);
    this.weeklyTimer = setTimeout(() => void this.fetchPersonalChallenges(true), kUntilNextWeekly);
  }

  /** For the servers, which choose the player's experiments. */
  async provideAttributes(): Promise<{ 'request.custom.pgl_enabled': boolean }> {
    return { 'request.custom.pgl_enabled': this.isEnabled };
  }

  getDebugName(): string {
    return this.name;
  }

  // Challenges

  get personalChallenges(): readonly PersonalChallengeModel[] {
    return this.challengesStore.personalChallenges as readonly PersonalChallengeModel[];
  }

  getChallenge(challengeId: number): PersonalChallengeModel | undefined {
    return this.personalChallenges.find(({ id }) => id === challengeId);
  }

  @computed get currentPersonalWeeklyChallenge(): PersonalChallengeModel | undefined {
    return this.personalChallenges.find(
      ({ isActive, type }) => type === ChallengeType.PersonalWeeklyChallenge && isActive,
    );
  }

  // Rewards that wait

  /** The bar shows more than the server has told: points that were just claimed. */
  get hasUnconfirmedPoints(): boolean {
    return this.claims.hasUnconfirmedPoints;
  }

  /** Those of the VIP side wait until the player has it. */
  get allClaimables(): Claimables {
    return this.claims.allClaimables.filter(({ challengeId }) => {
      const challenge = this.getChallenge(challengeId);
      return !challenge || !isPremiumChallengeLocked(challenge);
    });
  }

  /** Also those that the player has just claimed. */
  getGoalClaimables(challengeId: number, goalIndex: number): Claimables {
    return this.claims.ofGoal(challengeId, goalIndex);
  }

  getChallengeClaimables(challengeId: number): Claimables {
    return this.allClaimables.filter(claimable => claimable.challengeId === challengeId && !claimable.isAcknowledged);
  }

  /** Goes to the server a moment later, with others that follow. A claim that fails is offered again. */
  claimPersonalGoalClaimables(claimables: Claimables): void {
    this.claims.claim(claimables);
  }

  /** Boxes that the full bar has paid. */
  @computed get personalDooberEventMysteryBoxes(): readonly MysteryBoxModel[] {
    return this.getPersonalDooberEventClaimables().flatMap(({ id }) => {
      const box = this.mysteryBoxStore.getMysteryBoxFromClaimableId(id);
      return box && !box.isAcknowledged ? box : [];
    });
  }

  getPersonalDooberEventClaimables(): readonly ClaimableItemModel[] {
    return this.economyStore.rewards.unclaimedPersonalDooberEventItems;
  }

  get mysteryBoxPreviewRewards(): readonly RollPreview[] | null {
    return this.levelUpReward ? this.mysteryBoxStore.getMysteryBoxPreviewRewards(this.levelUpReward) : null;
  }

  /** Until the first reward lapses, also one of the club; 0 where none does. Observable. */
  get timeUntilFirstClaimableGoalExpiration(): number {
    const waiting = this.allClaimables.filter(({ isAcknowledged }) => !isAcknowledged);
    const club = findClubGoals();
    const clubEnd = club?.hasEligibleMilestone ? (club.sharedGoalData?.endDate ?? 0) * kSecondInMillis : 0;
    const ends = [...waiting.map(({ goalDeadline }) => goalDeadline), clubEnd];
    const times = ends.map(end => TimeUtils.timeUntil(end, kMinuteInMillis)).filter(time => time > 0);
    return times.length > 0 ? Math.min(...times) : 0;
  }
}

type Claimables = readonly PersonalGoalClaimableModel[];

declare module '@/core/container/Token' {
  interface Bound {
    PersonalGoalsStore: PersonalGoalsStore;
  }
}
