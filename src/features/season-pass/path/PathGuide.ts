import { reaction, when } from 'mobx';
import { DependencyContainer, DomainStoreTypes, follow, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { Sound } from '@/core/sound/Sound';
import type { PathScroll } from './PathScroll';

/** While the path is in front, it stands where the player has to look: at a level asked for, at the climb, at a reward. */
export class PathGuide {
  private readonly seasonPassStore = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  private readonly store = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  private readonly dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  private readonly soundService = DependencyContainer.get(ServiceTypes.Sound);

  private hasBegun = false;
  private isInitialized = false;
  private isFollowing = false;
  private frame = 0;
  private disposers: (() => void)[] = [];

  constructor(
    private readonly scroll: PathScroll,
    private readonly requestedLevel: number | undefined,
  ) {}

  /** Where the list begins: at the price of the next level, if the player has yet to hear what it is. */
  get firstLevel(): number {
    if (this.isPriceNew) return this.seasonPassStore.currentUnlockLevel;
    return this.requestedLevel ?? this.levelToLookAt;
  }
  /** The list has begun with a row at its very top, below what lies over it. */
  readonly begin = (): void => {
    if (!this.hasBegun) this.scroll.scrollToLevel(this.firstLevel, false);
    this.hasBegun = true;
  };

  private get isPriceNew(): boolean {
    const isForSale = this.seasonPassStore.coinCatchUp.isCatchUpEligible();
    return isForSale && !this.isBehind && this.store.levelPurchase.isTooltipDue;
  }

  private get levelToLookAt(): number {
    const { currentHighlightedLevel, previousProgressLevel } = this.store;
    return !this.isBehind && currentHighlightedLevel >= 0 ? currentHighlightedLevel : previousProgressLevel;
  }

  /** May come twice in a row. */
  readonly setup = (): void => {
    this.cleanup();
    this.store.hudAlerts.markPathSeen();
    const { seasonPassAnimationHelper: helper } = this.store;
    this.disposers = [
      follow(
        'PathGuide.level',
        () => this.seasonPassStore.currentSeasonPassChallenge?.level,
        level => {
          cancelAnimationFrame(this.frame);
          if (level !== undefined) this.frame = requestAnimationFrame(() => this.meetLevel(level));
        },
      ),
      reaction(
        () => helper.isAnimationInProgress && this.dialogUIStore.isShowingDialog,
        isCovered => isCovered && this.endClimb(),
      ),
      follow(
        'PathGuide.shouldHum',
        () => this.store.hasRewardsWithoutBonus && !helper.isAnimationInProgress && !this.dialogUIStore.isShowingDialog,
        shouldHum => {
          this.soundService.stopLoop(Sound.MysteryBoxAmbient);
          if (shouldHum) void this.soundService.playLoop(Sound.MysteryBoxAmbient);
        },
      ),
    ];
  };

  readonly cleanup = (): void => {
    cancelAnimationFrame(this.frame);
    this.disposers.forEach(dispose => dispose());
    this.disposers = [];
    this.isFollowing = false;
    // A climb that has yet to begin waits for the next visit.
    if (!this.isBehind) this.store.seasonPassAnimationHelper.stopAllAnimations();
    this.soundService.stopLoop(Sound.MysteryBoxAmbient);
    this.store.setVIPRewardRefsReady(false);
  };

  /** The player takes the list into their own hands. */
  readonly giveWay = (): void => {
    const { seasonPassAnimationHelper: helper } = this.store;
    if (helper.isUnderWay) this.scroll.hold(() => helper.stopAllAnimations());
  };

  /** The path then stands as it would have in the end. */
  private endClimb(): void {
    this.giveWay();
    this.scroll.scrollToLevel(this.levelToLookAt);
  }

  /** The player has gained levels that the path has not shown. */
  private get isBehind(): boolean {
    return this.store.previousProgressLevel < this.seasonPassStore.currentUnlockLevel;
  }

  private meetLevel(level: number): void {
    const { seasonPassAnimationHelper: helper } = this.store;
    const isFirst = !this.isInitialized;
    this.isInitialized = true;
    if (isFirst && (this.isPriceNew || this.requestedLevel !== undefined)) {
      helper.stopAllAnimations();
      this.store.updateCurrentDisplayScrollLevel(this.firstLevel);
      this.scroll.scrollToLevel(this.firstLevel, false);
      this.store.updatePreviousProgressLevel(level);
    } else if (this.isBehind) {
      this.climb(level, isFirst);
    } else {
      if (helper.currentDisplayUnlockedLevel !== level) helper.stopAllAnimations();
      if (isFirst) this.store.updateCurrentDisplayScrollLevel(this.firstLevel);
    }
    this.followScrollLevel(isFirst);
  }

  private climb(level: number, isFirst: boolean): void {
    const { previousProgressLevel, seasonPassAnimationHelper: helper } = this.store;
    // Bonus levels have no row to climb to.
    const hasRow = level < this.seasonPassStore.rewardsWithoutBonus.length;
    this.scroll.hold(() => {
      helper.stopAllAnimations(hasRow ? previousProgressLevel : level);
      this.store.updateCurrentDisplayScrollLevel(previousProgressLevel);
    });
    if (!isFirst) this.scroll.scrollToLevel(previousProgressLevel);
    this.disposers.push(
      when(
        () => !this.dialogUIStore.isShowingDialog,
        () => this.store.startSeasonPassProgressAnimation(),
      ),
    );
  }

  private followScrollLevel(isFirst: boolean): void {
    if (this.isFollowing) return;
    this.isFollowing = true;
    const { store } = this;
    if (this.requestedLevel === undefined) {
      this.scroll.scrollToLevel(store.currentDisplayScrollLevel, isFirst ? false : undefined);
    }
    this.disposers.push(
      reaction(
        () => store.currentDisplayScrollLevel,
        level => this.scroll.scrollToLevel(level),
      ),
    );
  }
}
