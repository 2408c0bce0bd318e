import { observable, runInAction } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes, token } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { mayTellOthers, otherCompany } from '@/features/compliance';
import type { RNTapjoyBridge } from './RNTapjoyBridge';

/** Connects the offerwall's service for the player who is here. */
export class TapjoyOfferwallStore extends InjectableBase {
  @observable accessor isTapjoyConnected = false;

  constructor(
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    super(kTapjoyOfferwallStore);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    const { connectivityStore, userStore } = this;
    const mayConnect = () => this.isEnabled && connectivityStore.isOnline && mayTellOthers();
    const player = () => (mayConnect() ? userStore.loggedInUser?.id : undefined);
    this.follow('player', player, id => id && !this.isTapjoyConnected && void this.connect(id));
  }

  override forgetPlayer(): void {
    this.isTapjoyConnected = false;
  }

  get isEnabled(): boolean {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.TapjoyOfferwall).getVariable('enabled');
  }

  private async connect(playerId: number): Promise<void> {
    const isSamePlayer = samePlayer();
    try {
      const bridge = otherCompany<RNTapjoyBridge>('RNTapjoyBridge');
      const isConnected = (await bridge?.connect?.(AppInfoService.tapjoySdkKey(), String(playerId))) ?? false;
      if (isSamePlayer()) runInAction(() => (this.isTapjoyConnected = isConnected));
    } catch (error) {
      this.loggingService.warn(`${this.name} connect`, error);
    }
  }
}

export const kTapjoyOfferwallStore = token<TapjoyOfferwallStore>('TapjoyOfferwallStore');
