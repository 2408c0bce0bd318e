import { action, computed, observable } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { serialisable } from '@/core/model';
import { SeasonPassLevelState } from '../models/SeasonPassLevelState';
import type { SeasonThemeConfig } from '../models/SeasonTheme';
import { SeasonEntry } from './SeasonEntry';

/** What the season's screens show beside the season itself. */
export class SeasonPassUIStore extends InjectableBase {
  /** The level up to which the path has shown the player's climb. */
  @serialisable() @observable accessor previousProgressLevel = 0;

  // Only while the app runs
  @observable accessor currentTopVisibleLevel = 0;
  /** Where the path should stand: it scrolls whenever this changes. */
  @observable accessor currentDisplayScrollLevel = -1;
  @observable accessor isScrolling = false;
  @observable accessor isLoadingSeasonPassScreen = false;

  private readonly entry = new SeasonEntry();
  readonly showScreenWithPersonalGoalsTab = this.entry.showScreenWithPersonalGoalsTab;
  readonly showScreenWithSeasonPassTab = this.entry.showScreenWithSeasonPassTab;

  constructor(
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly seasonPassStore = inject(DomainStoreTypes.SeasonPass),
  ) {
    super(ScreenStoreTypes.SeasonPass);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
  }

  override forgetPlayer(): void {
    this.currentTopVisibleLevel = 0;
    this.currentDisplayScrollLevel = -1;
    this.isScrolling = false;
    this.isLoadingSeasonPassScreen = false;
    this.isNuxGoalsItemDialogShown = false;
  }

  /** Styles are kept by it. */
  get currentSeasonPassChallengeId(): number | undefined {
    return this.seasonPassStore.currentSeasonPassChallenge?.id;
  }
  @computed get currentSeasonThemeConfig(): SeasonThemeConfig | undefined {
    return this.seasonPassStore.currentSeasonPassChallenge?.seasonPassThemeConfig;
  }

  // The path

  levelState(level: number): SeasonPassLevelState {
    const { currentUnlockLevel } = this.seasonPassStore;
    if (level === currentUnlockLevel) return SeasonPassLevelState.Current;
    return level < currentUnlockLevel ? SeasonPassLevelState.Complete : SeasonPassLevelState.Incomplete;
  }
  /** From 1. */
  get playerDisplayLevel(): number {
    return this.seasonPassStore.currentUnlockLevel + 1;
  }
  get currentPlayerLevelProgress(): number {
    return this.seasonPassStore.levelProgress;
  }
  get currentPlayerLevelGoal(): number {
    return this.seasonPassStore.currentSeasonPassChallenge?.levelTarget ?? 0;
  }

  @action updatePreviousProgressLevel(level: number): void {
    this.previousProgressLevel = level;
  }
  @action updateTopVisibleLevel(level: number): void {
    this.currentTopVisibleLevel = level;
  }
  @action updateCurrentDisplayScrollLevel(level: number): void {
    this.currentDisplayScrollLevel = level;
  }
  @action setIsScrolling(isScrolling: boolean): void {
    this.isScrolling = isScrolling;
  }

  // What the player is being told
  @observable accessor isNuxGoalsItemDialogShown = false;
  @action markNuxGoalsItemDialogShown(isShown: boolean): void {
    this.isNuxGoalsItemDialogShown = isShown;
  }

  // The VIP side. Nothing of it is on sale yet.

  readonly isShowingVIPPurchaseFlow: boolean = false;
  readonly isAdsFreeUpsellDisplayable: boolean = false;
  readonly shouldShowSCPremiumBanner: boolean = false;
  readonly shouldShowSCNonPremiumBanner: boolean = false;
  checkTimeToResetSCNonPremiumBannerCounters(): void {}

  async purchaseVIP(_origin: string, _flag?: undefined, _onSuccess?: () => unknown): Promise<void> {}
  async purchasePassBundle(_packageId: string, _origin: string): Promise<void> {}
  async showVIPUnlockDialog(_origin: string): Promise<boolean> {
    return false;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    SeasonPassUIStore: SeasonPassUIStore;
  }
}
