import { observable, runInAction, when } from 'mobx';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { isLastingRefusal, isRefusal } from '@/net/request/isRefusal';
import type { PurchaseAnswer } from '../models/economyAnswers';
import type { PackageModel } from '../models/PackageModel';
import { type Delivery, packagePayment, type Paid } from '../slots';
import type { EconomyStore } from './EconomyStore';

/** How long players wait for the new price of what was refused to them. */
const kPriceWait = 5 * kSecondInMillis;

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
    const { fetchPackages, packageOrders } = this.store;
    this.countPurchase(1);
    let paid: Paid | undefined;
    let delivery: Delivery = 'failed';
    try {
      if (packageModel.isIAP && !metadata) paid = await this.pay(packageModel);
      if (!packageModel.isIAP && !packageModel.coin_cost) throw new Error('The package has no price');
      const answer = await packageOrders.send(packageModel, paid?.receipt ?? metadata, reason, trackingOverrides);
      if (answer) delivery = 'delivered';
      if (answer && !packageModel.isIAP) {
        DependencyContainer.find(DomainStoreTypes.InstallTracker)?.coinsSpent(packageModel.coin_cost ?? 0);
      }
      return answer;
    } catch (error) {
      if (isLastingRefusal(error)) delivery = 'refused';
      if (isRefusal(error)) await promiseWithTimeout(fetchPackages(true), kPriceWait);
      throw error;
    } finally {
      paid?.finish(delivery);
      this.countPurchase(-1);
    }
  };

  private countPurchase(change: number): void {
    runInAction(() => (this.purchases += change));
  }

  private pay(packageModel: PackageModel): Promise<Paid> {
    const payment = packagePayment.get();
    if (!payment) throw new Error('There is no way to pay with money');
    return payment(packageModel);
  }
}
