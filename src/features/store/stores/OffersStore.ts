import { action, computed, observable, runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { ColdLaunchOptimizations, WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { map, serialisable } from '@/core/model';
import { loc } from '@/core/text/loc';
import { LocUtils } from '@/core/text/LocUtils';
import type { PackageModel, PurchaseAnswer } from '@/features/economy';
import { OfferModel } from '../models/OfferModel';
import { describeContents } from './describeContents';
import '../texts/storeTexts';

/** What the player's devices tell each other. */
interface SharedOffers {
  readonly bucketId?: string;
  readonly bought?: Readonly<Record<string, number>>;
}

/** Packages that the experiment dresses up, perhaps for a time: which of them are on sale, and where they stand. */
export class OffersStore extends InjectableBase {
  /** By package. */
  @serialisable(map()) readonly purchasedOfferVersionsMap = observable.map<string, number>();
  /** The bucket of the experiment in which these were bought. */
  @serialisable() @observable accessor savedBucketId = '';

  constructor(
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
  ) {
    super(DomainStoreTypes.Offers);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(PyxoEvent.PostHubixCoinTransactions, this.handlePurchase);
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.follow('bucketId', () => this.experiment.getVariable('bucket_id'), this.handleBucket);
  }

  private readonly handlePurchase = async ({ package_identifier: id }: PurchaseAnswer): Promise<void> => {
    await this.whenInitialized;
    const offer = id === undefined || !this.isOfferAllowed(id) ? undefined : this.getOffer(id);
    if (offer) runInAction(() => this.purchasedOfferVersionsMap.set(id!, offer.version));
  };

  /** Other groups get other offers. Without an id nothing is known of the group, and nothing forgotten. */
  private readonly handleBucket = (bucketId: string | undefined): void => {
    if (!bucketId || bucketId === this.savedBucketId) return;
    runInAction(() => {
      this.savedBucketId = bucketId;
      this.purchasedOfferVersionsMap.clear();
    });
  };

  // On every device

  buildLocalData(): SharedOffers {
    return { bucketId: this.savedBucketId, bought: Object.fromEntries(this.purchasedOfferVersionsMap) };
  }
  /** What was bought stays bought. A device that has just been installed knows no group yet. */
  @action mergeStorageBlobWithLocal({ bought, bucketId = '' }: SharedOffers): void {
    this.savedBucketId ||= bucketId;
    if (bucketId !== this.savedBucketId) return;
    for (const [id, version] of Object.entries(bought ?? {})) {
      this.purchasedOfferVersionsMap.set(id, Math.max(version, this.purchasedOfferVersionsMap.get(id) ?? 0));
    }
  }

  private get experiment() {
    return this.optimizationStore.getOptimization(WarmLaunchOptimizations.Offers);
  }

  @computed get offersMap(): ReadonlyMap<string, OfferModel> {
    const { packages } = this.experiment.getVariable('config_data') ?? {};
    const offers = Array.isArray(packages) ? packages : [];
    return new Map(offers.map(record => [record.package_identifier, new OfferModel(record)]));
  }

  getOffer(packageId: string): OfferModel | undefined {
    return this.offersMap.get(packageId);
  }

  isOfferAllowed(packageId: string): boolean {
    return this.configStore.getValue('OffersPackageWhiteList').includes(packageId);
  }

  isPackageOffer(packageId: string): boolean {
    return this.isOfferAllowed(packageId);
  }

  isOfferInStorePriorityList(packageId: string): boolean {
    return this.getStoreIndexForOffer(packageId) !== -1;
  }

  getStoreIndexForOffer(packageId: string): number {
    return this.experiment.getVariable('priority_store').indexOf(packageId);
  }

  shouldDisplayPackage(packageId: string): boolean {
    return !this.isPackageOffer(packageId) || (this.isFeatureEnabled && this.shouldShowOfferInStore(packageId));
  }

  shouldShowOfferInStore(packageId: string): boolean {
    return (
      this.isOfferAllowed(packageId) &&
      this.isOfferInStorePriorityList(packageId) &&
      this.isOfferPackageValid(packageId) &&
      !this.isOfferAlreadyPurchased(packageId) &&
      Boolean(this.getOffer(packageId)?.isActive)
    );
  }

  shouldShowOfferInFeatureCarousel(packageId: string): boolean {
    return this.shouldShowOfferInStore(packageId) && Boolean(this.getOffer(packageId)?.isValidForFeatureCarousel);
  }

  /** Players are not offered what they have. */
  isOfferPackageValid(packageId: string): boolean {
    const { economyStore } = this;
    const products = economyStore.getPackageModel(packageId)?.package_products.filter(({ quantity }) => quantity > 0);
    if (!products) return false;
    const tileSets = products.filter(({ product }) => economyStore.isProductCustomTile(product.product_identifier));
    if (tileSets.length > 1) return false;
    return products.every(({ product: { product_identifier: id }, quantity }) => {
      if (!economyStore.isProductSupported(id)) return false;
      if (economyStore.isProductNoAds(id)) return !economyStore.hasNoAds;
      if (economyStore.isProductCustomTile(id)) return this.isTileSetValid(id, quantity);
      return !(economyStore.isProductSticker(id) && economyStore.hasProduct(id));
    });
  }

  private isTileSetValid(tilesetId: string, quantity: number): boolean {
    const tileSets = DependencyContainer.find(DomainStoreTypes.CustomTiles);
    if (!tileSets?.isFeatureEnabled || tileSets.getUserDataForTileset(tilesetId)?.completed) return false;
    return tileSets.getStaticDataForTileset(tilesetId)?.collection_target === quantity;
  }

  isOfferAlreadyPurchased(packageId: string): boolean {
    const version = this.purchasedOfferVersionsMap.get(packageId);
    return version !== undefined && version >= (this.getOffer(packageId)?.version ?? 0);
  }

  nameForOffer({ package_identifier }: PackageModel): string {
    const title = this.getOffer(package_identifier)?.localizedStoreConfigData?.title;
    return title || loc('offers_store_cell_title_default');
  }

  getContentDescription(
    packageModel: PackageModel,
    listProducts: boolean,
    ignoresNoAds = false,
    baseKey = 'lrm3_bundle_description_generic',
  ): string {
    return describeContents(this.economyStore, packageModel, { listProducts, ignoresNoAds, baseKey });
  }

  /** The offers' texts come in English only. */
  get isFeatureEnabled(): boolean {
    return this.initialized && this.experiment.getVariable('enabled') && LocUtils.isEnglishLocale();
  }

  get activeFeatureCarouselPackage(): string | null {
    if (!this.isFeatureEnabled) return null;
    const ids = this.experiment.getVariable('priority_feature_carousel');
    return ids.find(id => this.shouldShowOfferInFeatureCarousel(id)) ?? null;
  }

  get activeFeatureCarouselOffer(): OfferModel | undefined {
    const id = this.activeFeatureCarouselPackage;
    return id === null ? undefined : this.getOffer(id);
  }

  get includeInFeatureCarousel(): boolean {
    return this.activeFeatureCarouselOffer !== undefined;
  }

  get isOptimizedStoreEnabled(): boolean {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.StoreTabUpdates).getVariable('enabled');
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    OffersStore: OffersStore;
  }
}
