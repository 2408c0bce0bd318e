import { action, computed, observable, observableRef, runInAction, when } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { isAndroid } from '@/core/build/isAndroid';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { date, list, object, serialisable } from '@/core/model';
import { DateUtils } from '@/core/time/DateUtils';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { recordsOf } from '@/core/utils/isObject';
import { mayTellOthers } from '@/features/compliance';
import { FilmCoins } from './FilmCoins';
import { FilmPlayer, films } from './FilmPlayer';
import { FilmRequests } from './FilmRequests';
import { WatchToEarnLocalImpression, WatchToEarnTavoImpression } from './impressions';
import { kSupportedWatchToEarnSurfacingPoints, type WatchToEarnSurfacingPoint } from './WatchToEarnSurfacingPoint';
import { WatchToEarnTaxonomy } from './WatchToEarnTaxonomy';

type GrantedImpressions = readonly { readonly grant_time: string | number; readonly impression_id: string }[];
type NumberByPoint = Readonly<Record<WatchToEarnSurfacingPoint, number>>;

/** How often the app looks whether a new day has begun. */
const kLookInterval = 10 * kMinuteInMillis;

const forEachPoint = (numberFor: (point: WatchToEarnSurfacingPoint) => number) =>
  Object.fromEntries(kSupportedWatchToEarnSurfacingPoints.map(point => [point, numberFor(point)])) as NumberByPoint;

const isToday = (day: Date | null): boolean =>
  DateUtils.sameCalendarDay(new Date(TimeUtils.serverNow(kLookInterval)), day);

/**
 * Films that players watch for a reward: where one may be offered today. The feature that offers one calls
 * `showWatchToEarn`, and gives the reward when that answers true.
 */
export class WatchToEarnUIStore extends InjectableBase {
  /** Films that this device has shown, at least those of today. */
  @serialisable(list(object(WatchToEarnLocalImpression)))
  @observableRef
  accessor localImpressions: readonly WatchToEarnLocalImpression[] = [];
  /** Films that the server has paid for, as it last told. */
  @observableRef accessor grantedTavoImpressions: readonly WatchToEarnTavoImpression[] = [];
  @serialisable(date()) @observableRef accessor lastFeatureCarouselClickDate: Date | null = null;
  /** A feature has found no film. Until one has loaded, its offers pay in other ways. */
  @observable accessor temporarilyBlockFeatureSpecificW2E = false;

  /** On the server's clock, in milliseconds. */
  @observable accessor lastWatchToEarnSuccessTimestamp = 0;

  private readonly coins = new FilmCoins(this);
  private readonly player = new FilmPlayer(this);
  private readonly requests = new FilmRequests(this, this.player);

  constructor(
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly gameStore = inject(DomainStoreTypes.Game),
  ) {
    super(ScreenStoreTypes.WatchToEarn);
    this.awaitDependenciesAndInit();
  }

  /** On Android the service is ready before the stores have started, and says so once. */
  override initDefaultValues(): void {
    this.player.listenToFilms();
    this.eventEmitterService.addListener(HybridAppEvents.W2ETavoMediatorInitCompleted, this.beginPreloading);
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    const { gameStore } = this;
    // On Android the service starts by itself.
    const isDue = () => gameStore.initialGamesFetchEventComplete && this.isFeatureEnabled && mayTellOthers();
    if (!isAndroid()) this.follow('initMobileAds', isDue, due => due && void films()?.initMobileAdsIfNecessary?.());
    this.follow(
      'ladder',
      () => this.ladderInUse,
      inUse => inUse && void this.coins.prepareCoinRewardAmount(),
    );
    const hasLeftRewards = () => this.economyStore.rewards.unclaimedW2ERewards.length > 0;
    this.follow('leftRewards', hasLeftRewards, areThere => void this.coins.offerLeftRewards(areThere));
    const readGranted = () => DependencyContainer.get(DomainStoreTypes.User).userData.granted_tavo_w2e_impressions;
    this.follow('granted', readGranted, granted => this.updateGranted(granted as GrantedImpressions | undefined));
  }

  override forgetPlayer(): void {
    this.grantedTavoImpressions = [];
    this.temporarilyBlockFeatureSpecificW2E = false;
    this.lastWatchToEarnSuccessTimestamp = 0;
    for (const part of [this.coins, this.player, this.requests]) part.forgetPlayer();
  }

  private updateGranted(impressions: GrantedImpressions | undefined): void {
    const granted = recordsOf(impressions).map(
      ({ grant_time, impression_id }) => new WatchToEarnTavoImpression(new Date(grant_time), impression_id),
    );
    runInAction(() => (this.grantedTavoImpressions = granted));
  }

  /** Changes when the coins for the next film may have: with each film, and with each day. */
  private get ladderInUse(): string | false {
    const player = DependencyContainer.get(DomainStoreTypes.User).loggedInUser?.id;
    const isWanted = player && this.coins.isVaryingRewardsEnabled && this.isWantedInFeatureCarousel;
    if (!isWanted || !this.player.allClearForAdOperation) return false;
    return [player, this.today, this.lastWatchToEarnSuccessTimestamp].join();
  }

  private readonly beginPreloading = async (): Promise<void> => {
    await when(() => this.isFeatureEnabled && this.gameStore.initialGamesFetchEventComplete);
    WatchToEarnTaxonomy.trackWatchToEarnInitialization(true);
    await this.player.preload();
  };

  get optimization() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.WatchToEarn);
  }

  get isFeatureEnabled(): boolean {
    return this.initialized && this.optimization.getVariable('enabled');
  }

  /** Films a day, by place. */
  @computed get viewCaps(): NumberByPoint {
    const { initialized, optimization } = this;
    if (!initialized) return forEachPoint(() => 0);
    const variables = optimization.getAllVariables();
    const usual = optimization.getVariable('UniversalDailyViewCap');
    return forEachPoint(point => Number(variables.get(`${point}DailyViewCap`) ?? usual) || 0);
  }

  /** The films seen today, by place. */
  @computed get viewCounts(): NumberByPoint {
    const today = this.localImpressions.filter(impression => isToday(impression.date));
    return forEachPoint(point => today.filter(({ surfacingPoint }) => surfacingPoint === point).length);
  }

  /** Where a film may be offered now. */
  @computed get validSurfacingPoints(): ReadonlySet<WatchToEarnSurfacingPoint> {
    if (!this.isFeatureEnabled) return new Set();
    const { viewCaps, viewCounts } = this;
    const points = kSupportedWatchToEarnSurfacingPoints.filter(point => viewCounts[point] < viewCaps[point]);
    return new Set(points.filter(point => point !== 'DailyBonus' || !this.rewardWouldExceedCoinCap));
  }

  get rewardWouldExceedCoinCap(): boolean {
    return this.economyStore.coinBalance + this.coinRewardAmount > this.economyStore.coinCap;
  }

  /** A film counts when it is shown, whether or not the player sees its end. */
  recordViewAt(point: WatchToEarnSurfacingPoint): void {
    const now = TimeUtils.serverDate;
    const today = this.localImpressions.filter(each => DateUtils.sameCalendarDay(now, each.date));
    runInAction(() => (this.localImpressions = [...today, new WatchToEarnLocalImpression(now, point)]));
  }

  /** Called when an offer comes on screen. */
  reportSurfaced(point: WatchToEarnSurfacingPoint): void {
    WatchToEarnTaxonomy.trackWatchToEarnSurfaced(point);
  }

  /** Changes with the day, soon after midnight. */
  private get today(): string {
    return new Date(TimeUtils.serverNow(kLookInterval)).toDateString();
  }

  /** The carousel's offer goes for the day once it is tapped. Without an amount it would promise nothing. */
  get includeInFeatureCarousel(): boolean {
    return this.isWantedInFeatureCarousel && this.coinRewardAmount > 0;
  }

  private get isWantedInFeatureCarousel(): boolean {
    const isOpen = this.validSurfacingPoints.has('FeatureCarousel') && this.optimization.getVariable('fc_enabled');
    return isOpen && !isToday(this.lastFeatureCarouselClickDate) && !this.gameStore.isBeginner;
  }

  @action registerFeatureCarouselClick(): void {
    this.lastFeatureCarouselClickDate = TimeUtils.serverDate;
  }

  /** Whether a film may take the place of the wait for the next game of a solo series. */
  get isSoloChallengeAdvanceEnabled(): boolean {
    if (!this.isFeatureEnabled || !this.optimization.getVariable('sc_advance_enabled')) return false;
    const reason = this.temporarilyBlockFeatureSpecificW2E
      ? 'Solo W2E was blocked by previous failed load'
      : !this.validSurfacingPoints.has('SoloChallenge') && 'Surfacing point was invalid';
    if (reason) WatchToEarnTaxonomy.trackWatchToEarnSoloChallengeFailedToShowButton(reason);
    return !reason;
  }

  // Coins

  /** For the next film; 0 until the server has told the amount. */
  get coinRewardAmount(): number {
    return this.coins.coinRewardAmount;
  }

  /** Asks the server what the next film brings. Until it has answered, the amount is unknown. Never fails. */
  readonly updateVaryingCoinRewardAmount = this.coins.updateVaryingCoinRewardAmount;
  /** Claims the coins that the server has given for films. Fails when the server refuses. */
  readonly claimClaimableRewards = this.coins.claimClaimableRewards;
  readonly trackVaryingRewardNext = this.coins.trackVaryingRewardNext;
  readonly trackVaryingRewardClose = this.coins.trackVaryingRewardClose;

  // Watching

  /**
   * Shows a film. True when the player has earned the reward, which is then the caller's to give; coins come from the
   * server, and `showRewardsDialog` claims them. Players are told why there was no film. Never fails.
   */
  readonly showWatchToEarn = this.requests.showWatchToEarn;
  /** For players who have waited long enough, or sign out. */
  readonly leaveFilm = this.requests.leaveFilm;

  get isWatchToEarnInProgress(): boolean {
    return this.requests.isWatchToEarnInProgress;
  }

  /** True when the film does not come, takes long, or the news of its end got lost. */
  get canLeaveFilm(): boolean {
    return this.requests.canLeaveFilm;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    WatchToEarnUIStore: WatchToEarnUIStore;
  }
}
