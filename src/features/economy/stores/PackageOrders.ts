import { runInAction } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { comesTrue } from '@/core/utils/comesTrue';
import { askTwice } from '@/net/request/askTwice';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { isCertainRefusal, isLastingRefusal, isRefusal, mayBeDone } from '@/net/request/isRefusal';
import { RequestFailure } from '@/net/request/RequestFailure';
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
  /** The coins that the server has first told after the answer got lost: what the player has seen of the purchase. */
  readonly balanceSeen?: number;
  /** A try is without an answer: until the server has told, nobody knows whether it was carried out. */
  readonly mayBeDone?: boolean;
}

type Details = Parameters<PackageModel['encodedString']>;

/** The same order again within this time after a lost answer means the same purchase. */
const kSamePurchase = 5 * kMinuteInMillis;
/** How long players wait to see goods that an earlier order has brought. */
const kGoodsWait = 5 * kSecondInMillis;

/** Whether a refusal also speaks of an earlier try without an answer. A gateway whose server is away says 404 of anything. */
const isVerdict = (error: unknown): boolean =>
  isLastingRefusal(error) && (error as RequestFailure).status !== HttpStatusCodes.NotFound404;

/** Orders packages. The server carries out the same text once: after a lost answer it is sent again and costs nothing more. */
export class PackageOrders {
  /** Texts that this launch has sent and still waits for. The same order again meanwhile means a second purchase. */
  private readonly underWay = new Set<string>();
  private readonly repeated = new Set<string>();

  constructor(
    private readonly store: EconomyStore,
    private readonly economyService = inject(ServiceTypes.Economy),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {}

  async send(packageModel: PackageModel, ...details: Details): Promise<PurchaseAnswer | null> {
    const isSamePlayer = samePlayer();
    const player = this.userStore.loggedInUser?.id;
    const purchase = sha1Hex(JSON.stringify([player, packageModel.package_identifier, ...details]));
    const lost = this.findLost(purchase);
    const answer = lost && (await this.repeat(lost, packageModel));
    if (answer) return answer;
    // Its answer was empty: still nobody knows what has become of it.
    if (lost && this.store.openOrders.has(lost)) return null;
    const text = await packageModel.encodedString(...details);
    // The next player would pay for it.
    if (!isSamePlayer()) return null;
    runInAction(() => this.store.openOrders.set(text, { purchase, sentAt: TimeUtils.serverTime }));
    return this.order(text, refusal => !mayBeDone(refusal));
  }

  /** Open until the server has answered, or refused it for certain: the same purchase sends the same text again. */
  private async order(text: string, isAnswer?: (refusal: unknown) => boolean): Promise<PurchaseAnswer | null> {
    const close = () => runInAction(() => this.store.openOrders.delete(text));
    try {
      const answer = await askTwice(() => this.post(text), isAnswer);
      if (answer) close();
      return answer;
    } catch (error) {
      if (isCertainRefusal(error)) close();
      throw error;
    }
  }

  private async post(text: string): Promise<PurchaseAnswer | null> {
    const wasInDoubt = Boolean(this.store.openOrders.get(text)?.mayBeDone);
    this.underWay.add(text);
    // The app may end before the answer comes.
    this.noteDoubt(text, true);
    try {
      return await this.economyService.createCoinTransaction(text);
    } catch (error) {
      const isInDoubt = mayBeDone(error) || !isRefusal(error) || (wasInDoubt && !isVerdict(error));
      if (error instanceof RequestFailure) error.mayBeDone = isInDoubt;
      this.noteDoubt(text, wasInDoubt || isInDoubt);
      throw error;
    } finally {
      this.underWay.delete(text);
    }
  }

  private noteDoubt(text: string, isInDoubt: boolean): void {
    const { openOrders } = this.store;
    const order = openOrders.get(text);
    if (order) runInAction(() => openOrders.set(text, { ...order, mayBeDone: isInDoubt }));
  }

  /** Whether an answer that comes now may speak of goods that the player has already. */
  get isRepeating(): boolean {
    return this.repeated.size > 0;
  }

  /**
   * Sends an order again whose answer got lost. Answers nothing where the player means a new one: the server has refused the
   * last, or its goods have arrived and the player has seen them. So does an empty answer, which leaves the order open.
   */
  private async repeat(text: string, packageModel: PackageModel): Promise<PurchaseAnswer | null> {
    const { coinBalance, openOrders } = this.store;
    const { coin_cost = 0, isIAP, package_products } = packageModel;
    const { balanceSeen } = openOrders.get(text)!;
    this.repeated.add(text);
    try {
      const answer = await this.order(text);
      const balance = answer?.coin_balance;
      const wasSeen = balance !== undefined && balance === balanceSeen && balance !== coinBalance - coin_cost;
      return wasSeen && !isIAP && package_products.length > 0 ? null : answer;
    } catch (error) {
      if (isCertainRefusal(error)) return null;
      throw error;
    } finally {
      this.repeated.delete(text);
      await comesTrue(() => !this.store.isRecordDue, kGoodsWait);
    }
  }

  /** The server has told what the player has. */
  noteBalance(coins: number | undefined): void {
    const { openOrders } = this.store;
    runInAction(() => {
      for (const [text, order] of openOrders) {
        if (order.balanceSeen === undefined && coins !== undefined)
          openOrders.set(text, { ...order, balanceSeen: coins });
      }
    });
  }

  private findLost(purchase: string): string | undefined {
    const { openOrders } = this.store;
    const lost = [...openOrders].filter(([text]) => !this.underWay.has(text));
    const isOld = ({ sentAt }: OpenOrder) => Math.abs(TimeUtils.serverTime - sentAt) >= kSamePurchase;
    runInAction(() => {
      for (const [text, order] of lost) if (isOld(order)) openOrders.delete(text);
    });
    return lost.find(([text, order]) => order.purchase === purchase && openOrders.has(text))?.[0];
  }
}
