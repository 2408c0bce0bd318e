import { action, observable } from 'mobx';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { date, map, serialisable } from '@/core/model';
import { DateUtils } from '@/core/time/DateUtils';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isObject } from '@/core/utils/isObject';
import { type AfterAdOffer, AfterAdOfferType, isInSeason } from './AfterAdOffer';

export const kTag = 'AfterAdOffersUIStore';

/** The first chapter of the offers after ads: which one is next. */
export abstract class AfterAdOffersChoice extends InjectableBase {
  /** By offer, when it was last shown. */
  @serialisable(map(date())) readonly lastDisplayed = observable.map<string, Date>([], { deep: false });
  /** No offer shows before. */
  @serialisable() @observable accessor nextDisplayableOfferTime: string | null = null;

  constructor(
    protected readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    protected readonly storeScreenStore = inject(ScreenStoreTypes.Store),
    protected readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    protected readonly economyStore = inject(DomainStoreTypes.Economy),
    protected readonly localStorageService = inject(ServiceTypes.LocalStorage),
    protected readonly userStore = inject(DomainStoreTypes.User),
    protected readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    super(ScreenStoreTypes.AfterAdOffers);
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
  }

  // What the experiment says

  private get experiment() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.AfterAdOffers);
  }

  get enabled(): boolean {
    return this.initialized && Boolean(this.experiment.getVariable('enabled'));
  }

  get offersConfig(): readonly AfterAdOffer[] {
    const offers = this.experiment.getVariable('offers');
    if (Array.isArray(offers)) return offers;
    this.loggingService.error(`${kTag} offersConfig`, 'IVRA configuration issue, "offers" JSON value is not an array');
    return [];
  }

  get offersConfigMap(): ReadonlyMap<string, AfterAdOffer> {
    return new Map(this.offersConfig.map(offer => [offer.identifier, offer]));
  }

  get defaultOffersPriority(): readonly string[] {
    return this.offersConfig.map(({ identifier }) => identifier);
  }

  get dynamicDialogPredictionEnabled(): boolean {
    return Boolean(this.experiment.getVariable('dd_prediction_enabled'));
  }

  get dynamicDialogPrediction(): readonly string[] {
    const prediction = this.experiment.getVariable('dd_prediction');
    if (Array.isArray(prediction)) return prediction;
    this.reportInvalid('dd_prediction', prediction);
    return [];
  }

  /** By offer, in seconds. */
  get dynamicDialogOffersCooldowns(): ReadonlyMap<string, number> {
    const cooldowns = this.experiment.getVariable('dd_cooldowns');
    if (isObject(cooldowns)) return new Map(Object.entries(cooldowns));
    if (cooldowns !== null) this.reportInvalid('dd_cooldowns', cooldowns);
    return new Map();
  }

  private reportInvalid(variable: string, value: unknown): void {
    this.loggingService.error(kTag, `Invalid JSON value on ${variable} variable: [${String(value)}]`);
  }

  get taxonomyPredictionsEnabled(): boolean {
    return this.dynamicDialogPredictionEnabled;
  }

  get taxonomyPrioritiesList(): string {
    return this.dynamicDialogPrediction.join('-') || '-1';
  }

  getTaxonomyCooldown(offerId: string): number | undefined {
    return this.dynamicDialogOffersCooldowns.get(offerId);
  }

  // Which offer is next

  /** The player has been offered something a moment ago. */
  get isResting(): boolean {
    const { nextDisplayableOfferTime: end } = this;
    return end !== null && TimeUtils.serverTime < Date.parse(end);
  }

  get shouldShowAfterAdOffers(): boolean {
    return this.enabled && !this.economyStore.hasNoAds && !this.isResting;
  }

  /** Nothing where none may show now. */
  findNextOffer(): string | undefined {
    return this.shouldShowAfterAdOffers ? this.offersPriority.find(this.isDisplayable) : undefined;
  }

  private get offersPriority(): readonly string[] {
    const { dynamicDialogPrediction: prediction } = this;
    if (prediction.length > 0 || !this.dynamicDialogPredictionEnabled) return prediction;
    const message = `Empty priority prediction for plid [${this.accountId}]`;
    this.loggingService.error(`${kTag} showNextOfferDialog`, message);
    return this.defaultOffersPriority;
  }

  protected get accountId(): string {
    return String(this.userStore.loggedInUser?.vantrel_account_id ?? '');
  }

  private readonly isDisplayable = (offerId: string): boolean => {
    const offer = this.offersConfigMap.get(offerId);
    if (!offer) this.loggingService.error(kTag, `Invalid offerId [${offerId}] defined in offers priority.`);
    return Boolean(offer && isInSeason(offer) && !this.wasAlreadyShownToday(offerId) && this.canAcquireOffer(offer));
  };

  wasAlreadyShownToday(offerId: string): boolean {
    return DateUtils.isToday(this.lastDisplayed.get(offerId));
  }

  @action markAsShownToday(offerId: string): void {
    this.lastDisplayed.set(offerId, TimeUtils.serverDate);
  }

  canAcquireOffer(offer: AfterAdOffer): boolean {
    switch (offer.offer_type) {
      case AfterAdOfferType.rewardPass:
        return DependencyContainer.find(ScreenStoreTypes.SeasonPass)?.isAdsFreeUpsellDisplayable ?? false;
      case AfterAdOfferType.iad:
        return DependencyContainer.find(ScreenStoreTypes.InAppDialogs) !== undefined;
      case AfterAdOfferType.iap: {
        const id = this.getValidPackageId(offer);
        return id !== undefined && this.storeScreenStore.isPackageInStore(id);
      }
      default:
        return false;
    }
  }

  getValidPackageId({ identifier, iapOfferConfig }: AfterAdOffer): string | undefined {
    if (!iapOfferConfig) return undefined;
    const { package_ids: ids } = iapOfferConfig;
    if (Array.isArray(ids)) return ids.find(id => this.economyStore.packageMap.has(id));
    const message = ids
      ? `Package ids config for offer [${identifier}], [${String(ids)}], is not an array.`
      : `Missing package ids config for offer [${identifier}].`;
    this.loggingService.error(`${kTag} showOfferDialog`, message);
    return undefined;
  }

  getStoreTagData(packageId: string) {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.StoreTags).getVariable(packageId);
  }
}
