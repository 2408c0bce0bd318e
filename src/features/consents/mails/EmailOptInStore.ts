/*
 * Answers whether the player still has to be asked about mails and whether they have opted out,
 * and saves their choice, all through the messaging service. Account and address are read from the
 * logged-in user during each call; the switch and the cooldown come from the experiment. A
 * rejected request becomes false in all three asynchronous methods.
 */
import { computed, when } from 'mobx';
import { kLrm1AppId, kLrm2AppId, kLrm3AppId } from '@/core/build/AppInfoService';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { Utils } from '@/core/utils/Utils';
import { vessikErrorDataOf } from '@/net/identity/VessikError';
import { IEmailOptOutStatus } from './IEmailOptOutStatus';

/**
 * Kept as numbers because the service may send an app id as text or as a number; both sides are
 * converted before they are compared.
 */
const kEditions = [kLrm1AppId, kLrm2AppId, kLrm3AppId].map(Number);

/** Asks the messaging service about the player's mails. Never fails, and keeps nothing: the service may change its mind. */
export class EmailOptInStore extends InjectableBase {
  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly messagingService = inject(ServiceTypes.Messaging),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {
    super(DomainStoreTypes.EmailOptIn);
    this.awaitDependenciesAndInit();
  }

  @computed get isEnabled(): boolean {
    return Boolean(this.experiment.getVariable('enabled'));
  }

  /** Seconds from one question to the next. */
  @computed get cooldownTime(): number {
    return this.experiment.getVariable('cooldown');
  }

  /**
   * The UI store waits for this before it reads `isEnabled` and `cooldownTime`.
   */
  @computed get optimizationFetched(): boolean {
    return this.experiment.variant !== undefined;
  }

  /** Waits for as long as the player has no address. When they leave, the answer is no. */
  async isConsentNeeded(): Promise<boolean> {
    const isSamePlayer = samePlayer();
    // Without the first condition the wait would never end for a player who leaves without an
    // address.
    await when(() => !isSamePlayer() || this.address !== '', { name: `${this.name}.isConsentNeeded` });
    // Read after the wait, during which the address may have arrived.
    const { address } = this;
    if (!isSamePlayer() || !Utils.validateEmail(address)) return false;
    try {
      return (await this.messagingService.getConsent(address))?.data?.ask_consent ?? false;
    } catch {
      return false;
    }
  }

  /** The first of the three editions with a setting decides. Without a list of them the player counts as out. */
  async isOptoutEnabled(): Promise<boolean> {
    await this.userStore.whenLoggedInUser;
    try {
      const answer = await this.messagingService.getEmailOptoutsSetting(String(this.accountId));
      const apps = answer?.data?.apps;
      // A missing list gives true, an empty one false, since nothing is found in it.
      if (!apps) return true;
      // The order is that of the service's list, and entries with 0 are passed over: 0 followed by
      // 1 gives true, nothing but 0 gives false.
      const first = apps.find(({ app_id, opt_out }) => kEditions.includes(Number(app_id)) && opt_out !== 0);
      return first?.opt_out === IEmailOptOutStatus.Enabled;
    } catch (error) {
      this.logFailure('isOptoutEnabled', error);
      return false;
    }
  }

  /** Whether it was saved. */
  async setEmailOptoutsSetting(value: IEmailOptOutStatus): Promise<boolean> {
    const { accountId } = this;
    if (!accountId) {
      this.loggingService.error(`${this.name} setEmailOptout`, 'plid does not exist');
      return false;
    }
    try {
      const answer = await this.messagingService.setEmailOptoutsSetting(String(accountId), value);
      // The code may be 0 or '0'. An answer without one counts as not saved.
      return answer?.status_code !== undefined && Number(answer.status_code) === 0;
    } catch (error) {
      this.logFailure('setEmailOptout', error);
      return false;
    }
  }

  private get experiment() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.EmailOptIn);
  }

  private get accountId(): number | undefined {
    // An id of 0 becomes undefined too, so callers need a single test.
    return this.userStore.loggedInUser?.vantrel_account_id || undefined;
  }

  private get address(): string {
    return this.userStore.loggedInUser?.profile?.email ?? '';
  }

  private logFailure(operation: string, error: unknown): void {
    // Logs the category of the error alone, not the error itself.
    this.loggingService.error(`${this.name} ${operation}`, vessikErrorDataOf(error)?.category);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    EmailOptInStore: EmailOptInStore;
  }
}
