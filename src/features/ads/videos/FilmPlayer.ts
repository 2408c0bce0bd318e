import { observable, runInAction, when } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { AppInfoService } from '@/core/build/AppInfoService';
import { DependencyContainer, DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { ApplicationState } from '@/core/life-cycle/ApplicationState';
import { nativeModule } from '@/core/native/nativeModule';
import { mayTellOthers, otherCompany } from '@/features/compliance';
import type { RNAdsBridge } from '@/core/native/RNAdsBridge';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { comesTrue } from '@/core/utils/comesTrue';
import type { RNWatchToEarnBridge } from './RNWatchToEarnBridge';
import { WatchToEarnAdDisplayState, WatchToEarnAdLoadingState, WatchToEarnShowResult } from './videoStates';
import type { WatchToEarnSurfacingPoint } from './WatchToEarnSurfacingPoint';
import { WatchToEarnTaxonomy } from './WatchToEarnTaxonomy';
import type { WatchToEarnUIStore } from './WatchToEarnUIStore';

const { Idle, Loading, LoadFail, LoadSuccess } = WatchToEarnAdLoadingState;
const Display = WatchToEarnAdDisplayState;

const kPauseBeforeLoad = 500;
const kLoadLimit = 20 * kSecondInMillis;
/** No film is longer: after that its end has got lost. */
const kFilmLimit = 3 * kMinuteInMillis;
const kPreloadAttempts = 3;
const kBannerReason = 'WatchToEarnBlocksBanners';

export const films = () => otherCompany<RNWatchToEarnBridge>('RNWatchToEarnBridge');
const banners = () => nativeModule<RNAdsBridge>('RNAdsBridge');

/** Fails when the service has not answered within `limit`. Otherwise all later films would wait for good. */
async function answerOf(answer: Promise<boolean> | undefined, limit = kLoadLimit): Promise<boolean> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const silence = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('The ad service does not answer')), limit);
  });
  try {
    return (await Promise.race([answer, silence])) ?? false;
  } finally {
    clearTimeout(timer);
  }
}

/** Gets the next film ready and shows it. */
export class FilmPlayer {
  @observable accessor adLoadingState: WatchToEarnAdLoadingState = Idle;
  @observable accessor adDisplayState: WatchToEarnAdDisplayState = Display.Idle;
  /** Where the last accepted request came from: what the native part tells is about its film. */
  @observable accessor currentSurfacingPoint: WatchToEarnSurfacingPoint = 'Universal';
  private isPreloading = false;
  /** A film has loaded and can be shown. */
  private isFilmReady = false;
  /** The last film that was asked for. Only this one may change the display state. */
  private film: symbol | undefined;

  constructor(
    private readonly store: WatchToEarnUIStore,
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  forgetPlayer(): void {
    this.currentSurfacingPoint = 'Universal';
    this.isFilmReady = false;
  }

  listenToFilms(): void {
    this.eventEmitterService.addListeners({
      [HybridAppEvents.RewardedAdDidLoad]: () => this.endLoad(true),
      [HybridAppEvents.RewardedAdDidFailToLoad]: () => this.endLoad(false),
      [HybridAppEvents.RewardedAdDidDisplay]: () => {
        WatchToEarnTaxonomy.trackWatchToEarnAdLaunched(this.currentSurfacingPoint);
        this.store.recordViewAt(this.currentSurfacingPoint);
      },
      [HybridAppEvents.RewardedAdDidFailToDisplay]: () => {
        WatchToEarnTaxonomy.trackWatchToEarnAdFailedToLaunch(this.currentSurfacingPoint);
        this.endFilm(Display.DisplayFail);
      },
      [HybridAppEvents.RewardedAdDidFinish]: () =>
        WatchToEarnTaxonomy.trackWatchToEarnAdFinished(this.currentSurfacingPoint),
      [HybridAppEvents.RewardedAdDidDismiss]: (isEarned: boolean) => {
        WatchToEarnTaxonomy.trackWatchToEarnAdClosed(this.currentSurfacingPoint, isEarned);
        this.endFilm(isEarned ? Display.DisplaySuccess : Display.DisplayDecline);
      },
    });
  }

  setLoadingState(state: WatchToEarnAdLoadingState): void {
    runInAction(() => (this.adLoadingState = state));
  }
  setDisplayState(state: WatchToEarnAdDisplayState): void {
    runInAction(() => (this.adDisplayState = state));
  }

  /** Ignores a load that ends after its time limit: its result would belong to the next load. */
  private endLoad(isLoaded: boolean): void {
    WatchToEarnTaxonomy.trackWatchToEarnAdAvailable(isLoaded, this.adLoadingState);
    if (this.adLoadingState === Loading) this.setLoadingState(isLoaded ? LoadSuccess : LoadFail);
  }

  endFilm(state: WatchToEarnAdDisplayState): void {
    if (this.adDisplayState === Display.Displaying) this.setDisplayState(state);
  }

  get adSlotNameFromConfigBasedOnSku(): string {
    const edition = AppInfoService.skuShortHand();
    if (edition === 'lrm1') return this.configStore.getString('LorimoFreeTavoRewardedAdName');
    return this.configStore.getString(edition === 'lrm2' ? 'NewLorimoLrm2TavoRewardedAdName' : 'TavoRewardedAdName');
  }
  get adSlotName(): string {
    return this.adSlotNameFromConfigBasedOnSku;
  }

  /** The player has forbidden the sale of personal data, which films live on. */
  get optedOutOfCCPA(): boolean {
    return DependencyContainer.find(DomainStoreTypes.Compliance)?.getCCPAOptInStatus === 'OptedOut';
  }

  /** The player has the app before them, and there is a network. */
  get allClearForAdOperation(): boolean {
    const { appState, isColdLaunching } = DependencyContainer.get(DomainStoreTypes.AppLifeCycle);
    const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
    return !isColdLaunching && isOnline && appState === ApplicationState.Active && mayTellOthers();
  }

  /** Gets the next film ready when there is time for it; one at a time. Never fails. */
  async preload(): Promise<void> {
    if (this.isPreloading) return;
    this.isPreloading = true;
    try {
      await when(() => this.allClearForAdOperation);
      await this.requestLoadAd(kPreloadAttempts);
    } finally {
      this.isPreloading = false;
    }
  }

  /** Whether a film is ready now. Never fails. */
  async requestLoadAd(attempts = 1): Promise<boolean> {
    try {
      await TimeUtils.sleep(kPauseBeforeLoad);
      // Another load may have brought one meanwhile.
      const isReady = (await this.canLoad()) && (this.isFilmReady || (await this.load(attempts)));
      if (isReady) runInAction(() => (this.store.temporarilyBlockFeatureSpecificW2E = false));
      return isReady;
    } catch (error) {
      this.loggingService.error('WatchToEarnUIStore requestLoadAd', error);
      return false;
    }
  }

  private async canLoad(): Promise<boolean> {
    const refuse = (track: () => void) => {
      track();
      return false;
    };
    const bridge = films();
    if (!bridge) return refuse(WatchToEarnTaxonomy.trackWatchToEarnLoadAdNoBridge);
    if (this.optedOutOfCCPA) return refuse(WatchToEarnTaxonomy.trackWatchToEarnPrecacheFailedByCCPA);
    if (!(await answerOf(bridge.initMobileAdsIfNecessary?.())))
      return refuse(WatchToEarnTaxonomy.trackWatchToEarnLoadAdTavoNotReady);
    // Others may have waited, too, and begun first.
    const end = Date.now() + kLoadLimit;
    while (this.adLoadingState !== Idle) {
      if (!(await comesTrue(() => this.adLoadingState === Idle, end - Date.now())))
        return refuse(WatchToEarnTaxonomy.trackWatchToEarnLoadAdTimeoutAnotherAd);
    }
    return true;
  }

  private async load(attempts: number): Promise<boolean> {
    try {
      for (let attempt = 0; attempt < attempts; attempt += 1) {
        this.setLoadingState(Loading);
        if (await this.attemptLoad()) {
          this.isFilmReady = true;
          return true;
        }
      }
      return false;
    } finally {
      this.setLoadingState(Idle);
    }
  }

  private async attemptLoad(): Promise<boolean> {
    if (!(await answerOf(films()?.requestLoadWatchToEarnAd?.(this.adSlotName)))) return false;
    WatchToEarnTaxonomy.trackWatchToEarnPrecacheSucceeded();
    const isOver = await comesTrue(() => this.adLoadingState !== Loading, kLoadLimit);
    if (!isOver) WatchToEarnTaxonomy.trackWatchToEarnLoadAdTimeout();
    return this.adLoadingState === LoadSuccess;
  }

  /** Waits for a load that is under way: its film is the one to show. */
  async whenNotLoading(): Promise<void> {
    await comesTrue(() => this.adLoadingState !== Loading, kLoadLimit);
  }

  /** Shows the film that is ready, and answers when it has gone. Never fails. */
  async requestShowAd(point: WatchToEarnSurfacingPoint, trackRequest = false): Promise<WatchToEarnShowResult> {
    const film = Symbol(point);
    this.film = film;
    try {
      // Before the film begins: its end could come first.
      this.setDisplayState(Display.Displaying);
      const bridge = films();
      if (!bridge?.requestShowWatchToEarnAd) throw new Error('There is no RNWatchToEarnBridge');
      this.isFilmReady = false;
      const isShown = await answerOf(bridge.requestShowWatchToEarnAd(this.adSlotName, point), kFilmLimit);
      if (trackRequest) WatchToEarnTaxonomy.trackWatchToEarnAdRequested(point, isShown);
      if (!isShown) return WatchToEarnShowResult.FailNoPrecache;
      return (await this.watch()) ? WatchToEarnShowResult.Success : WatchToEarnShowResult.FailNoCredit;
    } catch (error) {
      this.loggingService.error('WatchToEarnUIStore requestShowAd', error);
      return WatchToEarnShowResult.FailNoCredit;
    } finally {
      if (this.film === film) this.setDisplayState(Display.Idle);
    }
  }

  /** False for players who have followed the ad out of the app: they may still come back and see its end. */
  private async endsInTime(): Promise<boolean> {
    const lifeCycle = DependencyContainer.get(DomainStoreTypes.AppLifeCycle);
    let wasAway = false;
    const stop = when(
      () => lifeCycle.appState !== ApplicationState.Active,
      () => (wasAway = true),
    );
    const hasEnded = await comesTrue(() => this.adDisplayState !== Display.Displaying, kFilmLimit);
    stop();
    return hasEnded || !wasAway;
  }

  /** Whether the player has earned the reward. */
  private async watch(): Promise<boolean> {
    banners()?.hideAdsWithReason?.(kBannerReason);
    try {
      while (!(await this.endsInTime()));
      return this.adDisplayState === Display.DisplaySuccess;
    } finally {
      banners()?.unhideAdsWithReason?.(kBannerReason);
    }
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.RewardedAdDidDismiss]: [isEarned: boolean];
  }
}
