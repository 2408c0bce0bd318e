import { action, observable, runInAction } from 'mobx';
import { DomainStoreTypes, inject } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { loadedWithTexts } from '@/core/text/translations';
import { comesTrue } from '@/core/utils/comesTrue';
import type { PersonalGoalsSeasonPassTab } from '../models/PersonalGoalsSeasonPassTab';

interface Kept {
  /** Until the tour has begun. */
  isSeasonPassIntroDue: boolean;
  hasSeenHighlightedRewardsVip: boolean;
  readonly isVIPRewardRefsReady: boolean;
}

/** Milliseconds until the path has come to rest. */
const kPause = 500;
/** The player may have left the path before it was there. */
const kPatience = 5 * kSecondInMillis;

const loadTour = () => loadedWithTexts(import('./playTour'));

/** Leads newcomers through goals and path, once. */
export class SeasonTour {
  @observable accessor isSeasonPassIntroInProgress = false;
  /** From the tour's begin until the player leaves the screen: what they have just heard is enough for one visit. */
  isFirstVisit = false;
  /** The player has claimed something in a step, and has yet to see what it brings. */
  @observable accessor isNuxGoalsItemDialogShown = false;
  @observable accessor isNuxRewardItemDialogShown = false;

  constructor(
    private readonly kept: Kept,
    private readonly seasonPassStore = inject(DomainStoreTypes.SeasonPass),
  ) {}

  /** The start of the player's first season has been shown on this device. */
  @action makeDue(): void {
    this.kept.isSeasonPassIntroDue = true;
  }
  get shouldShowSeasonPassIntroFtue(): boolean {
    return this.kept.isSeasonPassIntroDue && Boolean(this.seasonPassStore.runningSeason);
  }

  /** On the screen of goals and season. `isWanted` is false once that has gone. */
  async play(selectTab: (tab: PersonalGoalsSeasonPassTab) => unknown, isWanted: () => boolean): Promise<void> {
    const isSamePlayer = samePlayer();
    const { playTour } = await loadTour();
    const isStillWanted = () => isSamePlayer() && isWanted();
    if (this.isSeasonPassIntroInProgress || !this.shouldShowSeasonPassIntroFtue || !isStillWanted()) return;
    this.isFirstVisit = true;
    // However it ends, it does not begin a second time.
    this.markSeasonPassIntroFTUEInProgress(true);
    try {
      await playTour(selectTab, isStillWanted);
    } finally {
      if (isSamePlayer()) this.markSeasonPassIntroFTUEInProgress(false);
    }
  }

  endVisit(): void {
    this.isFirstVisit = false;
  }

  @action markSeasonPassIntroFTUEInProgress(isInProgress: boolean): void {
    this.isSeasonPassIntroInProgress = isInProgress;
    this.kept.isSeasonPassIntroDue = false;
  }
  readonly markNuxGoalsItemDialogShown = action((isShown: boolean): void => {
    this.isNuxGoalsItemDialogShown = isShown;
  });
  readonly markNuxRewardItemDialogShown = action((isShown: boolean): void => {
    this.isNuxRewardItemDialogShown = isShown;
  });

  /** The tour ends with them, where the VIP side can be bought. Players whom another device has shown around get none. */
  get shouldShowAutoHighlightedVipRewards(): boolean {
    const isTourOpen = this.isSeasonPassIntroInProgress || this.shouldShowSeasonPassIntroFtue;
    const { hasVIPForCurrentSeason } = this.seasonPassStore;
    const isOnSale = !hasVIPForCurrentSeason && this.seasonPassStore.hasValidPremiumPackages();
    return isTourOpen && isOnSale && !this.kept.hasSeenHighlightedRewardsVip;
  }
  async attemptShowSeasonPassVipHighlightFTUE(isWanted: () => boolean): Promise<void> {
    if (!this.shouldShowAutoHighlightedVipRewards) return;
    await TimeUtils.sleep(kPause);
    if (!isWanted()) return;
    runInAction(() => (this.kept.hasSeenHighlightedRewardsVip = true));
    await (await loadTour()).showVipRewards(isWanted, false);
  }
  /** Whenever somebody asks for it, once the path is there. */
  async showVipRewards(isWanted: () => boolean): Promise<void> {
    const isSamePlayer = samePlayer();
    const isReady = () => this.kept.isVIPRewardRefsReady && isSamePlayer() && isWanted();
    await comesTrue(() => this.kept.isVIPRewardRefsReady, kPatience);
    if (isReady()) await (await loadTour()).showVipRewards(isReady, true);
  }

  @action forgetPlayer(): void {
    this.isFirstVisit = false;
    this.isSeasonPassIntroInProgress = false;
    this.isNuxGoalsItemDialogShown = false;
    this.isNuxRewardItemDialogShown = false;
  }
}
