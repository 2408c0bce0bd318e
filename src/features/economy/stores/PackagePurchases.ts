import { observable, runInAction, when } from 'mobx';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { isLastingRefusal, isRefusal } from '@/net/request/isRefusal';
import type { PurchaseAnswer } from '../models/economyAnswers';
import type { PackageModel } from '../models/PackageModel';
import { packagePayment, type Paid } from '../slots';
import type { EconomyStore } from './EconomyStore';

/** How long players wait for what has changed about a package that was refused to them. */
const kNewsWait = 5 * kSecondInMillis;
/** The same for one that is paid: without the news it would be refused again. */
const kPaidNewsWait = 15 * kSecondInMillis;

/** Has players pay for packages, and orders what they have paid for. */
export class PackagePurchases {
  @observable private accessor purchases = 0;

  constructor(private readonly store: EconomyStore) {}

  get isPurchasePending(): boolean {
    return this.purchases > 0;
  }

  /** Settles a moment after the last one: by then its caller has made use of it. */
  readonly whenOver = async (): Promise<void> => {
    await when(() => !this.isPurchasePending);
    await TimeUtils.sleep(0);
  };

  readonly purchasePackage = async (
    packageModel: PackageModel,
    metadata?: unknown,
    reason?: string,
    trackingOverrides?: unknown,
  ): Promise<PurchaseAnswer | null> => {
    const { isIAP } = packageModel;
    this.countPurchase(1);
    let paid: Paid | undefined;
    try {
      if (isIAP && !metadata) paid = await this.pay(packageModel);
      if (!isIAP && !packageModel.coin_cost) throw new Error('The package has no price');
      const receipt = paid?.receipt ?? metadata;
      const order = () => this.store.packageOrders.send(packageModel, receipt, reason, trackingOverrides);
      const answer = await (isIAP ? this.orderPaid(order) : order());
      paid?.finish(answer !== null);
      if (answer && !isIAP) {
        DependencyContainer.find(DomainStoreTypes.InstallTracker)?.coinsSpent(packageModel.coin_cost ?? 0);
      }
      return answer;
    } catch (error) {
      paid?.finish(false, error);
      if (isRefusal(error) && !isIAP) await this.fetchNews();
      throw error;
    } finally {
      this.countPurchase(-1);
    }
  };

  /**
   * The money is gone: an order for other contents, or sealed on another day, is written anew. The server gives the goods
   * once for each receipt. Coins it would take twice.
   */
  private async orderPaid(order: () => Promise<PurchaseAnswer | null>): Promise<PurchaseAnswer | null> {
    const isSamePlayer = samePlayer();
    try {
      return await order();
    } catch (error) {
      if (!isLastingRefusal(error)) throw error;
      await this.fetchNews(kPaidNewsWait);
      return isSamePlayer() ? order() : null;
    }
  }

  /** Of contents and prices. */
  private readonly fetchNews = (wait = kNewsWait) => promiseWithTimeout(this.store.fetchPackages(true), wait);

  private countPurchase(change: number): void {
    runInAction(() => (this.purchases += change));
  }

  private pay(packageModel: PackageModel): Promise<Paid> {
    const payment = packagePayment.get();
    if (!payment) throw new Error('There is no way to pay with money');
    return payment(packageModel);
  }
}
