/*
 * Keeps the state of the achievement screen and decides when a completed tier may interrupt the
 * player with a dialog. A completion message is hydrated, tested against the board, the clock, the
 * surfacing window and the cap of the day, and then joins the popup queue; when it comes too late
 * or over the cap, the overflow claim runs instead. Entering the list starts a recovery pass,
 * which feeds unclaimed rewards into the same queue. Both paths wait on other work and check
 * afterwards that the same player is still here. Saved fields must be hydrated before listeners
 * and followers start, since counting relies on them.
 */
import { action, observable, observableRef, when } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { date, list, serialisable } from '@/core/model';
import { whenNoAdShows } from '@/features/ads';
import { WhirraCommandiPubType } from '@/net/realtime/WhirraCommand';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { AchievementTaxonomy } from '../AchievementTaxonomy';
import type { AchievementCardModel } from '../models/AchievementCardModel';
import { AchievementCategory } from '../models/AchievementCategory';
import type { AchievementModel } from '../models/AchievementModel';
import type { AchievementTierModel } from '../models/AchievementTierModel';
import { AchievementCards } from './AchievementCards';
import { CompletionPopups } from './CompletionPopups';
import { type CompletedTier, hydrateClaimableInventory } from './hydrateClaimableInventory';
import { LevelCelebrations } from './LevelCelebrations';
import { NewAchievements } from './NewAchievements';
import { RewardOverflow } from './RewardOverflow';
import { SurfacingWindow } from './SurfacingWindow';
import { toUniqueKey } from './toUniqueKey';

/**
 * Compares calendar days in the device's time zone, so 23:59 and 00:01 are different days. A null
 * date gives undefined, which equals no text, so the answer is false.
 */
const isSameDay = (a: Date | null, b: Date): boolean => a?.toDateString() === b.toDateString();

/** The list of achievements, and the dialogs that pay for completed ones. */
export class AchievementScreenStore extends InjectableBase {
  /** When the last dialog came on the board, by the device’s day. */
  @serialisable(date()) @observableRef accessor lastShownDate: Date | null = null;
  /**
   * Holds only for the day of lastShownDate. Nothing resets it at midnight, so compare the day
   * before trusting the number.
   */
  @serialisable() @observable accessor numberOfDialogsShownToday = 0;
  @serialisable() @observable accessor hasLevelUpBadge = false;
  /** The last level whose celebration the player has seen, on whichever device, or with which they came to this one. */
  @serialisable() @observable accessor celebratedLevel = 0;
  /**
   * Goes out as soon as the player enters the list.
   */
  @serialisable() @observable accessor shouldBadgeForRecentUpdateOrAuth = false;
  @serialisable(list()) @observableRef accessor newAchievementBadgesSeenIdsList: readonly number[] = [];
  /** The keys of the tiers whose completion was counted. */
  @serialisable(list()) @observableRef accessor countedTiers: readonly string[] = [];

  @observable accessor selectedCategory: AchievementCategory = AchievementCategory.All;
  /** The card whose clock explains itself. */
  @observable accessor currentTooltipCellKey: string | undefined;

  /**
   * Field initialisers run from top to bottom: this helper must exist before its functions are
   * taken below, and the cards need one of those functions in turn.
   */
  private readonly newAchievements = new NewAchievements(this);
  readonly shouldShowNewAchievementBadge = this.newAchievements.shouldShowNewAchievementBadge;
  readonly setSeenNewAchievementBadgesThisLaunch = this.newAchievements.setSeenNewAchievementBadgesThisLaunch;

  private readonly cards = new AchievementCards(this.shouldShowNewAchievementBadge);
  readonly isNewlyCompleteAchievement = this.cards.isNewlyCompleteAchievement;

  private readonly surfacing = new SurfacingWindow();
  private readonly popups = new CompletionPopups();
  readonly claimAchievementOverflow = new RewardOverflow().claimAchievementOverflow;
  /**
   * The recovery pass under way, shared by callers who ask for it meanwhile; undefined when none
   * runs.
   */
  private recovery: Promise<void> | undefined;

  private readonly celebrations = new LevelCelebrations(this);
  readonly showAchievementLevelUpDialog = this.celebrations.showAchievementLevelUpDialog;
  readonly celebrateNewLevel = this.celebrations.celebrateNewLevel;

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly whirraService = inject(ServiceTypes.Whirra),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly achievementsStore = inject(DomainStoreTypes.Achievements),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
  ) {
    super(ScreenStoreTypes.Achievement);
    this.awaitDependenciesAndInit();
  }

  /**
   * Hydration comes first because countedTiers must be back before the follower below counts. With
   * an empty list, tiers counted in earlier launches would be reported again.
   */
  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.whirraService.registeriPubListener({
      object: this,
      type: WhirraCommandiPubType.hubixAchievementTierCompletion,
      onResponse: this.handleAchievementComplete,
      // The reward waits in the list.
      afterGap: this.economyStore.refreshInventory,
    });
    this.eventEmitterService.addListener(PyxoEvent.PostHubixMoves, this.handlePostMoveEvent);
    const isKnown = () => this.achievementsStore.achievementMapInitialized;
    // The flag falls back to false when the player leaves, so counting acts only on true and runs
    // anew for whoever comes next.
    this.follow('achievementMapInitialized', isKnown, isThere => isThere && this.countCompletedTiers());
    this.follow('thereBefore', this.newAchievements.thereBefore, this.newAchievements.markSeen);
    this.celebrations.follow();
  }

  /**
   * Resets what lives in memory only. Dropping the recovery promise lets the next player start a
   * pass of their own instead of being handed the old one.
   */
  override forgetPlayer(): void {
    this.selectedCategory = AchievementCategory.All;
    this.currentTooltipCellKey = undefined;
    this.recovery = undefined;
    this.newAchievements.forgetPlayer();
    this.surfacing.close();
    this.popups.forgetPlayer();
  }

  // What another device has celebrated is no news here

  buildLocalData(): { readonly celebratedLevel?: number } {
    return { celebratedLevel: this.celebratedLevel };
  }
  /**
   * The higher level wins, so a merge can't bring back a celebration already seen: 7 here and 5 in
   * the blob stays 7. A blob without the field counts as 0.
   */
  @action mergeStorageBlobWithLocal({ celebratedLevel = 0 }: ReturnType<this['buildLocalData']>): void {
    this.celebratedLevel = Math.max(this.celebratedLevel, celebratedLevel);
  }

  // The list

  get achievementsMap() {
    return this.cards.achievementsMap;
  }
  /**
   * A category without an entry in the map gives an empty list, so callers need no check of their
   * own.
   */
  get selectedAchievements(): readonly AchievementCardModel[] {
    return this.achievementsMap.get(this.selectedCategory) ?? [];
  }
  get allAchievements(): readonly AchievementCardModel[] {
    return this.achievementsMap.get(AchievementCategory.All) ?? [];
  }
  get newAchievementIdsThatExist(): readonly number[] | undefined {
    return this.newAchievements.newAchievementIdsThatExist;
  }
  get numberOfNewAchievementBadgesToShow(): number {
    return this.newAchievements.numberOfNewAchievementBadgesToShow;
  }

  readonly selectCategory = action((category: AchievementCategory): void => {
    this.selectedCategory = category;
  });

  resetFilter(): void {
    this.selectCategory(AchievementCategory.All);
  }

  readonly setCurrentTooltipCellKey = action((key: string | undefined): void => {
    this.currentTooltipCellKey = key;
  });

  /**
   * Recovery is started but not awaited, so the badges are marked as seen without waiting for
   * network or inventory.
   */
  readonly onEnterAchievementList = action((): void => {
    this.shouldBadgeForRecentUpdateOrAuth = false;
    void this.performRecoveryFlow();
    this.setSeenNewAchievementBadgesThisLaunch();
  });

  // Levels

  get shouldShowLevelupDialog(): boolean {
    return this.celebrations.shouldShowLevelupDialog;
  }
  get isIntroductionDue(): boolean {
    return this.celebrations.isIntroductionDue;
  }

  showLevelUpDialogForLevel(level: number): Promise<void> {
    return this.celebrations.showLevelUpDialogForLevel(level);
  }

  showAchievementLaunchFTUE(hasListBadge: boolean): Promise<void> {
    return this.celebrations.showAchievementLaunchFTUE(hasListBadge);
  }

  /** The player looks at the map. */
  @action noteMapSeen(): void {
    this.hasLevelUpBadge = false;
  }

  // Rewards that wait

  /** Offers them one by one, and claims at once what is too much. One at a time. */
  performRecoveryFlow(): Promise<void> {
    // A pass that ends late may find that forgetPlayer has cleared the field and a new pass has
    // taken it. The comparison keeps it from wiping out that newer one.
    const recovery = (this.recovery ??= this.performRecoveryFlowInternal().finally(() => {
      if (this.recovery === recovery) this.recovery = undefined;
    }));
    return recovery;
  }

  /**
   * Waits for achievements and for a fresh inventory, claims the overflow, and only then takes the
   * list of unclaimed rewards. That list is a copy, so rewards that arrive during the loop are
   * left for a later pass.
   */
  private async performRecoveryFlowInternal(): Promise<void> {
    this.loggingService.leaveBreadcrumb('Performing Achievement Recovery Flow', this.popups.unclaimedIds);
    const isSamePlayer = samePlayer();
    await this.achievementsStore.whenAchievementMapInitialized;
    // What the device remembers may have been claimed on another one.
    await when(() => this.economyStore.hasFetchedInventorySinceColdLaunch);
    if (!isSamePlayer()) return;
    await this.claimAchievementOverflow();
    const places = this.economyStore.rewards.unclaimedAchievements.map(({ data }) => ({
      achievementId: Number(data.achievement_id),
      tierIndex: Number(data.achievement_tier_index),
    }));
    for (const place of places) {
      if (!isSamePlayer()) return;
      const achievement = await this.achievementsStore.getAchievementAsync(place.achievementId);
      const tier = achievement?.getTier(place.tierIndex);
      // An unknown achievement or tier skips just this reward. After a change of player the check
      // at the top of the loop ends the pass.
      if (!achievement || !tier || !isSamePlayer()) continue;
      this.installTrackAchievementCompletion(achievement, tier);
      // The condition is handed over as a function, not as its present value, because the player
      // may leave the list while the dialog is queued.
      this.popups.queue({ ...place, fromFunction: 'performRecoveryFlow', isWanted: this.isOnList });
    }
  }

  private readonly isOnList = (): boolean =>
    this.navigationService.currentRoute === NavigationRouteName.AchievementList;

  // What a move has completed

  get isSurfacingWindowOpen(): boolean {
    return this.surfacing.isOpen;
  }

  private readonly handlePostMoveEvent = (): void => this.surfacing.open();

  /**
   * Goes on only if hydration accepts the tier. Ids and indexes may come as texts, hence the
   * conversion.
   */
  private readonly handleAchievementComplete = async (tier?: CompletedTier | null): Promise<void> => {
    if (!tier || !hydrateClaimableInventory(tier)) return;
    await this.showCompletionDialogIfAllowed(Number(tier.achievement_id), Number(tier.index));
  };

  /** Nobody is interrupted against the clock, or away from the board: the reward waits in the list. */
  private readonly isFreeOnBoard = (): boolean =>
    this.navigationService.isOnGameboard && !this.gameboardStore.isAgainstClock;

  /**
   * Tests the board before and after waiting for the window, as the player may have left it or
   * begun a game against the clock meanwhile.
   */
  async showCompletionDialogIfAllowed(achievementId: number, tierIndex: number): Promise<void> {
    if (!this.isFreeOnBoard()) return;
    const isSamePlayer = samePlayer();
    // An open window answers at once; otherwise this waits to learn whether one opens soon.
    const isInTime = this.surfacing.isOpen || (await this.surfacing.opensSoon());
    if (!isSamePlayer() || !this.isFreeOnBoard()) return;
    // Too late or over the cap, the miss is tracked and the overflow claimed, with no dialog
    // queued.
    if (!isInTime || !this.canShowMoreAchievementCompleteDialogsToday) {
      AchievementTaxonomy.trackMissedWhirraMessage(achievementId, tierIndex, this.surfacing.length);
      return this.claimAchievementOverflow();
    }
    if (!(await whenNoAdShows()) || !isSamePlayer()) return;
    this.popups.queue({
      achievementId,
      tierIndex,
      fromFunction: 'showCompletionDialogIfAllowed',
      isWanted: this.isFreeOnBoard,
      // Queueing leaves the count of the day untouched; it rises through this callback.
      onOver: () => this.markAchievementCompleteDialogShown(),
    });
  }

  /**
   * With a cap of 3, two dialogs today allow another and three do not. Three dialogs yesterday
   * count as 0, so today starts afresh. With the cap switched off the numbers are not looked at.
   */
  get canShowMoreAchievementCompleteDialogsToday(): boolean {
    const experiment = this.optimizationStore.getOptimization(ColdLaunchOptimizations.Achievements);
    if (!experiment.getVariable('completion_dialog_cap_enabled')) return true;
    const count = isSameDay(this.lastShownDate, new Date()) ? this.numberOfDialogsShownToday : 0;
    return count < experiment.getVariable('completion_dialog_cap');
  }

  @action markAchievementCompleteDialogShown(): void {
    const now = new Date();
    // Must run before lastShownDate is overwritten, or each dialog would seem to follow one of the
    // same day. After 4 dialogs yesterday, the first today sets 1 and the second 2.
    this.numberOfDialogsShownToday = isSameDay(this.lastShownDate, now) ? this.numberOfDialogsShownToday + 1 : 1;
    this.lastShownDate = now;
  }

  // Counting

  private countCompletedTiers(): void {
    // Goes through all tiers on each initialisation; those already in countedTiers drop out in the
    // call below.
    for (const achievement of this.achievementsStore.achievements)
      for (const tier of achievement.tiers)
        if (tier.isCompleted) this.installTrackAchievementCompletion(achievement, tier);
  }

  /** Counts a tier once for each player. */
  @action installTrackAchievementCompletion({ id }: AchievementModel, { index }: AchievementTierModel): void {
    const key = toUniqueKey(id, index);
    if (this.countedTiers.includes(key)) return;
    // Builds a new array because the field is observed by reference: a push into the old one would
    // notify nobody.
    this.countedTiers = [...this.countedTiers, key];
    AchievementTaxonomy.trackTierCompleted(id, index);
  }
}

/**
 * Merges the store into the container's Bound interface. This concerns types only and does nothing
 * at run time.
 */
declare module '@/core/container/Token' {
  interface Bound {
    AchievementScreenStore: AchievementScreenStore;
  }
}
