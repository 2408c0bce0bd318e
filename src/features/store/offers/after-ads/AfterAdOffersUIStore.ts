import { formatISO } from 'date-fns/formatISO';
import { action, observable, runInAction } from 'mobx';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { date, map, serialisable } from '@/core/model';
import { DateUtils } from '@/core/time/DateUtils';
import { kHourInSeconds, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { type AfterAdOffer, AfterAdOfferType, isInSeason } from './AfterAdOffer';
import { AfterAdOfferDialogs } from './AfterAdOfferDialogs';
import { AfterAdOffersConfig, kTag } from './AfterAdOffersConfig';

/** Offers something once an ad has been shown: each offer once a day at most, and none while the last one's pause runs. */
export class AfterAdOffersUIStore extends InjectableBase {
  /** By offer, when it was last shown. */
  @serialisable(map(date())) readonly lastDisplayed = observable.map<string, Date>([], { deep: false });
  /** No offer shows before. */
  @serialisable() @observable accessor nextDisplayableOfferTime: string | null = null;

  readonly config = new AfterAdOffersConfig();
  private readonly dialogs = new AfterAdOfferDialogs();

  constructor(
    private readonly storeScreenStore = inject(ScreenStoreTypes.Store),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    super(ScreenStoreTypes.AfterAdOffers);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
  }

  get enabled(): boolean {
    return this.initialized && this.config.enabled;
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
    const { dynamicDialogPrediction: prediction, dynamicDialogPredictionEnabled } = this.config;
    if (prediction.length > 0 || !dynamicDialogPredictionEnabled) return prediction;
    const message = `Empty priority prediction for plid [${this.accountId}]`;
    this.loggingService.error(`${kTag} showNextOfferDialog`, message);
    return this.config.defaultOffersPriority;
  }

  private get accountId(): string {
    return String(this.userStore.loggedInUser?.vantrel_account_id ?? '');
  }

  private readonly isDisplayable = (offerId: string): boolean => {
    const offer = this.config.offersConfigMap.get(offerId);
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
        const id = this.dialogs.getValidPackageId(offer);
        return id !== undefined && this.storeScreenStore.isPackageInStore(id);
      }
      default:
        return false;
    }
  }

  // Showing it

  /** Answers whether one has come. */
  async showNextOfferDialog(): Promise<boolean> {
    const offerId = this.findNextOffer();
    if (offerId === undefined) return false;
    const { dynamicDialogOffersCooldowns: cooldowns, dynamicDialogPredictionEnabled } = this.config;
    if (dynamicDialogPredictionEnabled && cooldowns.size === 0) {
      this.loggingService.error(kTag, `Empty cooldowns for plid [${this.accountId}]`);
    }
    const isShown = await this.showOfferDialog(offerId, cooldowns.get(offerId) ?? kHourInSeconds);
    if (isShown) this.markAsShownToday(offerId);
    return isShown;
  }

  /** Without a cooldown the next offer may come at once. */
  async showOfferDialog(offerId: string, cooldownSeconds = 0): Promise<boolean> {
    if (!this.enabled) return false;
    const offer = this.config.offersConfigMap.get(offerId);
    if (!offer) {
      this.loggingService.error(`${kTag} showOfferDialog`, `Invalid offerId [${offerId}].`);
      return false;
    }
    const isShown = await this.dialogs.open(offer);
    if (isShown && cooldownSeconds > 0) {
      const end = formatISO(TimeUtils.serverTime + cooldownSeconds * kSecondInMillis);
      runInAction(() => (this.nextDisplayableOfferTime = end));
    }
    return isShown;
  }

  // For developers

  /** Counts as no showing, and starts no cooldown. */
  debugShowOfferDialog(offerId: string): void {
    void this.showOfferDialog(offerId);
  }

  @action debugClearDisplayList(): void {
    this.lastDisplayed.clear();
  }

  @action debugClearCooldown(): void {
    this.nextDisplayableOfferTime = null;
  }

  get debugInfo(): ReadonlyMap<string, string> {
    const season = DependencyContainer.find(DomainStoreTypes.SeasonPass);
    const isUpsellDisplayable = DependencyContainer.find(ScreenStoreTypes.SeasonPass)?.isAdsFreeUpsellDisplayable;
    const { config } = this;
    const inBrackets = (entries: Iterable<readonly [string, unknown]>) =>
      Array.from(entries, ([id, value]) => `[${id},${JSON.stringify(value)}]`).join('');
    return new Map([
      ['Should Show After Ad Offers?', String(this.shouldShowAfterAdOffers)],
      ['Now', formatISO(TimeUtils.serverDate)],
      ['Next Displayable Offer Time', this.nextDisplayableOfferTime ?? ''],
      ['Ads Free Upsell Displayable?', String(isUpsellDisplayable ?? false)],
      ['--- seasonPassStore.isEnabled', String(season?.isEnabled ?? false)],
      ['--- economyStore.hasNoAds', String(this.economyStore.hasNoAds)],
      ['--- seasonPassStore.hasActiveChallenge', String(season?.hasActiveChallenge ?? false)],
      ['--- seasonPassStore.isPremiumAdsFreeEnabled', String(season?.isPremiumAdsFreeEnabled ?? false)],
      ['--- seasonPassStore.vipPackage', season?.vipPackage?.package_identifier ?? ''],
      ['Time last displayed', inBrackets(this.lastDisplayed)],
      ['Dynamic Dialog Prediction Enabled', String(config.dynamicDialogPredictionEnabled)],
      ['Dynamic Dialog Prediction', config.dynamicDialogPrediction.join(',')],
      ['Dynamic Dialog Cooldowns', inBrackets(config.dynamicDialogOffersCooldowns)],
      ['Offers Config', inBrackets(config.offersConfigMap)],
    ]);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    AfterAdOffersUIStore: AfterAdOffersUIStore;
  }
}
