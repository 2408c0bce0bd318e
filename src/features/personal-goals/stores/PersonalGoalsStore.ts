import { action, compareStructural, computed, observable, observableRef } from 'mobx';
import { BridgeObservable } from '@/core/bridge/BridgeObservable';
import { BridgeObservableNames } from '@/core/bridge/BridgeObservableNames';
import type { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { ApplicationState } from '@/core/life-cycle/ApplicationState';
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
import { isClubGoalLocked, isPremiumChallengeLocked } from './goalLocks';
import { MissedRewards } from './MissedRewards';
import { ToldGoals } from './ToldGoals';

/** What points fill up. */
const dooberEvents: readonly ChallengeType[] = [ChallengeType.PersonalDooberEvent, ChallengeType.SeasonPassDooberEvent];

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

  /** What the points of goals fill up. */
  @observableRef accessor currentSeasonChallenge: PersonalDooberEventChallengeModel | null = null;

  private readonly claims = new GoalClaims(() => void this.fetchPersonalChallenges(true));
  readonly told = new ToldGoals(this, this.claims);
  private readonly missedRewards = new MissedRewards();

  constructor(
    private readonly challengesStore = inject(DomainStoreTypes.Challenges),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly mysteryBoxStore = inject(DomainStoreTypes.MysteryBox),
    private readonly appLifeCycleStore = inject(DomainStoreTypes.AppLifeCycle),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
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
      afterGap: this.told.fetchAnew,
    });
    const circumstances = () => ({
      player: this.userStore.loggedInUser?.id,
      isEnabled: this.isEnabled,
      isReady: this.isReady,
      isSeasonPassEnabled: this.isSeasonPassEnabled,
    });
    this.follow('init', circumstances, ({ player }) => player && void this.told.find(), { equals: compareStructural });
    this.follow(
      'setupExtraWeeklyChallengeFetch',
      () => (this.hasHydratedChallenges ? this.currentPersonalWeeklyChallenge?.isCompleted : undefined),
      (isCompleted, wasCompleted) => isCompleted && wasCompleted === false && this.told.fetchNextWeekly(),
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
    this.claims.forgetPlayer();
    this.told.forgetPlayer();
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

  readonly assignDooberEventChallenge = action((challenge: ChallengeModel | null | undefined): void => {
    this.currentSeasonChallenge =
      (challenge && new PersonalDooberEventChallengeModel(challenge as PersonalChallengeModel)) ?? null;
  });

  get hasFetchedNativeOptimization(): boolean {
    return this.told.switches.isKnown;
  }
  /** The goals are known, and what their points fill up. */
  get hasHydratedChallenges(): boolean {
    return this.told.list.isKnown && this.personalChallenges.some(({ type }) => dooberEvents.includes(type));
  }

  /** Never fails. Without `force` an answer of the last minutes will do. */
  fetchPersonalChallenges(force: boolean): Promise<void> {
    return this.told.fetch(force);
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

  /** Those of the VIP side and of clubs wait until the player is there. */
  get allClaimables(): Claimables {
    return this.claims.allClaimables.filter(({ challengeId, goalIndex }) => {
      const challenge = this.getChallenge(challengeId);
      const goal = challenge?.progress.find(({ index }) => index === goalIndex);
      return !challenge || !(isPremiumChallengeLocked(challenge) || (goal && isClubGoalLocked(goal)));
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
