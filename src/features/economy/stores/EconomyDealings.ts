import { observable, runInAction } from 'mobx';
import { kStoreTileBoostPowerupProductId } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { map, raw, serialisable } from '@/core/model';
import { insist } from '@/core/life-cycle/insist';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { isRefusal } from '@/net/request/isRefusal';
import type { RequestFailure } from '@/net/request/RequestFailure';
import type {
  CoinProductPurchase,
  DailyBonusAnswer,
  GrantAnswer,
  PurchaseAnswer,
  RewardAnswer,
} from '../models/economyAnswers';
import { CoinProductType } from '../models/CoinProductType';
import { initialGrants, kInitialGrantFtueTileBoostPowerupPackage } from '../models/initialGrants';
import type { PackageModel } from '../models/PackageModel';
import { PackageUtils } from '../models/PackageUtils';
import { EconomyTaxonomy } from '../EconomyTaxonomy';
import { packagePayment, type Paid } from '../slots';
import { EconomyPackages } from './EconomyPackages';
import type { OpenOrder, PackageOrders } from './PackageOrders';

const { PreconditionFailed412, UnprocessableEntity422 } = HttpStatusCodes;
const kHadIt: readonly unknown[] = [PreconditionFailed412, UnprocessableEntity422];

/** Whether `grantPackage` has failed because the player had the gift already: from another device, or its answer was lost. */
export const wasGrantedBefore = (failure: unknown): boolean => kHadIt.includes((failure as RequestFailure).status);

/** How long players wait for the new price of what was refused to them. */
const kPriceWait = 5 * kSecondInMillis;

/** The fifth chapter of the economy store: what players buy and are given. */
export abstract class EconomyDealings extends EconomyPackages {
  /** For developers: each grant counts as the first. */
  @observable accessor debugBypassPackageGrantThrottle = false;
  @observable private accessor purchases = 0;
  /** By the text that was sent. */
  @serialisable(map(raw())) readonly openOrders = observable.map<string, OpenOrder>([], { deep: false });

  /** What was sent for gifts whose answer got lost: the server carries out the same text once, and answers it again. */
  private readonly unansweredGrants = new Map<string, string>();

  protected abstract readonly packageOrders: PackageOrders;
  abstract fetchPackages(force?: boolean): Promise<unknown>;

  get isPurchasePending(): boolean {
    return this.purchases > 0;
  }

  /**
   * Buys a package with coins, or with money where it has a price. `metadata` is the receipt if that was paid before.
   * Fails with the server's refusal: of a price that has changed, too. By then the package has the new one. Callers check
   * first whether there are coins enough, and tell the player what went wrong.
   */
  async purchasePackage(
    packageModel: PackageModel,
    metadata?: unknown,
    reason?: string,
    trackingOverrides?: unknown,
  ): Promise<PurchaseAnswer | null> {
    this.countPurchase(1);
    let paid: Paid | undefined;
    let isDelivered = false;
    try {
      if (packageModel.isIAP && !metadata) paid = await this.pay(packageModel);
      if (!packageModel.isIAP && !packageModel.coin_cost) throw new Error('The package has no price');
      const answer = await this.packageOrders.send(packageModel, paid?.receipt ?? metadata, reason, trackingOverrides);
      isDelivered = Boolean(answer);
      if (answer && !packageModel.isIAP) {
        DependencyContainer.find(DomainStoreTypes.InstallTracker)?.coinsSpent(packageModel.coin_cost ?? 0);
      }
      return answer;
    } catch (error) {
      if (isRefusal(error)) await promiseWithTimeout(this.fetchPackages(true), kPriceWait);
      throw error;
    } finally {
      paid?.finish(isDelivered);
      this.countPurchase(-1);
    }
  }

  private countPurchase(change: number): void {
    runInAction(() => (this.purchases += change));
  }

  private pay(packageModel: PackageModel): Promise<Paid> {
    const payment = packagePayment.get();
    if (!payment) throw new Error('There is no way to pay with money');
    return payment(packageModel);
  }

  /** Has the server give a package to the player. Fails when it does not. */
  async grantPackage(packageId: string, throttleId?: string, trackingOverrides?: unknown): Promise<GrantAnswer | null> {
    const wish = {
      package_id: packageId,
      throttle_id: throttleId ?? (this.canBypassThrottle ? String(TimeUtils.serverTime) : undefined),
      user_id: this.userStore.loggedInUser?.id,
      tallyo_overrides: trackingOverrides,
    };
    try {
      const answer = await this.sendWish(wish);
      if (answer) this.handleGrantPackageResponse(answer);
      return answer;
    } catch (error) {
      this.loggingService.error('EconomyStore grantPackage', error);
      throw error;
    }
  }

  private async sendWish(wish: { readonly package_id: string }): Promise<GrantAnswer | null> {
    const { CryptoUtils } = await import('../services/CryptoUtils');
    // Each day has a key of its own.
    const key = JSON.stringify([wish, CryptoUtils.getAESKey().join()]);
    const payload = this.unansweredGrants.get(key) ?? CryptoUtils.encryptData(wish);
    this.unansweredGrants.set(key, payload);
    try {
      const answer = await this.economyService.grantPackage(wish.package_id, payload);
      this.unansweredGrants.delete(key);
      return answer;
    } catch (error) {
      if (isRefusal(error)) this.unansweredGrants.delete(key);
      throw error;
    }
  }

  private get canBypassThrottle(): boolean {
    const isDeveloper = DependencyContainer.find(DomainStoreTypes.Debug)?.supportsDebugMenu ?? false;
    return isDeveloper && this.debugBypassPackageGrantThrottle;
  }

  debugToggleBypassPackageGrantThrottle(): void {
    runInAction(() => (this.debugBypassPackageGrantThrottle = !this.debugBypassPackageGrantThrottle));
  }

  /** New players begin with a taste of everything. What they have had is in their inventory, on all their devices. */
  protected override performInitialGrantIfRequired(): void {
    const isSamePlayer = this.localStorageService.samePlayer();
    for (const { flag, packageId } of initialGrants) {
      if (this.hasProduct(flag)) continue;
      const grant = () => this.grantPackage(packageId).catch(error => !isRefusal(error) && Promise.reject(error));
      // `grantPackage` logs each failure.
      void insist(grant, { isWanted: () => isSamePlayer() && !this.hasProduct(flag), onFailure: () => {} });
      if (packageId === kInitialGrantFtueTileBoostPowerupPackage) this.trackTileBoost(packageId);
    }
  }

  private trackTileBoost(packageId: string): void {
    const contents = PackageUtils.createProductMap(this.getPackageModel(packageId));
    EconomyTaxonomy.trackTileBoostPowerupGranted(contents?.[kStoreTileBoostPowerupProductId] ?? 0);
  }

  readonly handleGrantPackageResponse = ({ package_products }: GrantAnswer): void => {
    this.updateInventoryWithPackageProducts(package_products);
  };

  readonly handlePurchasePackageResponse = ({
    coin_balance,
    package_identifier,
    purchased = [],
  }: PurchaseAnswer): void => {
    // What an order has brought that is sent again may be counted already. The next record tells.
    if (this.packageOrders.isRepeating) return;
    const contents = PackageUtils.createProductMap(this.getPackageModel(package_identifier));
    runInAction(() => {
      if (coin_balance !== undefined) this.updateCoinBalance(coin_balance);
      for (const productId of purchased) {
        if (this.isProductCustomTile(productId) || this.isProductCoinType(productId)) continue;
        const isTimed = this.productMap.get(productId)?.product_type === CoinProductType.StackingExpiry;
        this.addToItem(productId, isTimed ? (contents?.[productId] ?? 0) : 1);
      }
    });
  };

  readonly handleCoinProductPurchaseResponse = (purchase: CoinProductPurchase): void => {
    this.updateInventoryWithPackageProducts([...(purchase.package_products ?? []), purchase]);
  };

  /** The clubs' puzzle pays in the same form. */
  readonly handleLeaderboardRewardResponse = (reward: RewardAnswer): void => {
    const { coin_balance, package_products = [], coin_products = [] } = reward;
    const products = [...package_products, ...coin_products];
    this.updateInventoryWithPackageProducts(products);
    if (coin_balance !== undefined) this.updateCoinBalance(coin_balance);
    if (products.length > 0) this.refreshInventory();
  };

  updateFromDailyLoginBonus(bonus: DailyBonusAnswer | null | undefined): void {
    if (!bonus) return;
    runInAction(() => {
      this.updateCoinBalance(bonus.coin_balance);
      for (const { product_identifier, quantity } of bonus.data?.coin_products_granted ?? []) {
        const isElsewhere = this.isProductCoinType(product_identifier) || this.isProductCustomTile(product_identifier);
        if (!isElsewhere) this.addToItem(product_identifier, quantity);
      }
    });
  }
}
