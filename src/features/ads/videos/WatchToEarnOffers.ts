import { action, computed, observable, observableRef, runInAction } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { date, list, object, serialisable } from '@/core/model';
import { DateUtils } from '@/core/time/DateUtils';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { WatchToEarnLocalImpression, type WatchToEarnTavoImpression } from './impressions';
import { kSupportedWatchToEarnSurfacingPoints, type WatchToEarnSurfacingPoint } from './WatchToEarnSurfacingPoint';
import { WatchToEarnTaxonomy } from './WatchToEarnTaxonomy';

type NumberByPoint = Readonly<Record<WatchToEarnSurfacingPoint, number>>;

/** How often the app looks whether a new day has begun. */
const kLookInterval = 10 * kMinuteInMillis;

const forEachPoint = (numberFor: (point: WatchToEarnSurfacingPoint) => number) =>
  Object.fromEntries(kSupportedWatchToEarnSurfacingPoints.map(point => [point, numberFor(point)])) as NumberByPoint;

const isToday = (day: Date | null): boolean =>
  DateUtils.sameCalendarDay(new Date(TimeUtils.serverNow(kLookInterval)), day);

/** The first chapter of the films' store: where one may be offered today. */
export abstract class WatchToEarnOffers extends InjectableBase {
  /** Films that this device has shown, at least those of today. */
  @serialisable(list(object(WatchToEarnLocalImpression)))
  @observableRef
  accessor localImpressions: readonly WatchToEarnLocalImpression[] = [];
  /** Films that the server has paid for, as it last told. */
  @observableRef accessor grantedTavoImpressions: readonly WatchToEarnTavoImpression[] = [];
  @serialisable(date()) @observableRef accessor lastFeatureCarouselClickDate: Date | null = null;
  /** A feature has found no film. Until one has loaded, its offers pay in other ways. */
  @observable accessor temporarilyBlockFeatureSpecificW2E = false;

  constructor(
    protected readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    protected readonly configStore = inject(DomainStoreTypes.Config),
    protected readonly economyStore = inject(DomainStoreTypes.Economy),
    protected readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    protected readonly localStorageService = inject(ServiceTypes.LocalStorage),
    protected readonly loggingService = inject(ServiceTypes.Logging),
    protected readonly navigationService = inject(ServiceTypes.Navigation),
    protected readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    protected readonly gameStore = inject(DomainStoreTypes.Game),
  ) {
    super(ScreenStoreTypes.WatchToEarn);
  }

  override forgetPlayer(): void {
    this.grantedTavoImpressions = [];
    this.temporarilyBlockFeatureSpecificW2E = false;
  }

  /** Coins for the next film; 0 until the server has told the amount. */
  abstract get coinRewardAmount(): number;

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

  /** Those of today. */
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
  protected get today(): string {
    return new Date(TimeUtils.serverNow(kLookInterval)).toDateString();
  }

  /** One tap a day. An offer without an amount would promise nothing. */
  get includeInFeatureCarousel(): boolean {
    return this.isWantedInFeatureCarousel && this.coinRewardAmount > 0;
  }

  protected get isWantedInFeatureCarousel(): boolean {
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
}
