import { observable, runInAction } from 'mobx';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
  token,
} from '@/core/container';
import { ApplicationState } from '@/core/life-cycle/ApplicationState';
import { insist } from '@/core/life-cycle/insist';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { map, raw, serialisable, set } from '@/core/model';
import { nativeModule } from '@/core/native/nativeModule';
import { LocUtils } from '@/core/text/LocUtils';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { type PackageModel, packagePayment, type PackageRecord } from '@/features/economy';
import { isLastingRefusal, isRefusal } from '@/net/request/isRefusal';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { PaymentError } from './PaymentError';
import type { Payment, RNPaymentsBridge } from './RNPaymentsBridge';
import { showRefusedPayment } from './showRefusedPayment';
import { packageFrom, recordOf } from './soldPackage';

export const kPayments = token<PaymentsStore>('PaymentsStore');

const bridge = () => nativeModule<RNPaymentsBridge>('RNPaymentsBridge');

/** After a failure, before the payment is handed in again. */
const kPause = 30 * kSecondInMillis;
/** After so many refusals in a row the goods don't come "soon" any more: the player reads whom to ask. */
const kManyRefusals = 4;

/** Among the goods of the platform's shop. */
const productOf = ({ package_identifier, mtx_identifier = package_identifier }: PackageModel): string => mtx_identifier;

/**
 * Money, by way of the platform's shop. A payment stays open until the server has given the goods: where its answer is lost
 * or the app ends, it is handed in again as soon as the player is back. So is one that somebody else had to approve, and one
 * that the server has refused. Until then nobody pays for the same thing again.
 */
export class PaymentsStore extends InjectableBase {
  /** What the player was last to pay for, by product of the platform's shop. */
  @serialisable(map(raw()), { deviceOwned: true })
  readonly soldPackages = observable.map<string, PackageRecord>([], { deep: false });
  /** Refused ones of which the player knows: the platform may tell of them at each launch. */
  @serialisable(set(), { deviceOwned: true }) readonly toldPayments = observable.set<string>();
  /** The system's sheet is open: what is paid there is handed in by the purchase itself. */
  @observable private accessor isAsking = false;
  /** Payments on their way to the server. */
  private readonly underWay = new Set<string>();
  /** Those that the server will never take. It is asked again when the player returns or presses the price. */
  private readonly refused = new Set<string>();
  /** By product, how many in a row. After any other failure the goods may have come. */
  private readonly refusals = new Map<string, number>();
  /** The platform may list them for a while, or have missed that they are confirmed. */
  private readonly delivered = new Set<string>();
  private nextTry: ReturnType<typeof setTimeout> | undefined;
  private handingIn: Promise<void> | undefined;

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly appLifeCycleStore = inject(DomainStoreTypes.AppLifeCycle),
  ) {
    super(kPayments);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    packagePayment.register(this.pay);
    const goods = () => this.isOnline && this.goods.join() + LocUtils.getCurrentLocaleCode();
    const onFailure = (error: unknown) => this.loggingService.error(`${this.name} fetchPrices`, error);
    // What has no price is not for sale.
    this.follow('goods', goods, areKnown => areKnown && void insist(() => this.fetchPrices(), { onFailure }));
    const isFree = () => this.appLifeCycleStore.appState === ApplicationState.Active && !this.isAsking;
    const payer = () =>
      this.isOnline && isFree() && this.economyStore.packagesValidated && this.userStore.loggedInUser?.id;
    this.follow('payer', payer, isHere => {
      if (!isHere) return;
      this.refused.clear();
      void this.handInOpenPayments();
    });
  }

  private get isOnline(): boolean {
    return this.connectivityStore.isOnline;
  }

  /** All that costs money. */
  private get goods(): readonly string[] {
    return [...this.economyStore.packageMap.values()].flatMap(({ mtx_identifier }) => mtx_identifier ?? []);
  }

  private async fetchPrices(): Promise<void> {
    const prices = await bridge()?.fetchPrices?.(this.goods);
    if (!prices) return;
    runInAction(() => {
      for (const { package_identifier, mtx_identifier } of this.economyStore.packageMap.values()) {
        if (!mtx_identifier || !Object.hasOwn(prices, mtx_identifier)) continue;
        this.economyStore.updatePackageProperties(package_identifier, { localizedCost: prices[mtx_identifier]! });
      }
    });
  }

  private readonly pay = async (sold: PackageModel) => {
    const productId = productOf(sold);
    const accountId = Number(this.userStore.loggedInUser?.id);
    const isSamePlayer = samePlayer();
    if (!accountId) throw new PaymentError('failed');
    runInAction(() => {
      this.isAsking = true;
      this.soldPackages.set(productId, recordOf(sold));
    });
    const payment = await this.findPayment(productId, accountId, isSamePlayer).finally(() =>
      runInAction(() => (this.isAsking = false)),
    );
    const finish = (isDelivered: boolean, failure?: unknown) => {
      this.underWay.delete(payment.id);
      if (isDelivered) return void this.confirm(payment);
      this.noteFailure(payment, failure);
      // The purchase says so.
      if (this.isHeldUp(sold)) runInAction(() => this.toldPayments.add(payment.id));
    };
    return { receipt: payment.receipt, finish };
  };

  private async findPayment(productId: string, accountId: number, isSamePlayer: () => boolean): Promise<Payment> {
    const known = await this.findUndelivered(productId, accountId);
    const payment = known ?? (await this.askForMoney(productId, accountId));
    // Another player has signed in meanwhile. The goods come when the one who has paid signs in again.
    if (!isSamePlayer()) throw new PaymentError('cancelled');
    this.underWay.add(payment.id);
    return payment;
  }

  private async askForMoney(productId: string, accountId: number): Promise<Payment> {
    const result = await bridge()?.pay?.(productId, accountId);
    if (result?.status !== 'paid') throw new PaymentError(result?.status ?? 'failed');
    return result.payment;
  }

  /** Players who try again after a failure have paid already. */
  private async findUndelivered(productId: string, accountId: number): Promise<Payment | undefined> {
    const find = async () =>
      (await this.fetchOpenPayments(accountId)).find(
        payment => payment.productId === productId && !this.delivered.has(payment.id),
      );
    if (!(await find())) return undefined;
    await this.handingIn;
    const payment = await find();
    // It has just been delivered, and the player is told.
    if (!payment) throw new PaymentError('cancelled');
    return payment;
  }

  private async fetchOpenPayments(accountId: number): Promise<readonly Payment[]> {
    const payments = (await bridge()?.fetchOpenPayments?.()) ?? [];
    return payments.filter(payment => payment.accountId === accountId);
  }

  /** Whether players wait in vain for what they have paid: the server has refused it for good, or again and again. */
  isHeldUp(sold: PackageModel): boolean {
    return (this.refusals.get(productOf(sold)) ?? 0) >= kManyRefusals;
  }

  private noteFailure({ id, productId }: Payment, failure: unknown): void {
    const isLasting = isLastingRefusal(failure);
    if (isLasting) this.refused.add(id);
    else this.tryAgain();
    const count = isLasting ? kManyRefusals : (this.refusals.get(productId) ?? 0) + 1;
    if (isRefusal(failure)) this.refusals.set(productId, count);
  }

  private async confirm({ id, productId }: Payment): Promise<void> {
    this.delivered.add(id);
    this.refusals.delete(productId);
    try {
      await bridge()?.confirm?.(id);
    } catch (error) {
      this.loggingService.warn(`${this.name} confirm`, error);
    }
  }

  /** Never two at a time: the second would hand in once more what the first has just delivered. Never fails. */
  handInOpenPayments(): Promise<void> {
    const handingIn = (this.handingIn ??= this.handInAll()
      .catch(error => {
        this.loggingService.warn(`${this.name} handInAll`, error);
        this.tryAgain();
      })
      .finally(() => {
        if (this.handingIn === handingIn) this.handingIn = undefined;
      }));
    return handingIn;
  }

  private async handInAll(): Promise<void> {
    const accountId = Number(this.userStore.loggedInUser?.id);
    const isSamePlayer = samePlayer();
    for (const payment of await this.fetchOpenPayments(accountId)) {
      if (!isSamePlayer()) return;
      if (this.delivered.has(payment.id)) await this.confirm(payment);
      else if (!this.underWay.has(payment.id) && !this.refused.has(payment.id)) await this.handIn(payment);
    }
  }

  /** The server gives the goods once for each receipt, and the same answer again when it is handed in again. */
  private async handIn(payment: Payment): Promise<void> {
    const sold = this.findSold(payment);
    if (!sold) {
      this.refused.add(payment.id);
      return this.tellOfRefusal(payment);
    }
    this.underWay.add(payment.id);
    try {
      if (!(await this.economyStore.purchasePackage(sold, payment.receipt))) return;
      await this.confirm(payment);
      this.tellPlayer(sold, payment);
    } catch (error) {
      this.loggingService.warn(`${this.name} handIn`, error);
      this.noteFailure(payment, error);
      if (this.isHeldUp(sold)) this.tellOfRefusal(payment, sold);
    } finally {
      this.underWay.delete(payment.id);
    }
  }

  /** The shop may no longer offer it. */
  private findSold({ productId }: Payment): PackageModel | undefined {
    const { getPackageModel, packageMap } = this.economyStore;
    const record = this.soldPackages.get(productId);
    return (
      getPackageModel(record?.package_identifier) ??
      [...packageMap.values()].find(({ mtx_identifier }) => mtx_identifier === productId) ??
      (record && packageFrom(record, this.economyStore))
    );
  }

  private tryAgain(): void {
    const isSamePlayer = samePlayer();
    clearTimeout(this.nextTry);
    this.nextTry = setTimeout(async () => {
      // What has failed meanwhile may be no part of it.
      await this.handingIn;
      if (isSamePlayer()) await this.handInOpenPayments();
    }, kPause);
  }

  private tellOfRefusal({ id }: Payment, sold?: PackageModel): void {
    // While the notice waits for its turn the goods may come, or a press on the price may tell the player.
    const isDue = () => !this.toldPayments.has(id) && !this.delivered.has(id);
    if (!isDue()) return;
    const show = async () => {
      if (!isDue()) return false;
      await showRefusedPayment(sold).whenDismissed;
      return runInAction(() => this.toldPayments.add(id));
    };
    this.queuePopup(`refused_payment_${id}`, show);
  }

  /** Without a word the player would look for what they have paid for. */
  private tellPlayer(sold: PackageModel, { id }: Payment): void {
    this.queuePopup(`payment_${id}`, () => DependencyContainer.get(ScreenStoreTypes.Store).showSuccessDialog(sold));
  }

  private queuePopup(uniqueKey: string, show: () => Promise<unknown>): void {
    DependencyContainer.get(ScreenStoreTypes.Popup).queueDynamicPopup({ group: PopupGroup.Owed, uniqueKey, show });
  }

  override forgetPlayer(): void {
    runInAction(() => (this.isAsking = false));
    this.underWay.clear();
    this.refused.clear();
    this.refusals.clear();
    this.handingIn = undefined;
  }
}
