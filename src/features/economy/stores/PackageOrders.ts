import { runInAction } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isRefusal } from '@/net/request/isRefusal';
import { sha1Hex } from '@/net/request/sha1Hex';
import type { PurchaseAnswer } from '../models/economyAnswers';
import type { PackageModel } from '../models/PackageModel';
import type { EconomyStore } from './EconomyStore';

/** What was sent to the server. Its answer is still to come, or has got lost. */
export interface OpenOrder {
  /** The same for all orders of the same thing by the same player. A digest: the details can hold a receipt. */
  readonly purchase: string;
  /** On the server's clock, in milliseconds. */
  readonly sentAt: number;
}

/** The same order again within this time after a lost answer means the same purchase. */
const kSamePurchase = 5 * kMinuteInMillis;

/** Orders packages. The server carries out the same text once: after a lost answer it is sent again and costs nothing more. */
export class PackageOrders {
  /** Texts that this launch has sent and still waits for. The same order again meanwhile means a second purchase. */
  private readonly underWay = new Set<string>();

  constructor(
    private readonly store: EconomyStore,
    private readonly economyService = inject(ServiceTypes.Economy),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {}

  async send(
    packageModel: PackageModel,
    ...details: Parameters<PackageModel['encodedString']>
  ): Promise<PurchaseAnswer | null> {
    const { openOrders } = this.store;
    const player = this.userStore.loggedInUser?.id;
    const purchase = sha1Hex(JSON.stringify([player, packageModel.package_identifier, ...details]));
    const lost = this.findLost(purchase);
    const text = lost ?? (await packageModel.encodedString(...details));
    const close = () => runInAction(() => openOrders.delete(text));
    if (!lost) runInAction(() => openOrders.set(text, { purchase, sentAt: TimeUtils.serverTime }));
    this.underWay.add(text);
    try {
      const answer = await this.economyService.createCoinTransaction(text);
      close();
      // The goods may have been counted before.
      if (lost) this.store.refreshInventory();
      return answer;
    } catch (error) {
      if (isRefusal(error)) close();
      throw error;
    } finally {
      this.underWay.delete(text);
    }
  }

  private findLost(purchase: string): string | undefined {
    const { openOrders } = this.store;
    const lost = [...openOrders].filter(([text]) => !this.underWay.has(text));
    const isOld = ({ sentAt }: OpenOrder) => TimeUtils.serverTime - sentAt >= kSamePurchase;
    runInAction(() => {
      for (const [text, order] of lost) if (isOld(order)) openOrders.delete(text);
    });
    return lost.find(([text, order]) => order.purchase === purchase && openOrders.has(text))?.[0];
  }
}
