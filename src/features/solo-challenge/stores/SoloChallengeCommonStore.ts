import { action, compareStructural, observable, observableRef, runInAction, when } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { onReturn } from '@/core/events/onReturn';
import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { insist } from '@/core/life-cycle/insist';
import { samePlayer, staysFor } from '@/core/life-cycle/samePlayer';
import { date, raw, serialisable } from '@/core/model';
import { DateUtils } from '@/core/time/DateUtils';
import { TimeUtils } from '@/core/time/TimeUtils';
import { type GrantAnswer, wasGrantedBefore } from '@/features/economy';
import { EnergyType } from '@/features/energy';
import type { GameModel } from '@/features/games';
import { isLastingRefusal } from '@/net/request/isRefusal';
import type { SoloSeriesEnergyRules } from '../experimentDefaults';
import { SoloChallengeMultiType } from '../models/SoloChallengeMultiType';
import { SoloChallengeTaxonomy, SoloChallengeTokensGrantType } from '../SoloChallengeTaxonomy';
import { setEnergyRules } from './energyRules';
import type { SoloChallengeStore } from './SoloChallengeStore';

const { SoloSeriesEnergy } = EnergyType;

/** The first tokens, for everybody. */
const kFirstTokensPackage = 'lrm3_solochallenge_token_grant';

/** What the board explains once. */
export type Explanation = 'tickets' | 'streak' | 'streak_bonus';

/** What all kinds of ladders share: tickets, tokens, and what the player has been told of them. */
export class SoloChallengeCommonStore extends InjectableBase {
  @serialisable() @observable accessor hasReceivedTokensFTUEGrant = false;
  @serialisable() @observable accessor hasSeenTokensFTUE = false;
  @serialisable() @observable accessor hasSeenTokensCellFTUE = false;
  /** Reset as soon as a ticket is missing: the tooltip comes back when all are there again. */
  @serialisable() @observable accessor hasSeenSoloChallengeMaxCapTooltip = false;
  @serialisable() @observable accessor hasSeenSoloChallengeOverCapTooltipFTUE = false;
  @serialisable(raw()) @observableRef accessor explained: readonly Explanation[] = [];
  /** Earlier versions kept the flags for tokens in another store. */
  @serialisable() @observable accessor isTokensFTUEDataMigrated = false;
  @serialisable(date()) @observableRef accessor lastSessionRecordedTime: Date | null = null;
  /** For developers: the status with which the server has refused the first tokens. */
  debugLastFTUEGrantError: number | undefined;

  constructor(
    readonly mainSoloChallengeStore = inject(DomainStoreTypes.SoloChallenge),
    readonly flashSoloChallengeStore = inject(DomainStoreTypes.FlashSoloChallenge),
    private readonly remoteStorageStore = inject(DomainStoreTypes.RemoteStorage),
    private readonly energyStore = inject(DomainStoreTypes.Energy),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly challengesStore = inject(DomainStoreTypes.Challenges),
  ) {
    super(DomainStoreTypes.SoloChallengeCommon);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.follow(
      'firstTokens',
      // The server gives them to the player who is named.
      () => this.isAnySoloChallengeEnabled && this.userStore.loggedInUser !== null,
      isKnown => isKnown && void this.prepareTokens(),
    );
    this.follow('energyRules', () => this.optimizationEnergyExperimentModel, this.updateSoloSeriesEnergyConfiguration, {
      equals: compareStructural,
    });
    this.follow(
      'soloSeriesEnergyValue',
      () => this.energyStore.isEnergyAtMaxCap(SoloSeriesEnergy),
      isAtCap => !isAtCap && this.setHasSeenSoloChallengeMaxCapTooltip(false),
    );
    this.eventEmitterService.addListener(HybridAppEvents.SoloChallengeFetchRequested, this.refreshChallenge);
    onReturn(this.recordSessionStart);
    this.follow('player', () => this.userStore.loggedInUser?.id, this.recordSessionStart);
  }

  override forgetPlayer(): void {
    this.debugLastFTUEGrantError = undefined;
  }

  // The same on every device

  buildLocalData() {
    return {
      hasReceivedTokensFTUEGrant: this.hasReceivedTokensFTUEGrant,
      hasSeenTokensFTUE: this.hasSeenTokensFTUE,
      hasSeenTokensCellFTUE: this.hasSeenTokensCellFTUE,
      hasSeenSoloChallengeMaxCapTooltip: this.hasSeenSoloChallengeMaxCapTooltip,
      hasSeenSoloChallengeOverTheCapTooltipFTUE: this.hasSeenSoloChallengeOverCapTooltipFTUE,
      isTokensFTUEDataMigrated: this.isTokensFTUEDataMigrated,
      explained: this.explained,
    };
  }

  /** Older versions of the app do not know all of it. */
  mergeStorageBlobWithLocal(part: Partial<ReturnType<SoloChallengeCommonStore['buildLocalData']>>): void {
    const known = { ...this.buildLocalData(), ...part };
    this.hasReceivedTokensFTUEGrant = known.hasReceivedTokensFTUEGrant;
    this.hasSeenTokensFTUE = known.hasSeenTokensFTUE;
    this.hasSeenTokensCellFTUE = known.hasSeenTokensCellFTUE;
    this.hasSeenSoloChallengeMaxCapTooltip = known.hasSeenSoloChallengeMaxCapTooltip;
    this.hasSeenSoloChallengeOverCapTooltipFTUE = known.hasSeenSoloChallengeOverTheCapTooltipFTUE;
    this.isTokensFTUEDataMigrated = known.isTokensFTUEDataMigrated;
    this.explained = known.explained;
  }

  // Which ladders

  getStoreByMultiType(type: SoloChallengeMultiType): SoloChallengeStore {
    return type === SoloChallengeMultiType.FLASH ? this.flashSoloChallengeStore : this.mainSoloChallengeStore;
  }

  /** The main ladders, unless the id is that of the others, or of their sequence. */
  getTypeByChallengeId(id: number): SoloChallengeMultiType {
    const { currentChallengeSequence: flash } = this.flashSoloChallengeStore;
    const isFlash = flash?.challengeModel.id === id || flash?.findSoloChallengeById(id) !== undefined;
    return isFlash ? SoloChallengeMultiType.FLASH : SoloChallengeMultiType.MAIN;
  }

  getStoreByChallengeId(id: number): SoloChallengeStore {
    return this.getStoreByMultiType(this.getTypeByChallengeId(id));
  }

  getStoreByGame({ game_data, id, isFakeHubixGame }: GameModel): SoloChallengeStore {
    const { challenge_id } = game_data;
    if (challenge_id) return this.getStoreByChallengeId(challenge_id);
    const message = `Game [${id}] missing challengeId, cannot determine store to use`;
    if (!isFakeHubixGame) this.loggingService.error('SoloChallengeCommonStore getStoreByGame', message);
    return this.mainSoloChallengeStore;
  }

  get isAnySoloChallengeEnabled(): boolean {
    return this.mainSoloChallengeStore.isEnabled || this.flashSoloChallengeStore.isEnabled;
  }

  private readonly refreshChallenge = async ({ challengeId }: { readonly challengeId?: number }): Promise<void> => {
    const tag = 'SoloChallengeCommonStore refreshChallenge';
    if (!challengeId) return this.loggingService.error(tag, 'Missing challengeId');
    const stores = [this.mainSoloChallengeStore, this.flashSoloChallengeStore];
    const ids = [challengeId, ...stores.flatMap(store => store.sequenceIdsOf(challengeId))];
    try {
      await this.challengesStore.refreshClassicChallengesById(ids, true);
    } catch (error) {
      this.loggingService.warn(tag, error);
    }
  };

  // Tickets

  get optimizationMultipleSoloChallenge() {
    return this.optimizationStore.getOptimization(WarmLaunchOptimizations.MultipleSoloChallenge);
  }

  get optimizationMultiLadder() {
    return this.mainSoloChallengeStore.optimization;
  }

  get optimizationEnergyExperimentModel(): Partial<SoloSeriesEnergyRules> {
    const { optimizationMultipleSoloChallenge: flash } = this;
    const rules = flash.getVariable('enabled') ? flash.getVariable('energy') : undefined;
    return rules && Object.keys(rules).length > 0 ? rules : this.optimizationMultiLadder.getVariable('energy');
  }

  get isSoloSeriesEnergyEnabled(): boolean {
    const stores = [this.mainSoloChallengeStore, this.flashSoloChallengeStore];
    return stores.some(store => store.isEnabled && store.isSoloSeriesEnergyEnabled);
  }

  get soloSeriesEnergyValue(): number {
    return this.energyStore.energy(SoloSeriesEnergy);
  }

  readonly updateSoloSeriesEnergyConfiguration = (rules = this.optimizationEnergyExperimentModel): void =>
    setEnergyRules(this.energyStore.getOrAddModel(SoloSeriesEnergy), rules, this.premiumEnergyRefillCooldown);

  /** How long the season pass's free refill rests, in seconds. */
  get premiumEnergyRefillCooldown(): number {
    return this.optimizationMultiLadder.getVariable('premium_energy_refill_cooldown');
  }

  get isPremiumEnergyRefillEnabled(): boolean {
    const hasPass = DependencyContainer.find(DomainStoreTypes.SeasonPass)?.hasVIPForCurrentSeason ?? false;
    return this.isSoloSeriesEnergyEnabled && this.premiumEnergyRefillCooldown > 0 && hasPass;
  }

  get energyNextPremiumRegenTime(): number {
    return this.energyStore.energyModel(SoloSeriesEnergy)?.nextPremiumRegenerationTime ?? 0;
  }

  get energyRefillWatchToEarnEnabled(): boolean {
    return this.isSoloSeriesEnergyEnabled && this.energyRefillWatchToEarnAmount > 0;
  }

  get energyRefillWatchToEarnAmount(): number {
    return this.optimizationMultiLadder.getVariable('energy_refill_w2e_amount');
  }

  // What the player has been told

  get shouldShowSoloChallengeMaxCapTooltip(): boolean {
    return this.energyStore.isEnergyAtMaxCap(SoloSeriesEnergy) && !this.hasSeenSoloChallengeMaxCapTooltip;
  }

  get shouldShowOverCapFTUETooltip(): boolean {
    return this.energyStore.isEnergyOverTheCap(SoloSeriesEnergy) && !this.hasSeenSoloChallengeOverCapTooltipFTUE;
  }

  @action markTokensFTUESeen(): void {
    this.hasSeenTokensFTUE = true;
  }
  @action markTokensCellFTUESeen(): void {
    this.hasSeenTokensCellFTUE = true;
  }
  @action markTokensFTUEGrantReceived(): void {
    this.hasReceivedTokensFTUEGrant = true;
  }
  @action markHasSeenSoloChallengeOverTheCapTooltipFTUE(): void {
    this.hasSeenSoloChallengeOverCapTooltipFTUE = true;
  }
  @action setHasSeenSoloChallengeMaxCapTooltip(hasSeen: boolean): void {
    this.hasSeenSoloChallengeMaxCapTooltip = hasSeen;
  }

  @action markExplained(topic: Explanation): void {
    this.explained = [...new Set([...this.explained, topic])];
  }

  // Tokens

  /** The server gives them once: where other devices stay unknown, it says whether they are still due. */
  private async prepareTokens(): Promise<void> {
    if (!(await staysFor(this.remoteStorageStore.knowsOtherDevices()))) return;
    if (!this.isTokensFTUEDataMigrated) this.migrateTokensFTUEData();
    const isWanted = () => !this.hasReceivedTokensFTUEGrant && this.userStore.loggedInUser !== null;
    await insist(this.grantFirstTokens, { isWanted });
  }

  @action migrateTokensFTUEData(): void {
    const { hasReceivedTokensFTUEGrant } = this.mainSoloChallengeStore.tokensFTUEMigrationData;
    this.hasReceivedTokensFTUEGrant = hasReceivedTokensFTUEGrant;
    this.hasSeenTokensFTUE = hasReceivedTokensFTUEGrant;
    this.hasSeenTokensCellFTUE = hasReceivedTokensFTUEGrant;
    this.isTokensFTUEDataMigrated = true;
  }

  /** Never fails. */
  attemptGrantTokensFTUEPackage(): Promise<GrantAnswer | undefined> {
    return this.grantFirstTokens().catch(() => undefined);
  }

  /** Fails as long as the server may still give them. */
  private readonly grantFirstTokens = async (): Promise<GrantAnswer | undefined> => {
    const isSamePlayer = samePlayer();
    try {
      const granted = await this.economyStore.grantPackage(kFirstTokensPackage);
      if (!granted) return undefined;
      this.economyStore.updatePackageProperties(kFirstTokensPackage, { purchased: true });
      const quantity = granted.package_products?.[0]?.quantity ?? 1;
      SoloChallengeTaxonomy.trackTokensGained(quantity, SoloChallengeTokensGrantType.FTUE, 'games_list_auto_pop');
      this.markTokensFTUEGrantReceived();
      return granted;
    } catch (failure) {
      if (!isSamePlayer()) return undefined;
      if (wasGrantedBefore(failure)) this.markTokensFTUEGrantReceived();
      else this.debugLastFTUEGrantError = (failure as { readonly status?: number }).status;
      if (!isLastingRefusal(failure)) throw failure;
      return undefined;
    }
  };

  /** Counted once a day. */
  private readonly recordSessionStart = async (): Promise<void> => {
    const isSamePlayer = samePlayer();
    if (!this.userStore.loggedInUser || DateUtils.isToday(this.lastSessionRecordedTime)) return;
    runInAction(() => (this.lastSessionRecordedTime = TimeUtils.serverDate));
    await when(() => this.economyStore.hasFetchedInventorySinceColdLaunch);
    if (isSamePlayer()) SoloChallengeTaxonomy.trackTokensSessionStart();
  };
}

declare module '@/core/container/Token' {
  interface Bound {
    SoloChallengeCommonStore: SoloChallengeCommonStore;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.SoloChallengeFetchRequested]: [series: { readonly challengeId?: number }];
  }
}
