import { action, observable } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import { inject, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { RetryPolicy } from '@/core/servers/RetryPolicy';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { PyxoRequest } from '@/net/request/PyxoRequest';
import { RequestFailure } from '@/net/request/RequestFailure';
import type {
  ClaimAnswer,
  CoinProductPurchase,
  ExtendedClaimAnswer,
  GrantAnswer,
  InventoryRecord,
  PurchaseAnswer,
  UseAnswer,
  UseParameters,
  VaryingRewards,
} from '../models/economyAnswers';
import type { CoinProductRecord } from '../models/CoinProductModel';
import type { CoinProductType } from '../models/CoinProductType';
import type { PackageRecord } from '../models/PackageModel';
import { EconomyTaxonomy } from '../EconomyTaxonomy';

const kTag = 'EconomyService';
const { CustomExponential, Exponential } = RetryPolicy;

type Request = Omit<PyxoRequest, 'service'>;

/**
 * The game server's economy. Each call answers the body, or null where an identical request was answered just before.
 * The economy store hears most answers on the event bus, before the caller has them.
 */
export class EconomyService {
  /** Requests on their way that change what the player has. */
  private readonly dealings = observable.set<object>([], { deep: false });

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
  ) {}

  get isDealing(): boolean {
    return this.dealings.size > 0;
  }

  /** Notes that a request changes what the player has, until it is answered. */
  async deal<T>(request: () => Promise<T>): Promise<T> {
    const dealing = {};
    this.begin(dealing);
    try {
      return await request();
    } finally {
      this.end(dealing);
    }
  }

  private readonly begin = action((dealing: object) => this.dealings.add(dealing));
  private readonly end = action((dealing: object) => this.dealings.delete(dealing));

  /** The next player does not wait for the last one's requests. */
  @action forgetDealings(): void {
    this.dealings.clear();
  }

  /** The packages that have changed since a time in seconds; 0 asks for all. */
  fetchPackages = (freshnessInterval: number, packages_since = 0) =>
    this.get<PackageRecord[]>(
      { method: 'packages/index_v2', params: { packages_since }, retryPolicy: Exponential, freshnessInterval },
      'Packages fetched',
    );

  fetchPackagesLegacy = (freshnessInterval: number, packages_since = 0) =>
    this.get<PackageRecord[]>(
      { method: 'packages', params: { packages_since }, retryPolicy: Exponential, freshnessInterval },
      'Legacy packages fetched',
    );

  fetchActivePackageIdentifiers = () =>
    this.get<{ readonly active_identifiers?: readonly string[] }>({ method: 'packages/active_identifiers' });

  /** Which packages the player has bought; without a list, of all. */
  fetchPackagePurchasedInfo = (packageIds: readonly string[] | null = null) =>
    this.get<Readonly<Record<string, unknown>>>({
      method: 'packages/purchased',
      params: { package_identifiers: packageIds?.length ? packageIds.join() : null },
    });

  fetchCurrentUserInventory = () =>
    this.get<InventoryRecord>({ method: 'inventory_items', retryPolicy: Exponential }, 'Inventory fetched');

  // The server carries out the same text once, and the same claim: a request whose answer got lost is sent again.

  /** Takes what `encodedString` of a package answers. */
  createCoinTransaction = (data: string) =>
    this.postSealed<PurchaseAnswer>('coin_transactions', data, 'Coin transaction created');

  async grantPackage(packageId: string, data: string): Promise<GrantAnswer | null> {
    try {
      return await this.postSealed<GrantAnswer>('packages/grant', data, 'Package granted');
    } catch (error) {
      EconomyTaxonomy.trackGrantFailed(packageId, error);
      this.loggingService.error(`${kTag} grantPackage ${packageId}`, error);
      throw error;
    }
  }

  useInventoryItem = (data: UseParameters) =>
    this.post<UseAnswer>({ method: 'inventory_items/use', data, retryPolicy: Exponential }, 'Inventory item consumed');

  claimClaimableInventoryItems = (claimableIds: readonly number[]) =>
    this.post<ClaimAnswer>(
      {
        method: 'inventory_items/claim',
        data: { claimable_ids: claimableIds.join() },
        retryPolicy: CustomExponential,
      },
      'Items claimed',
    );

  async extendedClaimClaimableInventoryItems(claimableIds: readonly number[]): Promise<ExtendedClaimAnswer | null> {
    const claimable_ids = claimableIds.join();
    this.loggingService.leaveBreadcrumb('Calling Extended Claim', { claimableIds: claimable_ids });
    try {
      return await this.post<ExtendedClaimAnswer>(
        { method: 'inventory_items/extended_claim', data: { claimable_ids }, retryPolicy: Exponential },
        'Extended claim. Items claimed',
      );
    } catch (error) {
      const details = `${String(error)} - claimableIds: ${claimable_ids}`;
      this.loggingService.error(`${kTag} extendedClaimClaimableInventoryItems`, details);
      throw error;
    }
  }

  async fetchVaryingW2ERewardsInfo(): Promise<VaryingRewards | null> {
    const name = `${kTag} fetchVaryingW2ERewardsInfo`;
    try {
      const rewards = await this.get<VaryingRewards>({ method: 'tavo_varying_rewards' }, 'W2E Rewards info fetched');
      if (!rewards) this.loggingService.error(`${name} - No response`);
      return rewards;
    } catch (error) {
      this.loggingService.error(name, error);
      throw error;
    }
  }

  fetchCoinBalance = () => this.get<{ readonly coin_balance: number }>({ method: 'coin_transactions/balance' });

  fetchCoinProducts = (types: readonly CoinProductType[], freshnessInterval: number) =>
    this.get<CoinProductRecord[]>(
      {
        method: 'coin_products',
        params: { product_types: types.join() },
        retryPolicy: Exponential,
        freshnessInterval,
      },
      'Coin Products fetched',
    );

  /** The club store's way to buy. Fails when the server refuses. */
  async purchaseCoinProduct(data: {
    readonly item_identifier: string;
    readonly store_config_url: string;
  }): Promise<CoinProductPurchase | null> {
    const request = { method: 'coin_products/purchase', params: {}, data, freshnessInterval: 0 };
    try {
      return await this.post(request, 'purchaseCoinProduct', PyxoEvent.PostHubixCoinProductPurchase);
    } catch (error) {
      this.loggingService.error(`${kTag} purchaseCoinProduct`, error);
      throw error;
    }
  }

  private async get<Data extends object>(request: Request, success?: string): Promise<Data | null> {
    const response = await this.pyxoService.get<Data>({
      service: AppInfoService.hubixServer(),
      params: {},
      freshnessInterval: 0,
      ...request,
    });
    return this.bodyOf(response && response.data, success);
  }

  private post<Data extends object>(request: Request, success: string, eventKey?: string): Promise<Data | null> {
    return this.deal(async () => {
      const service = AppInfoService.hubixServer();
      const response = await this.pyxoService.post<Data>({ service, ...request }, eventKey);
      const body = response && response.data;
      // Cut short on the way, or from somebody else: it proves no purchase.
      if (body && typeof body !== 'object') throw new RequestFailure('The answer cannot be read', request.method);
      return this.bodyOf(body, success);
    });
  }

  /** The seal holds the server's day. Should it be refused, the same answer sets the clock for the next try. */
  private postSealed<Data extends object>(method: string, data: string, success: string): Promise<Data | null> {
    TimeUtils.shouldRevalidateClientServerOffset = true;
    return this.post<Data>({ method, data: { data }, retryPolicy: CustomExponential }, success);
  }

  /** The log counts the members of an answer and shows none of them: they say what a player owns. */
  private bodyOf<Data extends object>(body: Data | '', success?: string): Data | null {
    if (body && success) this.loggingService.info(kTag, success, { members: Object.keys(body).length });
    return body || null;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    EconomyService: EconomyService;
  }
}
