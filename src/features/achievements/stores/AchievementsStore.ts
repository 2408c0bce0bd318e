import { action, computed, observable, observableRef, when } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { staysFor } from '@/core/life-cycle/samePlayer';
import { mapAsArray, object, serialisable } from '@/core/model';
import { isObject } from '@/core/utils/isObject';
import type { UserModel } from '@/features/players';
import { AchievementUtils } from '../AchievementUtils';
import { type AchievementLevelModel, AchievementLevelsModel } from '../models/AchievementLevelsModel';
import { AchievementModel } from '../models/AchievementModel';
import type { AchievementsResponse } from '../services/AchievementsService';
import { AchievementFetches } from './AchievementFetches';
import { BackfillClaims } from './BackfillClaims';
import { ClaimedAchievements } from './ClaimedAchievements';
import { FriendsByLevel } from './FriendsByLevel';
import { LevelRewards } from './LevelRewards';

/** What the player’s other devices know, too. */
interface SharedFlags {
  readonly achievementLaunchFTUEShown?: boolean;
  readonly hasSeenAchievementCompleteFTUE?: boolean;
}

const kTag = 'AchievementsStore';
/** In seconds. */
const kMissingFreshness = 60;

/** The player’s achievements, and what each level needs and gives. */
export class AchievementsStore extends InjectableBase {
  @serialisable(object(AchievementLevelsModel), { serverCopy: true }) @observableRef accessor levelsModel =
    new AchievementLevelsModel();

  @serialisable(mapAsArray(object(AchievementModel), 'id'), { serverCopy: true })
  readonly achievementMap = observable.map<number, AchievementModel>([], { deep: false });

  /** The server has told of achievements and progress in this launch, or has failed to. */
  @observable accessor achievementMapInitialized = false;
  /** For the player who is here. The next one gets another. */
  whenAchievementMapInitialized!: Promise<void>;

  /** The completion dialog has explained itself. */
  @serialisable() @observable accessor hasSeenAchievementCompleteFTUE = false;
  @serialisable() @observable accessor achievementLaunchFTUEShown = false;
  /** The clock on a card has said what it means. */
  @serialisable() @observable accessor hasShownLifetimeAchievementTutorialTooltip = false;

  private readonly fetches = new AchievementFetches(this);
  private readonly levelRewards = new LevelRewards(this);
  readonly toLevel = this.levelRewards.toLevel;
  readonly isLevelRewardClaimable = this.levelRewards.isLevelRewardClaimable;
  readonly sort = this.levelRewards.sort;

  private readonly friendsByLevel = new FriendsByLevel(this);
  private readonly backfillClaims = new BackfillClaims(this);
  private readonly claimed = new ClaimedAchievements(this);
  readonly wasClaimed = this.claimed.wasClaimed;

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {
    super(DomainStoreTypes.Achievements);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.awaitPlayer();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.claimed.listen();
    this.backfillClaims.listen();
    this.follow('loggedIn', () => this.userStore.loggedInUser?.id, this.handlePlayer);
    const { claimAchievementBackfill } = this.backfillClaims;
    const unclaimedId = () => this.economyStore.rewards.unclaimedBackfillItem?.id;
    this.follow('unclaimedBackfillItem', unclaimedId, id => id && void claimAchievementBackfill(id));
  }

  override forgetPlayer(): void {
    this.achievementMapInitialized = false;
    this.fetches.forgetPlayer();
    this.backfillClaims.forgetPlayer();
    this.claimed.forgetPlayer();
    this.awaitPlayer();
  }

  private awaitPlayer(): void {
    const name = `${this.name}.whenAchievementMapInitialized`;
    this.whenAchievementMapInitialized = when(() => this.achievementMapInitialized, { name });
  }

  private readonly handlePlayer = async (id: number | undefined): Promise<void> => {
    if (id === undefined) return this.markAchievementMapInitialized(false);
    if (await staysFor(this.refresh())) this.markAchievementMapInitialized(true);
  };

  @action markAchievementMapInitialized(isInitialized: boolean): void {
    this.achievementMapInitialized = isInitialized;
  }

  // What the server knows

  /** Asks for what is missing or has aged, until it is here. Settles after the first attempt. Never fails. */
  readonly refresh = this.fetches.refresh;
  readonly fetchLevels = this.fetches.fetchLevels;
  /** Asks once, where the last answer is older than so many seconds. Never fails. */
  readonly fetchAchievementDefinitions = this.fetches.fetchAchievementDefinitions;
  /** Asks once for all achievements, or for those named. Answers whether the server was reached. */
  readonly fetchAchievementProgress = this.fetches.fetchAchievementProgress;

  readonly mergeAchievementDefinitionResponse = (response: AchievementsResponse | undefined): void =>
    this.merge(response);
  readonly mergeAchievementProgressResponse = (response: AchievementsResponse | undefined): void =>
    this.merge(response);

  @action private merge(response: AchievementsResponse | undefined): void {
    if (!Array.isArray(response?.achievements)) return;
    for (const record of response.achievements) if (isObject(record)) this.mergeAchievementResponse(record);
  }

  /** Definitions and progress come in any order, and their ids as numbers or texts. */
  @action mergeAchievementResponse(record: Readonly<Record<string, unknown>>): void {
    const id = Number(record.id);
    if (!Number.isInteger(id) || id < 1) return this.loggingService.warn(kTag, 'An achievement has no id');
    const known = this.achievementMap.get(id);
    const achievement = known ?? new AchievementModel();
    achievement.id = id;
    achievement.update(record);
    if (!known) this.achievementMap.set(id, achievement);
  }

  // Achievements

  readonly getAchievement = (id: number): AchievementModel | undefined => this.achievementMap.get(id);

  /** Asks the server for one that is not defined yet: it may have come during the day. */
  async getAchievementAsync(id: number): Promise<AchievementModel | undefined> {
    if (!this.getAchievement(id)?.isDefined) await this.fetchAchievementDefinitions(kMissingFreshness);
    const achievement = this.getAchievement(id);
    if (!achievement?.isDefined) this.loggingService.leaveBreadcrumb('Achievement Not Found', { achievementId: id });
    return achievement;
  }

  @computed get achievements(): readonly AchievementModel[] {
    return [...this.achievementMap.values()];
  }

  @computed get completedAchievementTierCount(): number {
    return this.achievements.reduce((sum, { completedTierCount }) => sum + completedTierCount, 0);
  }

  /** Counts the tiers of all achievements that are defined. */
  @computed get tierCount(): number {
    return this.achievements.reduce(
      (sum, { isDefined, tiers }) => sum + (isDefined ? tiers.filter(({ isValid }) => isValid).length : 0),
      0,
    );
  }

  /** The player’s, with what was reached last first; for somebody new those that they can begin with. */
  @computed get latestAchievements(): readonly AchievementModel[] {
    const timeOf = ({ lastCompletedTier }: AchievementModel) => lastCompletedTier?.completedDate ?? 0;
    return this.achievements.filter(({ image }) => image).toSorted((a, b) => timeOf(b) - timeOf(a));
  }

  @action setHasShownLifetimeAchievementTutorialTooltip(): void {
    this.hasShownLifetimeAchievementTutorialTooltip = true;
  }

  @action markCompleteFTUESeen(): void {
    this.hasSeenAchievementCompleteFTUE = true;
  }

  /** For developers. */
  @action resetTooltipSeenFlags(): void {
    this.hasShownLifetimeAchievementTutorialTooltip = false;
    this.loggingService.info(kTag, 'Achievements tooltips seen flags reset');
  }

  // Levels

  /** 0 as long as nothing is known of levels. */
  get maxLevel(): number {
    return this.levelsModel.levels.length;
  }

  readonly getLevel = (level: number): AchievementLevelModel | null | undefined =>
    level > 0 ? this.levelsModel.levels[level - 1] : null;

  /** 0 as long as nothing is known of levels. */
  readonly displayableLevel = (level: number | undefined): number => Math.min(this.maxLevel, Math.max(1, level ?? 0));

  get playerLevel(): number {
    const { loggedInUser } = this.userStore;
    return loggedInUser ? this.displayableLevel(loggedInUser.level) : 1;
  }

  get currentGenre(): number {
    return AchievementUtils.getGenreTierFromLevel(this.playerLevel);
  }
  get levelIndexWithinGenre(): number {
    return AchievementUtils.getLevelIndexWithinGenre(this.playerLevel);
  }

  get profileFrameRewards() {
    return this.levelRewards.profileFrameRewards;
  }
  get tileSetRewards() {
    return this.levelRewards.tileSetRewards;
  }
  get packageIdentifier2LevelModel() {
    return this.levelRewards.packageIdentifier2LevelModel;
  }

  get userLevelMap() {
    return this.friendsByLevel.userLevelMap;
  }
  readonly getUsersForFacePile = (level: number): readonly UserModel[] | undefined => this.userLevelMap.get(level);

  // The introduction of levels

  get shouldShowAchievementLaunchFTUE(): boolean {
    if (this.achievementLaunchFTUEShown) return false;
    const { hasFetchedInventorySinceColdLaunch, rewards } = this.economyStore;
    return hasFetchedInventorySinceColdLaunch || rewards.unclaimedLevelRewardBackfillItem !== null;
  }

  @action markAchievementLaunchFTUEShown(): void {
    this.achievementLaunchFTUEShown = true;
  }

  /** Players who were given levels for games of old are told of them again. */
  @action noteBackfill(): void {
    if (this.playerLevel > 1) this.achievementLaunchFTUEShown = false;
  }

  get optimization() {
    return this.initialized ? this.optimizationStore.getOptimization(ColdLaunchOptimizations.Achievements) : null;
  }

  get shouldDisplayMap(): boolean {
    return Boolean(this.optimization?.getVariable('display_map'));
  }

  // On all devices of the player

  buildLocalData(): SharedFlags {
    const { achievementLaunchFTUEShown, hasSeenAchievementCompleteFTUE } = this;
    return { achievementLaunchFTUEShown, hasSeenAchievementCompleteFTUE };
  }

  @action mergeStorageBlobWithLocal(part: SharedFlags): void {
    this.achievementLaunchFTUEShown = part.achievementLaunchFTUEShown ?? false;
    this.hasSeenAchievementCompleteFTUE = part.hasSeenAchievementCompleteFTUE ?? false;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    AchievementsStore: AchievementsStore;
  }
}
