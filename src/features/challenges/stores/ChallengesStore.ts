import { action, computed, observable } from 'mobx';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { ApplicationState } from '@/core/life-cycle/ApplicationState';
import { CatchUp } from '@/core/life-cycle/CatchUp';
import { Told } from '@/core/life-cycle/Told';
import { challengeObject, mapAsArray, serialisable } from '@/core/model';
import { WhirraCommandiPubType } from '@/net/realtime/WhirraCommand';
import { ChallengeGroup, ChallengeStatus, isMinigameType, isPersonalType } from '../models/challengeKinds';
import { ChallengeModel, copiedChallenges } from '../models/ChallengeModel';
import type { IChallengeResponse, IChallengesResponse } from '../models/ChallengeRecord';
import { isOutdated } from '../models/challengeRecords';
import { ChallengeUtils } from '../models/ChallengeUtils';
import { PersonalChallengeModel } from '../models/PersonalChallengeModel';
import { PersonalDailyGoalChallengeModel } from '../models/PersonalDailyGoalChallengeModel';
import { getEarliestActiveChallenge, getMostRecentlyExpiredChallenge } from '../models/selectChallenge';
import { ChallengeAnswers, type Scope } from './ChallengeAnswers';
import { ChallengeChoices } from './ChallengeChoices';
import { ChallengeDrafts } from './ChallengeDrafts';
import { EndedChallenges } from './EndedChallenges';
import { ProgressMessages } from './ProgressMessages';

type Types = readonly ChallengeType[];
type Challenges = readonly ChallengeModel[];

const { Published } = ChallengeStatus;

/** All challenges that the server has for the player: what others show of them they read here. */
export class ChallengesStore extends InjectableBase {
  @serialisable(mapAsArray(challengeObject(), 'id'), { serverCopy: copiedChallenges })
  readonly challengeMap = observable.map<number, ChallengeModel>([], { deep: false });
  /** Which challenges show: developers switch to the drafts. Seasons and minigames have filters of their own. */
  @serialisable() @observable accessor activeChallengeStatus: ChallengeStatus = Published;
  @serialisable() @observable accessor seasonPassChallengeStatus: ChallengeStatus = Published;
  @serialisable() @observable accessor minigameChallengeStatus: ChallengeStatus = Published;
  @serialisable() @observable accessor weeklyChallengeOptedOut = false;

  /** Whether the server has listed the challenges of all players in this launch: what is missing then does not exist. */
  readonly listed = new Told({
    ask: () => this.fetchAll(),
    isWanted: () => this.presentPlayerId !== undefined,
    onFailure: error => this.loggingService.warn('ChallengesStore learnAll', error),
  });
  readonly catchUp = new CatchUp(() => this.fetchAll());

  private readonly drafts = new ChallengeDrafts(this);
  private readonly answers = new ChallengeAnswers(this);
  private readonly choices = new ChallengeChoices(this);
  private readonly endedChallenges = new EndedChallenges(
    () => this.challenges.filter(({ group, isExpired }) => group === ChallengeGroup.Classic && isExpired),
    types => this.refreshClassicChallengesByType(types, true),
  );

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly whirraService = inject(ServiceTypes.Whirra),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly appLifeCycleStore = inject(DomainStoreTypes.AppLifeCycle),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
  ) {
    super(DomainStoreTypes.Challenges);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(PyxoEvent.GetHubixUsersChallengesPersonal, (response: unknown) =>
      this.answers.take(response, { isPersonal: true, shouldPrune: true }),
    );
    this.eventEmitterService.addListener(PyxoEvent.PostCasualGameRecordProgress, this.handleCasualGame);
    this.whirraService.registeriPubListener({
      object: this,
      type: WhirraCommandiPubType.hubixChallengeProgress,
      onResponse: new ProgressMessages(this, this.loggingService).handle,
      afterGap: this.learnAll,
    });
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.drafts.hideFromPlayers();
    const newcomer = () => (this.listed.isKnown ? undefined : this.presentPlayerId);
    this.follow('shouldFetchChallenges', newcomer, id => id !== undefined && void this.listed.find());
  }

  override forgetPlayer(): void {
    this.endedChallenges.forget();
    this.answers.forget();
    this.listed.forget();
    this.catchUp.forget();
  }

  // Which challenges there are

  @computed get challenges(): Challenges {
    return [...this.challengeMap.values()].filter(({ status, type }) => status === this.statusFor(type));
  }

  private statusFor(type: ChallengeType): ChallengeStatus {
    if (type === ChallengeType.SeasonPassDooberEvent) return this.seasonPassChallengeStatus;
    return isMinigameType(type) ? this.minigameChallengeStatus : this.activeChallengeStatus;
  }

  /** Finds challenges that do not show, too. */
  getChallengeById(id: number): ChallengeModel | undefined {
    return this.challengeMap.get(id);
  }

  /** The running challenge that began first, or null when none runs. */
  private currentOf(type: ChallengeType): ChallengeModel | null {
    return getEarliestActiveChallenge(this.allOf(type));
  }

  private allOf(type: ChallengeType): Challenges {
    return this.challenges.filter(challenge => challenge.type === type);
  }

  @computed get currentWeeklyChallenge(): ChallengeModel | null {
    return this.currentOf(ChallengeType.Weekly);
  }
  @computed get currentDailyGoalChallenge(): ChallengeModel | null {
    return this.currentOf(ChallengeType.DailyGoal);
  }
  @computed get currentSoloChallenge(): ChallengeModel | null {
    return this.currentOf(ChallengeType.SoloSeries);
  }
  @computed get currentSoloChallengeSequence(): ChallengeModel | null {
    return this.currentOf(ChallengeType.SoloSeriesSequence);
  }
  @computed get currentDooberEventChallenge(): ChallengeModel | null {
    return this.currentOf(ChallengeType.DooberEvent);
  }
  @computed get currentMultipleEventChallenge(): ChallengeModel | null {
    return this.currentOf(ChallengeType.MultipleEventChallenge);
  }
  @computed get currentDailyChallenge(): ChallengeModel | null {
    return this.currentOf(ChallengeType.DailyChallenge);
  }
  @computed get currentQuickPlayEventsChallenge(): ChallengeModel | null {
    return this.currentOf(ChallengeType.QuickPlayEvent);
  }
  @computed get currentPersonalDooberEventChallenge(): ChallengeModel | null {
    return this.currentOf(ChallengeType.PersonalDooberEvent);
  }
  @computed get currentSeasonPassDooberChallenge(): ChallengeModel | null {
    return this.currentOf(ChallengeType.SeasonPassDooberEvent);
  }

  @computed get soloChallenges(): Challenges {
    return this.allOf(ChallengeType.SoloSeries);
  }
  @computed get soloChallengeSequences(): Challenges {
    return this.allOf(ChallengeType.SoloSeriesSequence);
  }
  @computed get currentFlashEventChallenges(): Challenges {
    return this.startedFlashEventChallenges.filter(({ isActive }) => isActive);
  }
  /** With those that have ended, as long as a reward waits. */
  @computed get startedFlashEventChallenges(): Challenges {
    return this.allOf(ChallengeType.FlashEvent).filter(({ isUpcoming }) => !isUpcoming);
  }
  /** With those that have ended, as long as the server lists them: a reward may wait. */
  @computed get currentCasualGameEventChallenges(): Challenges {
    return this.allOf(ChallengeType.CasualGameEvent).filter(({ isUpcoming }) => !isUpcoming);
  }
  /** With those that have ended, until the minigames let go of them. */
  @computed get minigameEvents(): Challenges {
    return this.allOf(ChallengeType.MinigameEventChallenge);
  }
  @computed get minigameResourceEvents(): Challenges {
    return this.allOf(ChallengeType.MinigameEventResourceChallenge);
  }
  @computed get personalChallenges(): Challenges {
    return this.challenges.filter(({ group }) => group === ChallengeGroup.Personal);
  }

  get allCurrentChallenges(): Challenges {
    const single = [
      this.currentWeeklyChallenge,
      this.currentDailyGoalChallenge,
      this.currentSoloChallenge,
      this.currentSoloChallengeSequence,
      this.currentDooberEventChallenge,
      this.currentMultipleEventChallenge,
      this.currentDailyChallenge,
    ];
    return [
      ...single,
      ...this.currentFlashEventChallenges,
      ...this.currentCasualGameEventChallenges,
      this.currentQuickPlayEventsChallenge,
      ...this.minigameResourceEvents,
      ...this.minigameEvents,
    ].filter(challenge => challenge !== null);
  }

  /** The one that gives the tiles of this set now. */
  getChallengeForFeatureEarnedTileset(tilesetId: string): ChallengeModel | undefined {
    return this.challenges.find(
      ({ configData, isActive }) => isActive && configData?.feature_earned_tile?.tileset_id === tilesetId,
    );
  }

  readonly getEarliestActiveChallenge = getEarliestActiveChallenge;
  readonly getMostRecentlyExpiredChallenge = getMostRecentlyExpiredChallenge;
  readonly isPersonalChallenge = isPersonalType;

  // Asking for them

  /** The player who is there to see them, on a device with a network. */
  private get presentPlayerId(): number | undefined {
    const isPresent = this.appLifeCycleStore.appState === ApplicationState.Active && this.connectivityStore.isOnline;
    return isPresent ? this.userStore.loggedInUser?.id : undefined;
  }

  /** Fails where the server does not tell. */
  private readonly learnAll = async (): Promise<void> => {
    if (this.presentPlayerId !== undefined) await this.fetchAll();
  };

  private async fetchAll(): Promise<void> {
    await this.answers.fetch({ force: true, shouldPrune: true });
    this.endedChallenges.follow();
  }

  /** Never fails. */
  async fetchClassicChallenges({ force = false, shouldPrune = false } = {}): Promise<void> {
    try {
      await this.answers.fetch({ force, shouldPrune });
    } catch (error) {
      this.loggingService.error(`${this.name} fetchClassicChallenges`, error);
    }
  }

  /** Null where the same was asked a moment ago. */
  refreshClassicChallengesByType(types: Types, force: boolean): Promise<IChallengesResponse | null> {
    return this.answers.fetch({ types, force, shouldPrune: true });
  }

  refreshClassicChallengesById(ids: readonly number[], force: boolean): Promise<IChallengesResponse | null> {
    return this.answers.fetch({ ids, force });
  }

  // Changing them

  createChallengeModelByType(type: ChallengeType): ChallengeModel {
    if (type === ChallengeType.PersonalDailyGoal) return new PersonalDailyGoalChallengeModel();
    return isPersonalType(type) ? new PersonalChallengeModel() : new ChallengeModel();
  }

  /** An older record than what is known changes nothing. */
  @action updateChallenge(record: IChallengeResponse, isPersonal = false): ChallengeModel {
    const challenge = this.challengeMap.get(record.id) ?? this.createChallengeModelByType(record.type);
    if (!isOutdated(record, challenge)) {
      challenge.update(record);
      ChallengeUtils.updateChallengeRewardsFromResponse(challenge, record);
    }
    if (isPersonal) challenge.group = ChallengeGroup.Personal;
    this.challengeMap.set(record.id, challenge);
    return challenge;
  }

  /** Lets go of those that a list lacks. */
  @action pruneStaleChallenges({ challenges }: IChallengesResponse, isPersonal: boolean, scope?: Scope): void {
    const listed = new Set(challenges.map(challenge => challenge?.id));
    const group = isPersonal ? ChallengeGroup.Personal : ChallengeGroup.Classic;
    for (const [id, challenge] of this.challengeMap) {
      if (!listed.has(id) && this.answers.isStale(challenge, group, scope)) this.challengeMap.delete(id);
    }
  }

  pruneChallenge(id: number): void {
    this.challengeMap.delete(id);
  }

  private readonly handleCasualGame = (response: { readonly challenge?: unknown }): void => {
    this.answers.take({ challenges: [response.challenge ?? response] }, {});
  };

  // What the player wants

  readonly optIn = this.choices.optIn;
  readonly optOut = this.choices.optOut;

  // For developers

  readonly toggleActiveChallengeStatus = this.drafts.toggleActiveChallengeStatus;
  readonly toggleSeasonPassChallengeStatus = this.drafts.toggleSeasonPassChallengeStatus;
  readonly toggleMinigameChallengeStatus = this.drafts.toggleMinigameChallengeStatus;
  readonly updateActiveChallengeStatus = this.drafts.updateActiveChallengeStatus;
  readonly updateSeasonPassChallengeStatus = this.drafts.updateSeasonPassChallengeStatus;
  readonly updateMinigameChallengeStatus = this.drafts.updateMinigameChallengeStatus;

  debugHandleFetchChallengesSuccess(response: IChallengesResponse): void {
    this.answers.take(response, {});
  }

  debugUpdateChallenge(record: IChallengeResponse, isPersonal = false): ChallengeModel {
    return this.updateChallenge(record, isPersonal);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    ChallengesStore: ChallengesStore;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [PyxoEvent.GetHubixUsersChallengesPersonal]: [answer: unknown];
    [PyxoEvent.PostCasualGameRecordProgress]: [answer: { readonly challenge?: unknown }];
  }
}
