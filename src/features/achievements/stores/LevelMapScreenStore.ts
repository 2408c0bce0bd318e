/*
 * Holds the state that the level map is drawn from, and the ways that lead to it. Startup waits
 * for the stored experiments and then sets the flavor; the book definitions, the lookup by level
 * and the map's badge all depend on it. Claiming is handed to a helper that this store owns, while
 * the badge counts are derived from unclaimed rewards and flags of other stores.
 */
import { computed, observableRef, runInAction } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { ExplainedNumberValueFactory } from '@/core/explained/ExplainedNumberValueFactory';
import { ExplainedValue } from '@/core/explained/ExplainedValue';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { AchievementTaxonomy } from '../AchievementTaxonomy';
import { AchievementUtils } from '../AchievementUtils';
import { buildGenres } from '../map/genres/buildGenres';
import type { GenreDefinition } from '../map/genres/GenreDefinition';
import type { LevelMapFlavor } from '../map/LevelMapFlavor';
import { AchievementScreenSelection } from '../models/AchievementScreenSelection';
import { LevelRewardsClaim } from './LevelRewardsClaim';

/**
 * One shared value for both badge counts, so that they give 0 with a reason until the store is
 * initialized.
 */
const kNotStarted = new ExplainedValue(0, 'LevelMapScreenStore not initialized');
const kBackfillMark = 'backfill_reward';

/** The map of levels, the ways to it and to the achievements, and what is new there. */
export class LevelMapScreenStore extends InjectableBase {
  /** Null until the experiments are known. Changes count from the next start on. */
  @observableRef accessor flavor: LevelMapFlavor | null = null;
  private readonly claim = new LevelRewardsClaim();
  /**
   * Has to stand below the claim field, since class fields are set in the order they are written.
   * The arrow function keeps its own this, so it can be passed around alone.
   */
  readonly claimLevelRewards = this.claim.claimLevelRewards;

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly achievementsStore = inject(DomainStoreTypes.Achievements),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly achievementScreenStore = inject(ScreenStoreTypes.Achievement),
  ) {
    super(ScreenStoreTypes.LevelMap);
    // Comes last: field initializers run right after super returns, so the claim helper and the
    // injected stores are in place before init can start.
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    // The experiment's variables are read just once below, so the stored values have to be there
    // first.
    await this.optimizationStore.whenInitializedFromDisk;
    const experiment = this.optimizationStore.getOptimization(WarmLaunchOptimizations.LowEndDevice);
    // A low-end device gets neither background nor animated elements, whatever the experiment
    // says.
    const isFast = !DeviceInfoService.isLowEndDevice();
    const flavor = {
      enableMap: this.achievementsStore.shouldDisplayMap,
      enableBackground: isFast && Boolean(experiment.getVariable('level_map_background')),
      enableAnimatedElements: isFast && Boolean(experiment.getVariable('level_map_decorations')),
    };
    // The three flags arrive together in one assignment, so observers do not see a half-filled
    // flavor.
    runInAction(() => (this.flavor = flavor));
  }

  override forgetPlayer(): void {
    this.claim.forgetPlayer();
  }

  /**
   * Passes on the helper's observable flag, so observers of this getter follow the claim.
   */
  get isClaimingReward(): boolean {
    return this.claim.isClaimingReward;
  }

  // The map

  /** The highest first. Null until it is known how many levels there are. */
  @computed get genres(): readonly GenreDefinition[] | null {
    const count = AchievementUtils.countGenres(this.achievementsStore.maxLevel);
    return this.flavor && count > 0 ? buildGenres(this.flavor, count) : null;
  }

  /** Null for a level that has no book. */
  readonly getGenreDefinitionFromLevel = (level: number): GenreDefinition | null => {
    const genres = this.genres ?? [];
    // Both ends of a book's range count as inside it. Before the flavor is set there are no
    // genres, so even a valid level ends in the logged error and null.
    const found = genres.find(({ maxLevel, minLevel }) => minLevel <= level && level <= maxLevel);
    if (found) return found;
    const tier = AchievementUtils.getGenreTierFromLevel(level);
    const problem = `${tier} is not a valid tier for level ${level}. Total genres: ${genres.length}`;
    this.loggingService.error('LevelMapScreenStore getGenreDefinitionFromLevel', problem);
    return null;
  };

  /** Rewards for games of old wait: the map then climbs to the player’s book by itself. */
  shouldShowRewardsBackfillAnimation(): boolean {
    return this.economyStore.rewards.unclaimedAchievementRewardsItems.some(({ data }) =>
      data.package_identifier?.includes(kBackfillMark),
    );
  }

  // The ways there

  readonly handlePressOpenList = (): void => {
    const level = this.userStore.loggedInUser?.level;
    // Reset before the tracking below, so that the category reported there is the one after the
    // reset.
    this.achievementScreenStore.resetFilter();
    void this.navigationService.navigate({ routeName: NavigationRouteName.AchievementList });
    AchievementTaxonomy.trackProfileListClicked(level);
    AchievementTaxonomy.trackAchievementListViewedWithFilter(level, this.achievementScreenStore.selectedCategory);
  };

  /** At the book of a level, or else at the player’s own. */
  readonly openMap = (level?: number): void =>
    void this.navigationService.navigate({
      routeName: NavigationRouteName.AchievementList,
      params: { navigateTo: AchievementScreenSelection.Map, level },
    });

  // What is new there

  @computed get viewListBadgeCount(): ExplainedValue<number> {
    if (!this.initialized) return kNotStarted;
    const sum = new ExplainedNumberValueFactory();
    sum.addValue({
      value: this.economyStore.rewards.unclaimedAchievements.length,
      explanation: 'Unclaimed achievements',
    });
    // The flag adds 1 when set: with 3 unclaimed achievements the count becomes 4.
    sum.addValue({
      value: Number(this.achievementScreenStore.shouldBadgeForRecentUpdateOrAuth),
      explanation: 'Achievement List unseen since last Achievements update or auth',
    });
    return sum.create();
  }

  @computed get viewMapBadgeCount(): ExplainedValue<number> {
    if (!this.initialized) return kNotStarted;
    if (!this.flavor?.enableMap) return new ExplainedValue(0, 'There is no level map');
    const count = this.economyStore.rewards.unclaimedAchievementRewardsItems.length;
    const sum = new ExplainedNumberValueFactory();
    // Waiting rewards add at most 1, as a single claim takes them all: 5 of them give a value of
    // 1, and rawValue keeps the 5.
    sum.addBooleanNumValue([
      { value: Number(this.achievementScreenStore.hasLevelUpBadge), explanation: 'Unclaimed level up(s)' },
      { value: Math.min(count, 1), explanation: 'Unclaimed level up reward(s)', rawValue: count },
    ]);
    return sum.create();
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    LevelMapScreenStore: LevelMapScreenStore;
  }
}
