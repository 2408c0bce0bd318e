import { action, computed, observable } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { serialisable } from '@/core/model';
import type { SeasonLevelReward } from '@/features/challenges';
import type { PersonalDooberEventChallengeModel } from '../models/PersonalDooberEventChallengeModel';
import { seasonOf } from '../models/seasonOf';
import { sendSeasonPassInboxMessage } from '../notices/seasonMessage';
import { SeasonNotices } from '../notices/SeasonNotices';
import { CoinCatchUp } from '../sale/stores/CoinCatchUp';
import { PassOffers } from '../sale/stores/PassOffers';
import { PassPerks } from '../sale/stores/PassPerks';
import { VipArrival } from '../sale/stores/VipArrival';
import { EarlierSeasons } from './EarlierSeasons';
import { ExclusiveRewards } from './ExclusiveRewards';
import { InventoryFetch } from './InventoryFetch';
import { levelAfterPoints, type LevelData } from './levelAfterPoints';
import { PointsAhead } from './PointsAhead';
import { SeasonClaimables } from './SeasonClaimables';
import { SeasonOnAllDevices } from './SeasonOnAllDevices';
import { SeasonProducts } from './SeasonProducts';
import { SeenSeasons } from './SeenSeasons';
import { isSeasonDecided, isVersionSupported, reportEnablement, whenGoalsKnown } from './seasonStart';

/** Points for developers. */
const kDebugPoints = { low: 50, high: 500 };

type Season = PersonalDooberEventChallengeModel | null;

/** Which season runs, how far the player is in it, and which rewards wait. */
export class SeasonPassStore extends InjectableBase {
  @serialisable() @observable accessor ftueSeen = false;
  /** The lowest free level to claim when the player bought the VIP side. */
  @serialisable() @observable accessor vipPurchasedAtEarliestFreeClaimableLevel: number | undefined;
  /** The last season whose start the player has seen, until they have seen its end; and when that was by the server's clock. */
  @serialisable() @observable accessor lastSeasonStartedId: number | undefined;
  @serialisable() @observable accessor lastSeasonTimestamp = 0;
  @serialisable() @observable accessor lastGrantedInitialFreeRewardPackageId = '';

  private readonly inventoryFetch = new InventoryFetch(() => this.currentSeasonPassChallenge);
  readonly fetchInventoryOnTimeout = this.inventoryFetch.start;

  private readonly pointsAhead = new PointsAhead();

  private readonly claimables = new SeasonClaimables(() => this.currentSeasonPassChallenge);
  readonly sortedLevelClaimableByRewardType = this.claimables.sortedLevelClaimableByRewardType;
  readonly getCurrentSeasonRewardClaimablesInRange = this.claimables.getCurrentSeasonRewardClaimablesInRange;
  readonly getClaimableForReward = this.claimables.getClaimableForReward;
  readonly isRewardClaimable = this.claimables.isRewardClaimable;
  readonly sortByClaimableStatus = this.claimables.sortByClaimableStatus;

  private readonly products = new SeasonProducts(this);
  readonly findCoinProductInPackage = this.products.findCoinProductInPackage;
  readonly findLevelRewardWithCoinProduct = this.products.findLevelRewardWithCoinProduct;
  readonly hasCoinProductInReward = this.products.hasCoinProductInReward;
  readonly hasCoinProductAtLevel = this.products.hasCoinProductAtLevel;
  readonly sortedRewardsByRewardType = this.products.sortedRewardsByRewardType;
  readonly grantInitialFreeReward = this.products.grantInitialFreeReward;

  /** Whether the path lets players claim several levels at once. */
  readonly claimAllEnabled: boolean = true;
  private readonly exclusiveRewards = new ExclusiveRewards(this);
  readonly isExclusiveReward = this.exclusiveRewards.isExclusiveReward;

  private readonly seenSeasons = new SeenSeasons(this);
  readonly markSeasonStarted = this.seenSeasons.markSeasonStarted;
  readonly markSeasonEnded = this.seenSeasons.markSeasonEnded;

  private readonly onAllDevices = new SeasonOnAllDevices(this);
  readonly buildLocalData = this.onAllDevices.buildLocalData;
  readonly mergeStorageBlobWithLocal = this.onAllDevices.mergeStorageBlobWithLocal;

  private readonly notices = new SeasonNotices(this);
  readonly tryScheduleNotifs = this.notices.tryScheduleNotifs;
  readonly sendSeasonPassInboxMessage = sendSeasonPassInboxMessage;

  private readonly earlierSeasons = new EarlierSeasons(this);
  readonly claimPreviousSeasonRewards = this.earlierSeasons.claimPreviousSeasonRewards;

  constructor(
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly challengesStore = inject(DomainStoreTypes.Challenges),
    private readonly seasonPassMockStore = inject(DomainStoreTypes.SeasonPassMock),
  ) {
    super(DomainStoreTypes.SeasonPass);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.optimizationStore.registerCustomAttributesProvider(this);
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.inventoryFetch.follow();
    this.products.listen();
    this.follow(
      'hasUnconfirmedPoints',
      () => this.pointsAhead.isGoalUnconfirmed,
      (isUnconfirmed, wasUnconfirmed) =>
        wasUnconfirmed && !isUnconfirmed && this.pointsAhead.correct(this.currentSeasonPassChallenge),
    );
    this.earlierSeasons.follow();
    this.notices.follow();
    new VipArrival(this).follow();
    void reportEnablement(this);
  }

  override forgetPlayer(): void {
    this.inventoryFetch.stop();
    this.pointsAhead.forgetPlayer();
    this.earlierSeasons.forgetPlayer();
  }

  // Whether there are seasons

  /** Seasons need goals, which bring their points. */
  @computed get isEnabled(): boolean {
    const hasGoals = DependencyContainer.find(DomainStoreTypes.PersonalGoals)?.isEnabled === true;
    return hasGoals && (this.seasonPassMockStore.isEnabled || this.variables.getVariable('enabled'));
  }
  private get variables() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.SeasonPass);
  }

  /** Each is one showing of the dialog. Home's card tells of the end from the longest on. */
  get daysBeforeEndingSoon(): readonly number[] {
    return this.variables.getVariable('days_before_ending_soon');
  }
  /** Since a reward waits, until home's card gives way to goals. 0 for never. */
  get secondsUntilOverrideHudState(): number {
    return this.variables.getVariable('seconds_until_override_hud_state');
  }

  /** Players whose app is too old are told to update it. */
  isMinimumVersionSupported(season: Season = this.currentSeasonPassChallenge): boolean {
    return !this.initialized || !this.runningSeason || isVersionSupported(season);
  }

  /** Whether a link to the season leads somewhere now. */
  isDeepLinkValid(_parameters: object): boolean {
    return Boolean(this.runningSeason) && this.isMinimumVersionSupported();
  }

  /** For the servers, which choose the player's experiments. They wait for it, so without a player it answers at once. */
  async provideAttributes(): Promise<{ 'request.custom.seasonpass_enabled': boolean }> {
    await whenGoalsKnown();
    return { 'request.custom.seasonpass_enabled': this.isEnabled };
  }

  getDebugName(): string {
    return this.name;
  }

  // The season that runs

  /**
   * The one to go by. Null between two, and where the servers have switched seasons off; undefined while nobody knows. One that
   * the device has kept runs until the server says something else.
   */
  @computed get runningSeason(): Season | undefined {
    if (this.isEnabled && this.hasActiveChallenge) return this.currentSeasonPassChallenge;
    return isSeasonDecided(this.variables.getVariable('enabled')) ? null : undefined;
  }

  @computed get currentSeasonPassChallenge(): Season {
    const { currentSeasonPassChallenge, isEnabled } = this.seasonPassMockStore;
    return isEnabled ? currentSeasonPassChallenge : seasonOf(this.challengesStore.currentSeasonPassDooberChallenge);
  }

  /** A season runs, and has levels. */
  @computed get hasActiveChallenge(): boolean {
    const season = this.currentSeasonPassChallenge;
    return season !== null && season.isActive && season.numberOfLevels > 0;
  }

  /** By level, from 0. */
  get rewards(): readonly SeasonLevelReward[] {
    return this.currentSeasonPassChallenge?.levelRewards ?? [];
  }
  @computed get rewardsWithoutBonus(): readonly SeasonLevelReward[] {
    return this.rewards.filter(({ isBonus }) => !isBonus);
  }
  get currentUnlockLevel(): number {
    return this.currentSeasonPassChallenge?.level ?? 0;
  }
  /** Points since that level. */
  get levelProgress(): number {
    return this.currentSeasonPassChallenge?.levelProgress ?? 0;
  }
  get isSeasonComplete(): boolean {
    return this.currentSeasonPassChallenge?.isCompleted ?? false;
  }
  /** In milliseconds. */
  get timeLeftInCurrentSeason(): number {
    return this.currentSeasonPassChallenge?.personalChallengeModel.timeLeft ?? 0;
  }

  /** Null without a season. */
  calculateNewLevelData(points: number): LevelData | null {
    const season = this.currentSeasonPassChallenge;
    return season && levelAfterPoints(season, points);
  }

  /** The points count before the server has heard of them. */
  @action optimisticallyAddToProgress(points: number): void {
    const season = this.currentSeasonPassChallenge;
    if (season && season.levelRewards.length > 0) this.pointsAhead.add(season, points);
  }

  debugClaimPoints(high = false): void {
    this.optimisticallyAddToProgress(high ? kDebugPoints.high : kDebugPoints.low);
  }

  // From one season to the next

  get isCurrentSeasonNew() {
    return this.seenSeasons.isCurrentSeasonNew;
  }
  get hasUnendedLastSeason() {
    return this.seenSeasons.hasUnendedLastSeason;
  }
  get lastSeasonPassChallenge() {
    return this.seenSeasons.lastSeasonPassChallenge;
  }

  @action markFTUESeen(): void {
    this.ftueSeen = true;
  }
  @action debugResetFTUE(): void {
    this.ftueSeen = false;
  }

  // Rewards that wait

  get currentSeasonRewardClaimables() {
    return this.claimables.currentSeasonRewardClaimables;
  }
  get currentSeasonClaimablesWithoutBonus() {
    return this.claimables.currentSeasonClaimablesWithoutBonus;
  }
  get currentSeasonBonusClaimables() {
    return this.claimables.currentSeasonBonusClaimables;
  }

  get exclusiveLevels() {
    return this.exclusiveRewards.exclusiveLevels;
  }

  get hasClaimedCurrentSeasonInitialFreeReward(): boolean {
    const mock = this.seasonPassMockStore;
    return mock.isEnabled ? mock.hasClaimedCurrentSeasonInitialFreeReward : this.products.isInitialFreeRewardTaken;
  }

  // What earlier seasons still owe

  get previousSeasonRewardClaimables() {
    return this.earlierSeasons.previousSeasonRewardClaimables;
  }
  get areClaimablesFetchedAtLaunch() {
    return this.earlierSeasons.areClaimablesFetchedAtLaunch;
  }
  get whenClaimablesFetchedAtLaunch() {
    return this.earlierSeasons.whenClaimablesFetchedAtLaunch;
  }
  get autoClaimedPreviousSeasonItemsInProgress() {
    return this.earlierSeasons.autoClaimedPreviousSeasonItemsInProgress;
  }
  get autoClaimedPreviousSeasonItems() {
    return this.earlierSeasons.autoClaimedPreviousSeasonItems;
  }

  // The VIP side, and levels for coins

  @computed get hasVIPForCurrentSeason(): boolean {
    if (this.seasonPassMockStore.isEnabled) return this.seasonPassMockStore.isVIP;
    const product = this.currentSeasonPassChallenge?.personalChallengeModel.season_pass_product_identifier;
    return product !== undefined && this.economyStore.hasProduct(product);
  }

  readonly passOffers = new PassOffers(this);
  readonly hasValidPremiumPackages = this.passOffers.hasValidPremiumPackages;
  readonly isActivePremiumPackage = this.passOffers.isActivePremiumPackage;
  get vipPackage() {
    return this.passOffers.vipPackage;
  }
  get isPremiumAdsFreeEnabled() {
    return this.passOffers.isPremiumAdsFreeEnabled;
  }
  get adsFreePassBundlePackage() {
    return this.passOffers.adsFreePassBundlePackage;
  }
  readonly passPerks = new PassPerks(this);
  get isPremiumEnergyRefillAvailable() {
    return this.passPerks.isPremiumEnergyRefillAvailable;
  }
  get canSpendSoloChallengeTokens() {
    return this.passPerks.canSpendSoloChallengeTokens;
  }
  readonly coinCatchUp = new CoinCatchUp(this);
}

declare module '@/core/container/Token' {
  interface Bound {
    SeasonPassStore: SeasonPassStore;
  }
}
