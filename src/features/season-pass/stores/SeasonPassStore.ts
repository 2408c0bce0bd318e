import { action, computed, observable } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { serialisable } from '@/core/model';
import { compareVersions } from '@/core/rules/RulesService';
import { PersonalChallengeModel, type SeasonLevelReward } from '@/features/challenges';
import type { PackageModel } from '@/features/economy';
import { PersonalDooberEventChallengeModel } from '../models/PersonalDooberEventChallengeModel';
import { levelAfterPoints, type LevelData } from './levelAfterPoints';
import { SeasonClaimables } from './SeasonClaimables';

/** One for each record, so that whoever asks twice gets the same. */
const seasons = new WeakMap<PersonalChallengeModel, PersonalDooberEventChallengeModel>();

function seasonOf(record: unknown): PersonalDooberEventChallengeModel | null {
  if (!(record instanceof PersonalChallengeModel)) return null;
  const season = seasons.get(record) ?? new PersonalDooberEventChallengeModel(record);
  seasons.set(record, season);
  return season;
}

export const hasCoinProductInReward = (productId: string, { rewardFree, rewardVip }: SeasonLevelReward): boolean =>
  [rewardFree, rewardVip].some(reward => findCoinProductInPackage(productId, reward?.packageModel) !== undefined);

const findCoinProductInPackage = (productId: string | undefined, packageModel: PackageModel | undefined) =>
  packageModel?.package_products.find(({ product }) => product.product_identifier === productId);

/** Which season runs, how far the player is in it, and which of its rewards wait. */
export class SeasonPassStore extends InjectableBase {
  @serialisable() @observable accessor ftueSeen = false;
  /** The lowest free level to claim when the player bought the VIP side. */
  @serialisable() @observable accessor vipPurchasedAtEarliestFreeClaimableLevel: number | undefined;
  /** The last season whose start the player has seen, and when that was by the server's clock. */
  @serialisable() @observable accessor lastSeasonStartedId: number | undefined;
  @serialisable() @observable accessor lastSeasonTimestamp = 0;

  private readonly claimables = new SeasonClaimables(() => this.currentSeasonPassChallenge);
  readonly sortedLevelClaimableByRewardType = this.claimables.sortedLevelClaimableByRewardType;
  readonly getCurrentSeasonRewardClaimablesInRange = this.claimables.getCurrentSeasonRewardClaimablesInRange;
  readonly getClaimableForReward = this.claimables.getClaimableForReward;
  readonly isRewardClaimable = this.claimables.isRewardClaimable;
  readonly sortByClaimableStatus = this.claimables.sortByClaimableStatus;

  constructor(
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly challengesStore = inject(DomainStoreTypes.Challenges),
  ) {
    super(DomainStoreTypes.SeasonPass);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
  }

  /** Seasons live on the points of goals. */
  @computed get isEnabled(): boolean {
    const hasGoals = DependencyContainer.find(DomainStoreTypes.PersonalGoals)?.isEnabled === true;
    return (
      hasGoals && this.optimizationStore.getOptimization(ColdLaunchOptimizations.SeasonPass).getVariable('enabled')
    );
  }

  // The season that runs

  @computed get currentSeasonPassChallenge(): PersonalDooberEventChallengeModel | null {
    return seasonOf(this.challengesStore.currentSeasonPassDooberChallenge);
  }

  /** It runs and has levels. */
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
  /** The player has not seen its start. */
  get isCurrentSeasonNew(): boolean {
    const id = this.currentSeasonPassChallenge?.id;
    return id !== undefined && id !== this.lastSeasonStartedId;
  }

  /** Players whose app is too old are told to update it. */
  isMinimumVersionSupported(season = this.currentSeasonPassChallenge): boolean {
    const lowest = season?.seasonPassConfig?.minimum_version_supported;
    if (!lowest || !this.initialized || !this.isEnabled || !this.hasActiveChallenge) return true;
    return compareVersions(AppInfoService.appVersion(), String(lowest)) >= 0;
  }

  // What its levels give

  /** The first regular level that gives it. */
  findLevelRewardWithCoinProduct(productId: string | undefined): SeasonLevelReward | null | undefined {
    return productId ? this.rewardsWithoutBonus.find(level => hasCoinProductInReward(productId, level)) : null;
  }

  /** Null without a season. */
  calculateNewLevelData(points: number): LevelData | null {
    const season = this.currentSeasonPassChallenge;
    return season && levelAfterPoints(season, points);
  }

  /** Points count at once, before the server has heard of them. */
  @action optimisticallyAddToProgress(points: number): void {
    const record = this.currentSeasonPassChallenge?.personalChallengeModel;
    const data = this.calculateNewLevelData(points);
    if (!record || !data) return;
    record.level = data.level;
    record.level_progress = data.levelProgress;
    record.level_target = data.levelTarget;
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

  // The VIP side. Nothing of it is on sale yet.

  @computed get hasVIPForCurrentSeason(): boolean {
    const product = this.currentSeasonPassChallenge?.personalChallengeModel.season_pass_product_identifier;
    return product !== undefined && this.economyStore.hasProduct(product);
  }

  readonly isPremiumAdsFreeEnabled: boolean = false;
  readonly isPremiumEnergyRefillAvailable: boolean = false;
  readonly canSpendSoloChallengeTokens: boolean = false;
  readonly vipPackage: PackageModel | undefined = undefined;
  readonly adsFreePassBundlePackage: PackageModel | undefined = undefined;

  isActivePremiumPackage(_package: PackageModel): boolean {
    return false;
  }

  /** Whether a link to the season leads somewhere now. */
  isDeepLinkValid(_parameters: object): boolean {
    return this.isEnabled && this.hasActiveChallenge;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    SeasonPassStore: SeasonPassStore;
  }
}
