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
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { nativeModule } from '@/core/native/nativeModule';
import { LocUtils } from '@/core/text/LocUtils';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { type Delivery, type PackageModel, packagePayment } from '@/features/economy';
import { isLastingRefusal, isRefusal } from '@/net/request/isRefusal';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { PaymentError } from './PaymentError';
import type { Payment, RNPaymentsBridge } from './RNPaymentsBridge';

export const kPayments = token<PaymentsStore>('PaymentsStore');

const bridge = () => nativeModule<RNPaymentsBridge>('RNPaymentsBridge');

/** After a failure, before the payment is handed in again. */
const kPause = 30 * kSecondInMillis;

/**
 * Money, by way of the platform's shop. A payment stays open until the server has given the goods: where its answer is lost
 * or the app ends, it is handed in again as soon as the player is back. So is one that somebody else had to approve.
 */
export class PaymentsStore extends InjectableBase {
  /** The system's sheet is open: what is paid there is handed in by the purchase itself. */
  @observable private accessor isAsking = false;
  /** Payments on their way to the server. */
  private readonly underWay = new Set<string>();
  /** Payments for which the server gives nothing. The platform pays them back. */
  private readonly refused = new Set<string>();
  private handingIn: Promise<void> | undefined;

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly appLifeCycleStore = inject(DomainStoreTypes.AppLifeCycle),
  ) {
    super(kPayments);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    packagePayment.register(this.pay);
    const start = (name: string, read: () => unknown, act: () => Promise<unknown>) =>
      this.follow(
        name,
        read,
        isDue => isDue && void act().catch(error => this.loggingService.error(`${this.name}.${name}`, error)),
      );
    start(
      'fetchPrices',
      () => this.isOnline && this.goods.join() + LocUtils.getCurrentLocaleCode(),
      () => this.fetchPrices(),
    );
    const isFree = () => this.appLifeCycleStore.appState === ApplicationState.Active && !this.isAsking;
    const payer = () =>
      this.isOnline && isFree() && this.economyStore.packagesValidated && this.userStore.loggedInUser?.id;
    start('handInOpenPayments', payer, () => this.handInOpenPayments());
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

  private readonly pay = async ({ package_identifier, mtx_identifier = package_identifier }: PackageModel) => {
    const accountId = Number(this.userStore.loggedInUser?.id);
    const isSamePlayer = samePlayer();
    if (!accountId) throw new PaymentError('failed');
    runInAction(() => (this.isAsking = true));
    const payment = await this.findPayment(mtx_identifier, accountId, isSamePlayer).finally(() =>
      runInAction(() => (this.isAsking = false)),
    );
    return { receipt: payment.receipt, finish: (delivery: Delivery) => this.finish(payment, delivery) };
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
        payment => payment.productId === productId && !this.refused.has(payment.id),
      );
    const known = await find();
    if (!known) return undefined;
    await this.handingIn;
    const payment = await find();
    // It has just been delivered, and the player is told.
    if (!payment && !this.refused.has(known.id)) throw new PaymentError('cancelled');
    return payment;
  }

  private async fetchOpenPayments(accountId: number): Promise<readonly Payment[]> {
    const payments = (await bridge()?.fetchOpenPayments?.()) ?? [];
    return payments.filter(payment => payment.accountId === accountId);
  }

  private finish({ id }: Payment, delivery: Delivery): void {
    this.underWay.delete(id);
    if (delivery === 'refused') this.refused.add(id);
    if (delivery === 'delivered') void bridge()?.confirm?.(id);
    else this.tryAgain();
  }

  /** Never two at a time: the second would hand in once more what the first has just delivered. */
  handInOpenPayments(): Promise<void> {
    const handingIn = (this.handingIn ??= this.handInAll().finally(() => {
      if (this.handingIn === handingIn) this.handingIn = undefined;
    }));
    return handingIn;
  }

  private async handInAll(): Promise<void> {
    const accountId = Number(this.userStore.loggedInUser?.id);
    const isSamePlayer = samePlayer();
    for (const payment of await this.fetchOpenPayments(accountId)) {
      if (!isSamePlayer()) return;
      if (!this.underWay.has(payment.id) && !this.refused.has(payment.id)) await this.handIn(payment);
    }
  }

  /** The server gives the goods once for each receipt, and the same answer again when it is handed in again. */
  private async handIn(payment: Payment): Promise<void> {
    const sold = [...this.economyStore.packageMap.values()].find(
      ({ mtx_identifier }) => mtx_identifier === payment.productId,
    );
    if (!sold) return;
    this.underWay.add(payment.id);
    try {
      if (!(await this.economyStore.purchasePackage(sold, payment.receipt))) return;
      await bridge()?.confirm?.(payment.id);
      this.tellPlayer(sold, payment);
    } catch (error) {
      this.loggingService.warn('PaymentsStore.handIn', error);
      if (isLastingRefusal(error)) this.refused.add(payment.id);
      if (!isRefusal(error)) this.tryAgain();
    } finally {
      this.underWay.delete(payment.id);
    }
  }

  private tryAgain(): void {
    const isSamePlayer = samePlayer();
    const logFailure = (error: unknown) => this.loggingService.warn(`${this.name} tryAgain`, error);
    setTimeout(() => isSamePlayer() && void this.handInOpenPayments().catch(logFailure), kPause);
  }

  /** Without a word the player would look for what they have paid for. */
  private tellPlayer(sold: PackageModel, { id }: Payment): void {
    const show = () => DependencyContainer.get(ScreenStoreTypes.Store).showSuccessDialog(sold);
    DependencyContainer.get(ScreenStoreTypes.Popup).queueDynamicPopup({
      group: PopupGroup.Owed,
      uniqueKey: `payment_${id}`,
      show,
    });
  }

  override forgetPlayer(): void {
    runInAction(() => (this.isAsking = false));
    this.underWay.clear();
    this.handingIn = undefined;
  }
}
