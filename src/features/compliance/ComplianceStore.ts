import { action, observable } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { AllGamesOptimizations } from '@/core/experiments/optimizationNames';

/** Opens the way to the pages on which players look after their data. */
export class ComplianceStore extends InjectableBase {
  /** A key to the player's account: only in memory, and only as long as they are signed in. */
  @observable accessor pin: string | undefined;

  constructor(
    private readonly complianceService = inject(ServiceTypes.Compliance),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
  ) {
    super(DomainStoreTypes.Compliance);
    this.awaitDependenciesAndInit();
  }

  override forgetPlayer(): void {
    this.pin = undefined;
  }

  @action updatePin(pin: string): void {
    this.pin = pin;
  }

  /** Never fails: without an answer the PIN stays as it was. */
  async fetchPin(): Promise<void> {
    const isSamePlayer = this.localStorageService.samePlayer();
    try {
      await this.userStore.whenLoggedInUser;
      if (!isSamePlayer()) return;
      const { vantrel_account_id: accountId } = this.userStore.currentUser;
      const path = this.configStore.getString('RNCoreVantrelCompliancePinPath');
      const answer = await this.complianceService.fetchPin(path, accountId);
      const pin = answer?.data?.pin;
      if (pin && isSamePlayer()) this.updatePin(String(pin));
    } catch (error) {
      this.loggingService.error('ComplianceStore fetchPin', error);
    }
  }

  /** What the player has chosen under California's privacy law. */
  get getCCPAOptInStatus(): string | undefined {
    return this.optimizationStore.optimizationsMap.get(AllGamesOptimizations.CCPA)?.variant;
  }

  /** Asks anew which rules of privacy hold for the player. */
  fetchCCPAOptimization(): void {
    this.optimizationStore.fetchSpecificOptimizations(0, [AllGamesOptimizations.CCPA], AppInfoService.masterAppId());
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    ComplianceStore: ComplianceStore;
  }
}
