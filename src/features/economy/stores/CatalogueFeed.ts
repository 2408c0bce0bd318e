import { reaction, runInAction } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { Told } from '@/core/life-cycle/Told';
import type { LocaleCode } from '@/core/text/LocaleCode';
import { LocUtils } from '@/core/text/LocUtils';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { comesTrue } from '@/core/utils/comesTrue';
import { CoinProductType } from '../models/CoinProductType';
import type { PackageRecord } from '../models/PackageModel';
import type { EconomyStore } from './EconomyStore';
import {
  applyMarks,
  catalogueToJson,
  fillCatalogue,
  kSavedCatalogue,
  kSavedMarks,
  marksToJson,
} from './savedCatalogue';

type Types = readonly CoinProductType[];
const { Sticker, ProfileFrame, IVRA } = CoinProductType;

/** How long a fetch waits for the configuration at most. */
const kConfigurationWait = 3 * kSecondInMillis;

/** Brings packages and products from the server into the economy store, and keeps them on the device. */
export class CatalogueFeed {
  /** The language in which everything has its name, beside English. */
  private language: LocaleCode | null = null;
  private hasFetchedReturnedPackages = false;
  /** Asks for packages until they are `packagesValidated`: the store's page, events, offers and links wait for them. */
  readonly packages = new Told<void>({
    ask: async () => {
      await this.fetchPackages();
      if (!this.store.packagesValidated) throw new Error('No packages have come');
    },
    isWanted: () => this.userStore.loggedInUser !== null,
  });
  /** By the types that were asked for. */
  private readonly products = new Map<string, Told<void>>();

  constructor(
    private readonly store: EconomyStore,
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly economyService = inject(ServiceTypes.Economy),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly savedCatalogue = inject(kSavedCatalogue),
    private readonly savedMarks = inject(kSavedMarks),
  ) {}

  async restore(): Promise<void> {
    const { store, localStorageService, savedCatalogue, savedMarks } = this;
    await localStorageService.hydrate(kSavedCatalogue, savedCatalogue);
    await localStorageService.hydrate(kSavedMarks, savedMarks);
    runInAction(() => {
      if (savedCatalogue.json) fillCatalogue(store, savedCatalogue.json);
      if (savedMarks.json) applyMarks(store, savedMarks.json);
    });
    this.language = savedCatalogue.json?.language ?? null;
    const saveMarks = (marks: typeof savedMarks.json) => runInAction(() => (savedMarks.json = marks));
    reaction(() => marksToJson(store), saveMarks, { name: 'EconomyStore.marks' });
  }

  forgetPlayer(): void {
    this.language = null;
    this.hasFetchedReturnedPackages = false;
    this.packages.forget();
    this.products.clear();
  }

  /** In seconds: what the server has changed since then is new here. Another language needs everything anew. */
  get latestPackageUpdatedTimestamp(): number {
    if (this.language !== LocUtils.getCurrentLocaleCode()) return 0;
    const times = [...this.store.packageMap.values()].map(({ updated_at }) => Date.parse(updated_at ?? '') || 0);
    return Math.floor(Math.max(0, ...times) / kSecondInMillis);
  }

  readonly fetchPackages = async (force = false): Promise<readonly PackageRecord[] | undefined> => {
    await this.store.whenInitialized;
    await this.userStore.whenLoggedInUser;
    try {
      return await this.fetchChangedPackages(force);
    } catch (error) {
      this.loggingService.error('EconomyStore fetchPackages', error);
      return undefined;
    }
  };

  readonly fetchCoinProducts = async (types: Types = [Sticker, ProfileFrame, IVRA]): Promise<void> => {
    await this.store.whenInitialized;
    await this.userStore.whenLoggedInUser;
    const products = this.products.get(types.join()) ?? this.productsOf(types);
    this.products.set(types.join(), products);
    await products.refresh();
  };

  private productsOf(types: Types): Told<void> {
    const ask = async () => {
      const freshness = this.configStore.getNumber('CoinProductsFetchFreshnessIntervalInSec');
      const records = await this.economyService.fetchCoinProducts(types, freshness);
      if (records) this.takeEach(records, this.store.updateCoinProduct);
    };
    return new Told({ ask, onFailure: error => this.loggingService.error('EconomyStore fetchCoinProducts', error) });
  }

  private async fetchChangedPackages(force: boolean): Promise<readonly PackageRecord[] | undefined> {
    await comesTrue(() => this.configStore.updatedFromServer, kConfigurationWait);
    return this.fetchPackagesSince(this.latestPackageUpdatedTimestamp, force ? 0 : undefined);
  }

  private async fetchPackagesSince(
    since: number,
    freshness = this.configStore.getNumber('PackageFetchFreshnessIntervalInSec'),
  ): Promise<readonly PackageRecord[] | undefined> {
    const isLegacy = this.configStore.getBoolean('UseLegacyPackagesEndpoint');
    const fetch = isLegacy ? this.economyService.fetchPackagesLegacy : this.economyService.fetchPackages;
    const language = LocUtils.getCurrentLocaleCode();
    const records = await fetch(freshness, since);
    if (!records) return undefined;
    if (since === 0) this.language = language;
    if (isLegacy) this.handleFetchPackagesResponseLegacy(records);
    else await this.handleFetchPackagesResponse(records, since);
    return records;
  }

  private handleFetchPackagesResponseLegacy(records: readonly PackageRecord[]): void {
    this.takeEach(records, this.store.updatePackage);
    runInAction(() => (this.store.packagesValidated = true));
  }

  private async handleFetchPackagesResponse(records: readonly PackageRecord[], since: number): Promise<void> {
    const { store, loggingService } = this;
    const isSamePlayer = samePlayer();
    loggingService.leaveBreadcrumb('fetch packages pre-manipulation', {
      numCachedPackages: store.packageMap.size,
      numFetchedPackages: records.length,
    });
    const activeIds = await this.cullInactivePackages();
    // Another player has come meanwhile, and another fetch runs for them.
    if (!isSamePlayer()) return;
    this.takeEach(records, this.store.updatePackage);
    await this.syncPurchaseState();
    if (!isSamePlayer()) return;
    runInAction(() => (store.packagesValidated = true));
    loggingService.leaveBreadcrumb('fetch packages post-manipulation', { numCachedPackages: store.packageMap.size });
    if (since > 0) await this.fetchReturnedPackages(activeIds);
  }

  /**
   * A package that returns to the shop has not changed, so that the list of changes lacks it. One full fetch a launch
   * is enough.
   */
  private async fetchReturnedPackages(activeIds: readonly string[] = []): Promise<void> {
    if (this.hasFetchedReturnedPackages || activeIds.every(id => this.store.packageMap.has(id))) return;
    this.hasFetchedReturnedPackages = true;
    await this.fetchPackagesSince(0);
  }

  /**
   * Takes all records in one action: observers never see half a list. A record that does not fit is logged, and the others
   * are taken.
   */
  private takeEach<Item>(records: readonly Item[], take: (record: Item) => unknown): void {
    runInAction(() => {
      for (const record of records) {
        try {
          take(record);
        } catch (error) {
          this.loggingService.error('EconomyStore catalogue', error);
        }
      }
    });
    this.save();
  }

  /** Removes what is no longer offered, unless a waiting reward names it. Answers what is offered. */
  private async cullInactivePackages(): Promise<readonly string[] | undefined> {
    try {
      const ids = (await this.economyService.fetchActivePackageIdentifiers())?.active_identifiers;
      if (!ids) return undefined;
      const { packageMap, rewards } = this.store;
      const kept = new Set(ids);
      this.loggingService.leaveBreadcrumb('culling inactive packages info', {
        numActiveIdsInResponse: ids.length,
        numUniqueActiveIds: kept.size,
      });
      for (const { data } of rewards.claimableItems) if (data.package_identifier) kept.add(data.package_identifier);
      runInAction(() => {
        for (const id of packageMap.keys()) if (!kept.has(id)) packageMap.delete(id);
      });
      return ids;
    } catch (error) {
      this.loggingService.error('EconomyStore cullInactivePackages', error);
      return undefined;
    }
  }

  /** Learns which packages the player has bought or been given. Never fails. */
  readonly syncPurchaseState = async (): Promise<void> => {
    try {
      const purchases = await this.economyService.fetchPackagePurchasedInfo();
      if (!purchases) return;
      const entries = Object.entries(purchases);
      const numPurchaseDataEntries = entries.length;
      this.loggingService.leaveBreadcrumb('sync package purchase state info', { numPurchaseDataEntries });
      runInAction(() => {
        for (const [id, isBought] of entries) this.store.updatePackageProperties(id, { purchased: Boolean(isBought) });
      });
    } catch (error) {
      this.loggingService.error('EconomyStore syncPackagePurchaseState', error);
    }
  };

  private save(): void {
    const language = this.language === LocUtils.getCurrentLocaleCode() ? this.language : null;
    runInAction(() => (this.savedCatalogue.json = catalogueToJson(this.store, language)));
  }
}
