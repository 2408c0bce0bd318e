import { observable, runInAction } from 'mobx';
import { inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { ContentSurfacingController } from '@/ui/dialog/stack/ContentSurfacingController';
import { FilmSpinnerDialog } from './FilmSpinnerDialog';
import { WatchToEarnAdDisplayState, WatchToEarnShowResult } from './videoStates';
import { type FilmPlayer, films } from './FilmPlayer';
import type { WatchToEarnSurfacingPoint } from './WatchToEarnSurfacingPoint';
import { WatchToEarnTaxonomy } from './WatchToEarnTaxonomy';
import type { WatchToEarnUIStore } from './WatchToEarnUIStore';

/** Places that offer another way to pay when there is no film. */
const featurePoints: readonly WatchToEarnSurfacingPoint[] = ['SoloChallenge', 'CasualGameEvent', 'WordStrengthMeter'];

/** Most films are over by then. Players for whom the app still waits can go on. */
const kPatience = 10 * kSecondInMillis;

/** A request for a film, from the press to the reward; one at a time. */
export class FilmRequests {
  /** The request that runs now. An earlier one may not end it. */
  @observable private accessor request: symbol | undefined;
  private loadingSpinner: ContentSurfacingController | null = null;
  /** True when the film does not come, takes long, or the news of its end got lost. */
  @observable accessor canLeaveFilm = false;
  private stopWaiting = (): void => {};

  constructor(
    private readonly store: WatchToEarnUIStore,
    private readonly player: FilmPlayer,
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly navigationService = inject(ServiceTypes.Navigation),
  ) {}

  forgetPlayer(): void {
    this.leaveFilm();
    this.showLoadingSpinner(false);
  }

  get isWatchToEarnInProgress(): boolean {
    return this.request !== undefined;
  }

  /** At most one. */
  private showLoadingSpinner(isOn: boolean): void {
    if (!isOn) {
      void this.loadingSpinner?.dismiss();
      this.loadingSpinner = null;
    } else this.loadingSpinner ??= this.dialogUIStore.show(() => <FilmSpinnerDialog films={this} />);
  }

  readonly showWatchToEarn = async (point: WatchToEarnSurfacingPoint, showRewardsDialog = false): Promise<boolean> => {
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
  };

  private isAllowed(point: WatchToEarnSurfacingPoint): boolean {
    if (this.player.optedOutOfCCPA) {
      WatchToEarnTaxonomy.trackWatchToEarnPrecacheFailedByCCPA();
      void showMessage('optedOut');
      return false;
    }
    if (this.store.validSurfacingPoints.has(point)) return true;
    WatchToEarnTaxonomy.trackWatchToEarnShowNoSurfacingPoint(point);
    this.loggingService.warn('WatchToEarnUIStore', 'watch-to-earn requested when activation should have been hidden');
    return false;
  }

  private async play(
    point: WatchToEarnSurfacingPoint,
    showRewardsDialog: boolean,
    { isWanted, end }: { isWanted: () => boolean; end: () => void },
  ): Promise<boolean> {
    const isSamePlayer = samePlayer();
    if (point === 'DailyBonus') void this.store.updateVaryingCoinRewardAmount(true);
    runInAction(() => (this.player.currentSurfacingPoint = point));
    this.showLoadingSpinner(true);
    const result = await this.showFilmInTime(point, isWanted);
    end();
    if (!isSamePlayer()) return false;
    const dialog = await this.answer(result, point, showRewardsDialog);
    void this.player.preload();
    await dialog?.whenDismissed;
    return result === WatchToEarnShowResult.Success && isSamePlayer();
  }

  /** For players who have waited long enough, or sign out. */
  readonly leaveFilm = (): void => {
    this.stopWaiting();
    this.player.endFilm(WatchToEarnAdDisplayState.DisplayDecline);
  };

  /** A film that comes after the player has left is there for the next request. */
  private async showFilmInTime(point: WatchToEarnSurfacingPoint, isWanted: () => boolean) {
    const patience = setTimeout(() => runInAction(() => (this.canLeaveFilm = true)), kPatience);
    const left = new Promise<WatchToEarnShowResult>(resolve => {
      const { FailNoCredit, FailNoPrecache } = WatchToEarnShowResult;
      const hasBegun = () => this.player.adDisplayState === WatchToEarnAdDisplayState.Displaying;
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
    await this.player.whenNotLoading();
    const result = isWanted() ? await this.player.requestShowAd(point, true) : FailNoPrecache;
    if (result !== FailNoPrecache || !isWanted()) return result;
    return (await this.player.requestLoadAd()) && isWanted() ? this.player.requestShowAd(point) : result;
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
      runInAction(() => (this.store.temporarilyBlockFeatureSpecificW2E = true));
      return dialog;
    }
    const watchedAt = TimeUtils.serverTime;
    runInAction(() => (this.store.lastWatchToEarnSuccessTimestamp = watchedAt));
    if (!showRewardsDialog) return undefined;
    const { WatchToEarnRewardsDialog } = await loadedWithTexts(import('./WatchToEarnRewardsDialog'));
    return this.dialogUIStore.show(() => (
      <WatchToEarnRewardsDialog surfacingPoint={point} lastWatchToEarnSuccessTimestamp={watchedAt} />
    ));
  }

  /** Leads home first. */
  private async showNoAdsAvailableDialog() {
    await this.navigationService.dismissAllSecondaryScreensAndDialogs();
    return showMessage('noFilm');
  }

  /** Leads home first, or leaves the player on the board where the film was offered. */
  private async showNoFeatureSpecificAdsAvailableDialog() {
    if (this.player.currentSurfacingPoint === 'WordStrengthMeter') await this.dialogUIStore.dismissAll();
    else await this.navigationService.dismissAllSecondaryScreensAndDialogs();
    return showMessage('noFeatureFilm');
  }
}

async function showMessage(kind: 'optedOut' | 'noFilm' | 'noFeatureFilm') {
  const { showVideoMessage } = await loadedWithTexts(import('./videoMessages'));
  return showVideoMessage(kind);
}
