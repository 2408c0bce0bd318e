import { reaction } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { AppInfoService } from '@/core/build/AppInfoService';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { inject } from '@/core/container/inject';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { RetryPolicy } from '@/core/servers/RetryPolicy';
import { EconomyHoldings } from './EconomyHoldings';

interface GrantedPackage {
  readonly package_products: readonly { readonly product_identifier: string; readonly quantity: number }[];
}

/** The player's coins, and packages that the server gives away. */
export class EconomyStore extends EconomyHoldings {
  /** There are no ads yet. */
  readonly hasNoBannerAds: boolean = true;

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {
    super(DomainStoreTypes.Economy);
    this.awaitDependenciesAndInit([localStorageService, userStore]);
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.eventEmitterService.addListener(HybridAppEvents.CoinAmountUpdated, (coins: number) =>
      this.updateCoinBalance(coins),
    );
    const playerId = () => this.userStore.loggedInUser?.id;
    reaction(playerId, id => id && void this.syncCoins(), { name: 'EconomyStore.syncCoins', fireImmediately: true });
  }

  /** Fails when the server does not grant it. */
  async grantPackage(packageId: string): Promise<GrantedPackage | null> {
    const response = await this.pyxoService.post<GrantedPackage>({
      service: AppInfoService.hubixServer(),
      method: 'packages/grant',
      data: { package_identifier: packageId },
      retryPolicy: RetryPolicy.None,
    });
    if (!response) return null;
    const coins = response.data.package_products.filter(product => this.isProductCoinType(product.product_identifier));
    this.updateCoinBalance(coins.reduce((sum, { quantity }) => sum + quantity, this.coinBalance));
    return response.data;
  }

  async syncCoins(): Promise<void> {
    try {
      const response = await this.pyxoService.get<{ coin_balance: number }>({
        service: AppInfoService.hubixServer(),
        method: 'coin_transactions/balance',
        retryPolicy: RetryPolicy.Exponential,
      });
      if (response) this.updateCoinBalance(response.data.coin_balance);
    } catch (error) {
      this.loggingService.warn('EconomyStore syncCoins', error);
    }
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    EconomyStore: EconomyStore;
  }
}
