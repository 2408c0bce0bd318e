import { action, observable } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import type { ConfigKey } from '@/core/config/ConfigDefaults';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { AllGamesOptimizations, ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { LocUtils } from '@/core/text/LocUtils';
import { sprintf } from '@/core/text/sprintf';
import { CCPAStatus } from './CCPAStatus';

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
    const isSamePlayer = samePlayer();
    try {
      await this.userStore.whenLoggedInUser;
      if (!isSamePlayer()) return;
      const { vantrel_account_id: accountId } = this.userStore.currentUser;
      const path = this.configStore.getString('RNCoreVantrelCompliancePinPath');
      const answer = await this.complianceService.fetchPin(path, accountId);
      const pin = answer?.data?.pin;
      if (pin) this.updatePin(String(pin));
    } catch (error) {
      this.loggingService.error('ComplianceStore fetchPin', error);
    }
  }

  /** What the makers know of the player; a general page where the account or its PIN is missing. */
  getPortalUrl(accountId = this.accountId, pin = this.pin): string {
    const language = LocUtils.getCurrentLocaleCode();
    if (!accountId || !pin) return this.addressOf('RNCoreVantrelComplianceDefaultPortalURL', language);
    return this.addressOf('RNCoreVantrelCompliancePortalURL', accountId, pin, language);
  }

  /** Null without a player or a PIN, like the next one. */
  getDeleteMyAccountUrl(): string | null {
    const { accountId, pin } = this;
    return accountId && pin
      ? this.addressOf('DeleteMyAccountUrl', accountId, pin, LocUtils.getCurrentLocaleCode())
      : null;
  }

  get getCCPAUrl(): string | null {
    const { accountId, pin } = this;
    const language = LocUtils.getCurrentLocaleCountryCode();
    return accountId && pin ? this.addressOf('RNCoreVantrelComplianceCCPAPortalUrl', accountId, pin, language) : null;
  }

  /** What the player has chosen under California's privacy law: a `CCPAStatus`, or something else where it does not apply. */
  get getCCPAOptInStatus(): string | undefined {
    return this.optimizationStore.getOptimization(AllGamesOptimizations.CCPA).variant;
  }

  get isCCPAEnabled(): boolean {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.LRMCCPA).getVariable('enabled');
  }

  get shouldShowCCPACell(): boolean {
    return this.isCCPAEnabled && Object.values<string | undefined>(CCPAStatus).includes(this.getCCPAOptInStatus);
  }

  /** Asks anew which rules of privacy hold for the player. */
  fetchCCPAOptimization(): void {
    this.optimizationStore.fetchSpecificOptimizations(0, [AllGamesOptimizations.CCPA], AppInfoService.masterAppId());
  }

  private get accountId(): number | undefined {
    return this.userStore.loggedInUser?.vantrel_account_id;
  }

  private addressOf(key: ConfigKey<string>, ...values: readonly (string | number)[]): string {
    const all = [AppInfoService.masterAppId(), ...values];
    return sprintf(this.configStore.getString(key), ...all.map(encodeURIComponent));
  }
}

/** What others ask of it. */
export type IComplianceStore = ComplianceStore;

declare module '@/core/container/Token' {
  interface Bound {
    ComplianceStore: IComplianceStore;
  }
}
