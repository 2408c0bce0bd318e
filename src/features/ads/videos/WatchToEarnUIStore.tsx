import { observable, runInAction, when } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { isAndroid } from '@/core/build/isAndroid';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { ContentSurfacingController } from '@/ui/dialog/stack/ContentSurfacingController';
import { FilmSpinnerDialog } from './FilmSpinnerDialog';
import { WatchToEarnTavoImpression } from './impressions';
import { WatchToEarnAdDisplayState, WatchToEarnShowResult } from './videoStates';
import { films, WatchToEarnAds } from './WatchToEarnAds';
import type { WatchToEarnSurfacingPoint } from './WatchToEarnSurfacingPoint';
import { WatchToEarnTaxonomy } from './WatchToEarnTaxonomy';

type GrantedImpressions = readonly { readonly grant_time: string | number; readonly impression_id: string }[];

/** Places that offer another way to pay when there is no film. */
const featurePoints: readonly WatchToEarnSurfacingPoint[] = ['SoloChallenge', 'CasualGameEvent', 'WordStrengthMeter'];

/** Most films are over by then. Players for whom the app still waits can go on. */
const kPatience = 10 * kSecondInMillis;

/**
 * Films that players watch for a reward. The feature that offers one calls `showWatchToEarn`, and gives the reward when
 * that answers true.
 */
export class WatchToEarnUIStore extends WatchToEarnAds {
  /** On the server's clock, in milliseconds. */
  @observable accessor lastWatchToEarnSuccessTimestamp = 0;
  /** The request that runs now. An earlier one may not end it. */
  @observable private accessor request: symbol | undefined;
  private loadingSpinner: ContentSurfacingController | null = null;
  /** True when the film does not come, takes long, or the news of its end got lost. */
  @observable accessor canLeaveFilm = false;
  private stopWaiting = (): void => {};

  constructor(...services: ConstructorParameters<typeof WatchToEarnAds>) {
    super(...services);
    const { configStore, dialogUIStore, economyStore, gameStore, localStorageService, optimizationStore } = this;
    this.awaitDependenciesAndInit([
      optimizationStore,
      configStore,
      economyStore,
      localStorageService,
      dialogUIStore,
      gameStore,
    ]);
  }

  override async init(): Promise<void> {
    this.listenToFilms();
    this.eventEmitterService.addListener(HybridAppEvents.W2ETavoMediatorInitCompleted, this.beginPreloading);
    await this.localStorageService.hydrate(this.name, this);
    const { gameStore } = this;
    // On Android the service starts by itself.
    const isDue = () => gameStore.initialGamesFetchEventComplete && this.isFeatureEnabled;
    if (!isAndroid()) this.follow('initMobileAds', isDue, due => due && void films()?.initMobileAdsIfNecessary?.());
    this.follow(
      'ladder',
      () => this.ladderInUse,
      inUse => inUse && void this.prepareCoinRewardAmount(),
    );
    const readGranted = () => DependencyContainer.get(DomainStoreTypes.User).userData.granted_tavo_w2e_impressions;
    this.follow('granted', readGranted, granted => this.updateGranted(granted as GrantedImpressions | undefined));
  }

  override forgetPlayer(): void {
    super.forgetPlayer();
    this.lastWatchToEarnSuccessTimestamp = 0;
    this.leaveFilm();
    this.showLoadingSpinner(false);
  }

  get isWatchToEarnInProgress(): boolean {
    return this.request !== undefined;
  }

  private updateGranted(impressions: GrantedImpressions = []): void {
    const granted = impressions.map(
      ({ grant_time, impression_id }) => new WatchToEarnTavoImpression(new Date(grant_time), impression_id),
    );
    runInAction(() => (this.grantedTavoImpressions = granted));
  }

  /** Changes when the coins for the next film may have: with each film, and with each day. */
  private get ladderInUse(): string | false {
    const player = DependencyContainer.get(DomainStoreTypes.User).loggedInUser?.id;
    const isWanted = player && this.isVaryingRewardsEnabled && this.isWantedInFeatureCarousel;
    if (!isWanted || !this.allClearForAdOperation) return false;
    return [player, this.today, this.lastWatchToEarnSuccessTimestamp].join();
  }

  private readonly beginPreloading = async (): Promise<void> => {
    await when(() => this.isFeatureEnabled && this.gameStore.initialGamesFetchEventComplete);
    WatchToEarnTaxonomy.trackWatchToEarnInitialization(true);
    await this.preload();
  };

  /** At most one. */
  showLoadingSpinner(isOn: boolean): void {
    if (!isOn) {
      void this.loadingSpinner?.dismiss();
      this.loadingSpinner = null;
    } else this.loadingSpinner ??= this.dialogUIStore.show(() => <FilmSpinnerDialog films={this} />);
  }

  /**
   * Shows a film. True when the player has earned the reward, which is then the caller's to give; coins come from the server,
   * and `showRewardsDialog` claims them. Players are told why there was no film. Never fails.
   */
  async showWatchToEarn(point: WatchToEarnSurfacingPoint, showRewardsDialog = false): Promise<boolean> {
    films()?.reportSurfaceClick?.(point);
    if (this.isWatchToEarnInProgress) {
      WatchToEarnTaxonomy.trackWatchToEarnShowAdWhileInProgress();
      return false;
    }
    const request = Symbol(point);
    runInAction(() => (this.request = request));
    const end = () => runInAction(() => this.request === request && (this.request = undefined));
    try {
      if (!this.isAllowed(point)) return false;
      return await this.play(point, showRewardsDialog, { isWanted: () => this.request === request, end });
    } catch (error) {
      this.loggingService.error('WatchToEarnUIStore showWatchToEarn', error);
      return false;
    } finally {
      end();
      // The next request may have begun over this one's dialog.
      if (!this.isWatchToEarnInProgress) this.showLoadingSpinner(false);
    }
  }

  private isAllowed(point: WatchToEarnSurfacingPoint): boolean {
    if (this.optedOutOfCCPA) {
      WatchToEarnTaxonomy.trackWatchToEarnPrecacheFailedByCCPA();
      void showMessage('optedOut');
      return false;
    }
    if (this.validSurfacingPoints.has(point)) return true;
    WatchToEarnTaxonomy.trackWatchToEarnShowNoSurfacingPoint(point);
    this.loggingService.warn('WatchToEarnUIStore', 'watch-to-earn requested when activation should have been hidden');
    return false;
  }

  private async play(
    point: WatchToEarnSurfacingPoint,
    showRewardsDialog: boolean,
    { isWanted, end }: { isWanted: () => boolean; end: () => void },
  ): Promise<boolean> {
    const isSamePlayer = this.localStorageService.samePlayer();
    if (point === 'DailyBonus') void this.updateVaryingCoinRewardAmount(true);
    runInAction(() => (this.currentSurfacingPoint = point));
    this.showLoadingSpinner(true);
    const result = await this.showFilmInTime(point, isWanted);
    end();
    if (!isSamePlayer()) return false;
    const dialog = await this.answer(result, point, showRewardsDialog);
    void this.preload();
    await dialog?.whenDismissed;
    return result === WatchToEarnShowResult.Success && isSamePlayer();
  }

  /** For players who have waited long enough, or sign out. */
  readonly leaveFilm = (): void => {
    this.stopWaiting();
    this.endFilm(WatchToEarnAdDisplayState.DisplayDecline);
  };

  /** A film that comes after the player has left is there for the next request. */
  private async showFilmInTime(point: WatchToEarnSurfacingPoint, isWanted: () => boolean) {
    const patience = setTimeout(() => runInAction(() => (this.canLeaveFilm = true)), kPatience);
    const left = new Promise<WatchToEarnShowResult>(resolve => {
      const { FailNoCredit, FailNoPrecache } = WatchToEarnShowResult;
      const hasBegun = () => this.adDisplayState === WatchToEarnAdDisplayState.Displaying;
      this.stopWaiting = () => resolve(hasBegun() ? FailNoCredit : FailNoPrecache);
    });
    const result = await Promise.race([this.showFilm(point, isWanted), left]);
    clearTimeout(patience);
    runInAction(() => (this.canLeaveFilm = false));
    return result;
  }

  /** Where none is ready, one more is asked for. */
  private async showFilm(point: WatchToEarnSurfacingPoint, isWanted: () => boolean): Promise<WatchToEarnShowResult> {
    const { FailNoPrecache } = WatchToEarnShowResult;
    await this.whenNotLoading();
    const result = isWanted() ? await this.requestShowAd(point, true) : FailNoPrecache;
    if (result !== FailNoPrecache || !isWanted()) return result;
    return (await this.requestLoadAd()) && isWanted() ? this.requestShowAd(point) : result;
  }

  private async answer(result: WatchToEarnShowResult, point: WatchToEarnSurfacingPoint, showRewardsDialog: boolean) {
    if (result === WatchToEarnShowResult.FailNoCredit) {
      const { showNoRewardNotice } = await loadedWithTexts(import('./videoMessages'));
      return showNoRewardNotice();
    }
    if (result === WatchToEarnShowResult.FailNoPrecache) {
      // The refill stays below it, and what lies below that.
      if (point === 'SoloChallengeEnergy') return showMessage('noFilm');
      if (!featurePoints.includes(point)) return this.showNoAdsAvailableDialog();
      const dialog = await this.showNoFeatureSpecificAdsAvailableDialog();
      runInAction(() => (this.temporarilyBlockFeatureSpecificW2E = true));
      return dialog;
    }
    const watchedAt = TimeUtils.serverTime;
    runInAction(() => (this.lastWatchToEarnSuccessTimestamp = watchedAt));
    if (!showRewardsDialog) return undefined;
    const { WatchToEarnRewardsDialog } = await loadedWithTexts(import('./WatchToEarnRewardsDialog'));
    return this.dialogUIStore.show(() => (
      <WatchToEarnRewardsDialog surfacingPoint={point} lastWatchToEarnSuccessTimestamp={watchedAt} />
    ));
  }

  /** Leads home first. */
  async showNoAdsAvailableDialog() {
    await this.navigationService.dismissAllSecondaryScreensAndDialogs();
    return showMessage('noFilm');
  }

  /** Leads home first, or leaves the player on the board where the film was offered. */
  async showNoFeatureSpecificAdsAvailableDialog() {
    if (this.currentSurfacingPoint === 'WordStrengthMeter') await this.dialogUIStore.dismissAll();
    else await this.navigationService.dismissAllSecondaryScreensAndDialogs();
    return showMessage('noFeatureFilm');
  }
}

async function showMessage(kind: 'optedOut' | 'noFilm' | 'noFeatureFilm') {
  const { showVideoMessage } = await loadedWithTexts(import('./videoMessages'));
  return showVideoMessage(kind);
}

declare module '@/core/container/Token' {
  interface Bound {
    WatchToEarnUIStore: WatchToEarnUIStore;
  }
}
