import { action, observable, runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { serialisable } from '@/core/model';
import { wasGrantedBefore } from '@/features/economy';
import { kPhonePackage } from './kPhonePackage';
import { PhoneCollectionTaxonomy } from './PhoneCollectionTaxonomy';

/** What other devices have saved. They may be of an older version, which knows nothing of the payment. */
type Saved = Partial<Pick<PhoneCollectionStore, 'isPhoneSubmitted' | 'surfaceCount' | 'isRewardPaid'>>;

/** Takes the player's phone number, once, and sees to it that the promised coins arrive. The number is kept nowhere. */
export class PhoneCollectionStore extends InjectableBase {
  @serialisable() @observable accessor isPhoneSubmitted = false;
  /** How often the player has been invited, on all devices. */
  @serialisable() @observable accessor surfaceCount = 0;
  @serialisable() @observable accessor isRewardPaid = false;

  private granting: Promise<number> | undefined;

  constructor(
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly analyticsStore = inject(DomainStoreTypes.Analytics),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {
    super(DomainStoreTypes.PhoneCollection);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.follow(
      'player',
      () => this.userStore.loggedInUser?.id,
      id => id && void this.payWhatIsOwed(),
    );
  }

  override forgetPlayer(): void {
    this.granting = undefined;
  }

  get enabled(): boolean {
    return Boolean(this.experiment.getVariable('enabled'));
  }
  get coinAmount(): number {
    return this.experiment.getVariable('coin_amount');
  }

  /** Takes the ten digits of a North American number. */
  async logPhoneNumber(number: string): Promise<void> {
    this.analyticsStore.encryptAssociate({
      key: 'phone_number_info',
      kingdom: 'lrm_vip_phone_number',
      value: `+1${number}`,
      encryptFields: ['value'],
    });
    this.setPhoneSubmitted(true);
    PhoneCollectionTaxonomy.trackPhoneSubmitted();
  }

  /** Answers how many coins have come. What fails now is tried again at the next launch. */
  grantReward(): Promise<number> {
    return (this.granting ??= this.grant());
  }

  @action incrementSurfaceCount(): void {
    this.surfaceCount += 1;
  }

  @action setPhoneSubmitted(value: boolean): void {
    this.isPhoneSubmitted = value;
  }

  @action debugResetRewardGrant(): void {
    this.isPhoneSubmitted = false;
    this.isRewardPaid = false;
    this.granting = undefined;
  }

  @action debugResetSurfaceCount(): void {
    this.surfaceCount = 0;
  }

  buildLocalData() {
    const { isPhoneSubmitted, isRewardPaid, surfaceCount } = this;
    return { isPhoneSubmitted, isRewardPaid, surfaceCount };
  }

  /** All of it only goes up: what an old device saves late invites nobody again. */
  @action mergeStorageBlobWithLocal(saved: Saved): void {
    this.isPhoneSubmitted ||= saved.isPhoneSubmitted === true;
    this.isRewardPaid ||= saved.isRewardPaid === true;
    this.surfaceCount = Math.max(this.surfaceCount, Number(saved.surfaceCount) || 0);
  }

  /** Since an earlier launch, or by another device. */
  private async payWhatIsOwed(): Promise<void> {
    const isSamePlayer = samePlayer();
    await DependencyContainer.get(DomainStoreTypes.RemoteStorage).knowsOtherDevices();
    if (!isSamePlayer() || !this.isPhoneSubmitted || this.isRewardPaid) return;
    const coins = await this.grantReward();
    if (coins === 0 || !isSamePlayer()) return;
    const { queueReward } = await import('./queueReward');
    void queueReward(coins);
  }

  private async grant(): Promise<number> {
    const isSamePlayer = samePlayer();
    const markPaid = () => isSamePlayer() && runInAction(() => (this.isRewardPaid = true));
    try {
      const answer = await this.economyStore.grantPackage(kPhonePackage);
      const [product] = answer?.package_products ?? [];
      if (!product) throw new Error('The package is empty');
      markPaid();
      PhoneCollectionTaxonomy.trackRewardClaimed(true, kPhonePackage, product.quantity);
      return product.quantity;
    } catch (error) {
      if (wasGrantedBefore(error)) markPaid();
      this.loggingService.error(this.name, `Error granting package ${kPhonePackage} : ${String(error)}`);
      PhoneCollectionTaxonomy.trackRewardClaimed(false, kPhonePackage, 0);
      return 0;
    }
  }

  private get experiment() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.VIPPhoneCollection);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    PhoneCollectionStore: PhoneCollectionStore;
  }
}
