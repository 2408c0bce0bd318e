import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { JoinedFlows } from '@/core/utils/JoinedFlows';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { whenCaughtUp } from '@/ui/popups/whenTold';
import { type EnergyPurchaseType, EnergyType } from '../models/EnergyType';
import type { EnergyStore } from './EnergyStore';

/** Players look on while the app finds out whether a refill that has failed is there all the same. */
const kPatience = 8 * kSecondInMillis;

/** Refills tickets: quick play's with a package, all others by the server's own price. */
export class EnergyPurchases {
  /** By kind, for one player. A second press gets the answer of the first. */
  private readonly underWay = new JoinedFlows<boolean>(0);

  constructor(
    private readonly store: EnergyStore,
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly energyService = inject(ServiceTypes.Energy),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
  ) {}

  purchaseEnergy(type: string, purchaseType?: EnergyPurchaseType | null): Promise<boolean> {
    return this.underWay.run(type, () => this.purchase(type, purchaseType));
  }

  forgetPlayer(): void {
    this.underWay.forget();
  }

  private async purchase(type: string, purchaseType?: EnergyPurchaseType | null): Promise<boolean> {
    // Nothing was sent: players need not wait for an answer.
    if (!this.connectivityStore.isOnline) return false;
    const isSamePlayer = samePlayer();
    const isMissing = !this.store.isEnergyFull(type);
    try {
      const isBought =
        type === EnergyType.QuickPlayEvent
          ? await this.purchaseEnergyWithPackage(type)
          : await this.purchaseEnergyWithCoin(type, purchaseType);
      const isKnown = isBought && (await this.fetchInTime());
      // The server has filled the balance up: where it cannot tell, the app does the same.
      if (isBought && !isKnown && isSamePlayer()) this.store.grantEnergy(type, this.store.energyDepleted(type));
      return isBought && isSamePlayer();
    } catch (error) {
      this.loggingService.error('EnergyStore purchaseEnergy had error', error);
      if (!isSamePlayer()) return false;
      // What the app knew may be wrong: the same refill would be offered, and refused, again.
      const isKnown = this.fetchInTime();
      if (!isMissing) return false;
      // The server may have done what it did not answer, or done it before for another device. Only a refill fills a balance
      // at once.
      return (await isKnown) && isSamePlayer() && this.store.isEnergyFull(type);
    }
  }

  private fetchInTime(): Promise<boolean> {
    return promiseWithTimeout(this.store.fetchEnergy(), kPatience, false);
  }

  private async purchaseEnergyWithCoin(type: string, purchaseType?: EnergyPurchaseType | null): Promise<boolean> {
    const answer = await this.economyStore.deal(() => this.energyService.purchaseEnergy(type, purchaseType));
    if (answer?.coin_balance !== undefined) this.economyStore.takeCoinsLeft(answer.coin_balance);
    return answer !== undefined;
  }

  private async purchaseEnergyWithPackage(type: string): Promise<boolean> {
    const { economyStore, loggingService, store } = this;
    const energyPackage = store.energyRefillPackage(type);
    const productId = store.energyModel(type)?.energyCoinProductIdentifier;
    const fault = !energyPackage
      ? `No Package for energyType: ${type} packageId: ${store.energyRefillPackageId(type)}`
      : !energyPackage.package_products.some(({ product }) => product.product_identifier === productId) &&
        `No Product for energyType: ${type} productId: ${productId}`;
    if (fault) loggingService.error(`EnergyStore ${fault}`);
    if (!energyPackage || fault || !(await whenCaughtUp(store))) return false;
    // Another device may have filled it up while this one slept.
    if (store.isEnergyFull(type)) return true;
    return Boolean(await economyStore.purchasePackage(energyPackage));
  }
}
