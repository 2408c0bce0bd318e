import { action, computed, observableRef, runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { raw, serialisable } from '@/core/model';
import { TrophySourcesType } from '@/features/clubs';
import { loadDocument } from '../../loadDocument';
import { botTrophiesIn, type ThresholdTrophies, thresholdsIn } from '../models/awards';
import { BoostState } from '../models/BoostState';
import { GuildsLeaderboardTrophyConfigModel } from '../models/GuildsLeaderboardTrophyConfigModel';
import { furtherPlace, type MasteryPlace } from './MasteryPlace';
import { TrophyBoost } from './TrophyBoost';

interface SharedState {
  readonly masteryPlace?: MasteryPlace | null;
}

/** What brings the club trophies, and how many. The server gives them; `GuildsLeaderboardStore` counts them. */
export class GuildsTrophyStore extends InjectableBase {
  /** The same on all of the player's devices. */
  @serialisable(raw()) @observableRef accessor masteryPlace: MasteryPlace | null = null;

  readonly trophyConfigModel = new GuildsLeaderboardTrophyConfigModel();
  private readonly boost = new TrophyBoost();
  readonly getDurationForBoostPackage = this.boost.durationOfPackage;
  readonly getDurationForBoostProduct = this.boost.durationOf;
  readonly handleBoostPurchaseResponse = this.boost.handlePurchase;
  readonly optimisticallyIncrementBoostTime = this.boost.extend;

  constructor(
    private readonly leaderboardStore = inject(DomainStoreTypes.GuildsLeaderboard),
    private readonly guildsStore = inject(DomainStoreTypes.Guilds),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly guildsService = inject(ServiceTypes.Guilds),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
  ) {
    super(DomainStoreTypes.GuildsTrophy);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.follow(
      'guildLeaderboardTrophyConfigUrl',
      () => this.guildLeaderboardTrophiesConfigUrl,
      this.fetchGuildLeaderboardTrophyConfig,
    );
    this.follow(
      'currentGuildId',
      () => this.isPlaceWanted,
      isWanted => isWanted && this.setCurrentMasteryTrophyProgressIndex(),
    );
    // What is won without a club brings none a trophy, also where the player comes back to the same one.
    this.follow(
      'hasLeftGuild',
      () => this.guildsStore.currentUserGuildFetched && !this.guildsStore.hasCurrentGuild,
      hasLeft => hasLeft && runInAction(() => (this.masteryPlace = null)),
    );
  }

  override forgetPlayer(): void {
    this.trophyConfigModel.forget();
  }

  // What each source brings

  /** Empty where there is none. */
  get guildLeaderboardTrophiesConfigUrl(): string {
    const variables = this.optimizationStore.getOptimization(WarmLaunchOptimizations.GuildsLeaderboard);
    return this.leaderboardStore.isEnabled ? variables.getVariable('trophies_config_url') : '';
  }
  /** Goes on until the document is there. Never fails. */
  readonly fetchGuildLeaderboardTrophyConfig = (): Promise<void> =>
    loadDocument({
      tag: 'GuildsTrophyStore fetchGuildLeaderboardTrophyConfig',
      address: () => this.guildLeaderboardTrophiesConfigUrl,
      fetch: this.guildsService.fetchGuildLeaderboardTrophyConfig,
      take: this.updateGuildLeaderboardTrophyConfigModel,
    });
  readonly updateGuildLeaderboardTrophyConfigModel = (document: Readonly<Record<string, unknown>> | null): void =>
    this.trophyConfigModel.update(document);

  /** As the document has it: it may hold anything. */
  readonly valueFor = (source: TrophySourcesType): unknown => this.trophyConfigModel.trophySources.get(source);

  /** The player has a club that plays for them. */
  get canEarnTrophies(): boolean {
    return this.leaderboardStore.isEnabled && this.guildsStore.hasCurrentGuild;
  }

  @computed private get botTrophies(): ReadonlyMap<number, number> {
    const rows = botTrophiesIn(this.valueFor(TrophySourcesType.TrophySourceSoloChallengeGameDefeatBot));
    return new Map(rows.map(({ index, trophies }) => [index, trophies]));
  }
  /** By its place among the bots of all ladders. */
  readonly trophiesForBot = (place: number): number => this.botTrophies.get(place) ?? 0;

  get watchToEarnTrophyReward(): number {
    return Number(this.valueFor(TrophySourcesType.TrophySourceWatchToEarn)) || 0;
  }

  // Stars of the solo series

  /** From the lowest on. */
  @computed get soloChallengeMasteryThresholds(): readonly ThresholdTrophies[] {
    return thresholdsIn(this.valueFor(TrophySourcesType.TrophySourceSoloChallengeGameCumulativeMasteryStars));
  }
  private get series() {
    return DependencyContainer.find(DomainStoreTypes.SoloChallenge)?.currentChallengeSequence;
  }
  /** The stars of the running series. */
  get aggregatedMasteryProgress(): number {
    return this.series?.masteryProgress ?? 0;
  }

  /** What was won before the player came into the club has brought it nothing. */
  get hasChangedGuild(): boolean {
    return this.masteryPlace?.guildId !== this.guildsStore.currentGuild?.guildId;
  }
  private get isPlaceCurrent(): boolean {
    return !this.hasChangedGuild && this.masteryPlace?.seriesId === this.series?.challengeModel.id;
  }
  private get isPlaceWanted(): boolean {
    const isKnown = this.series !== undefined && this.series !== null && this.soloChallengeMasteryThresholds.length > 0;
    return isKnown && this.guildsStore.hasCurrentGuild && !this.isPlaceCurrent;
  }

  /** The first threshold whose trophies the player has not seen. -1 after the last, and while it is unknown. */
  get soloChallengeMasteryTrophyProgressIndex(): number {
    return this.isPlaceCurrent ? (this.masteryPlace?.index ?? -1) : -1;
  }
  readonly setSoloChallengeMasteryTrophyProgressIndex = action((index: number): void => {
    const { series } = this;
    const { currentGuild } = this.guildsStore;
    if (series && currentGuild) {
      this.masteryPlace = { guildId: currentGuild.guildId, seriesId: series.challengeModel.id, index };
    }
  });
  /** A new series begins with the first threshold, a new club with the first that the player has not reached. */
  readonly setCurrentMasteryTrophyProgressIndex = (): void => {
    const next = this.soloChallengeMasteryThresholds.findIndex(
      ({ threshold }) => threshold > this.aggregatedMasteryProgress,
    );
    this.setSoloChallengeMasteryTrophyProgressIndex(this.hasChangedGuild ? next : 0);
  };

  // The club's boost

  get isTrophyBoostEnabled(): boolean {
    return this.boost.isEnabled;
  }
  get trophyBoostPackageModels() {
    return this.boost.packages;
  }
  get trophyBoostMultiplier(): number {
    return this.boost.multiplier;
  }
  /** In seconds. */
  get trophyBoostExpiration(): number {
    return this.boost.expiration;
  }
  get boostState(): BoostState {
    return this.boost.state;
  }
  get isTrophyBoostActive(): boolean {
    return this.boostState !== BoostState.Inactive;
  }
  /** The club has been told of its boost. */
  get isTrophyBoostChatOnCooldown(): boolean {
    return this.isTrophyBoostActive;
  }

  // On every device

  buildLocalData(): SharedState {
    return { masteryPlace: this.masteryPlace };
  }
  @action mergeStorageBlobWithLocal({ masteryPlace }: SharedState): void {
    if (masteryPlace) this.masteryPlace = furtherPlace(this.masteryPlace, masteryPlace);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GuildsTrophyStore: GuildsTrophyStore;
  }
}
