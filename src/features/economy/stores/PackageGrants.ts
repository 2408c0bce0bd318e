import { observable, runInAction } from 'mobx';
import { kStoreTileBoostPowerupProductId } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { insist } from '@/core/life-cycle/insist';
import { forThisPlayer } from '@/core/life-cycle/samePlayer';
import { TimeUtils } from '@/core/time/TimeUtils';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { askTwice } from '@/net/request/askTwice';
import { isCertainRefusal, isLastingRefusal } from '@/net/request/isRefusal';
import type { RequestFailure } from '@/net/request/RequestFailure';
import { EconomyTaxonomy } from '../EconomyTaxonomy';
import type { GrantAnswer } from '../models/economyAnswers';
import { initialGrants, kInitialGrantFtueTileBoostPowerupPackage } from '../models/initialGrants';
import { PackageUtils } from '../models/PackageUtils';
import type { CryptoUtils } from '../services/CryptoUtils';
import type { EconomyStore } from './EconomyStore';

const { PreconditionFailed412, UnprocessableEntity422 } = HttpStatusCodes;
const kHadIt: readonly unknown[] = [PreconditionFailed412, UnprocessableEntity422];

/** Whether `grantPackage` has failed because the player had the gift already: from another device, or its answer was lost. */
export const wasGrantedBefore = (failure: unknown): boolean => kHadIt.includes((failure as RequestFailure).status);

/** Has the server give packages to the player. */
export class PackageGrants {
  /** For developers: each grant counts as the first. */
  @observable accessor debugBypassPackageGrantThrottle = false;
  /** What was sent for gifts whose answer got lost: the server carries out the same text once, and answers it again. */
  private readonly unanswered = new Map<string, string>();

  constructor(
    private readonly store: EconomyStore,
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly economyService = inject(ServiceTypes.Economy),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {}

  readonly grantPackage = async (
    packageId: string,
    throttleId?: string,
    trackingOverrides?: unknown,
  ): Promise<GrantAnswer | null> => {
    const wish = {
      package_id: packageId,
      throttle_id: throttleId ?? (this.canBypassThrottle ? String(TimeUtils.serverTime) : undefined),
      user_id: this.userStore.loggedInUser?.id,
      tallyo_overrides: trackingOverrides,
    };
    try {
      const answer = await this.sendWish(wish);
      if (answer) this.store.purse.updateInventoryWithPackageProducts(answer.package_products);
      return answer;
    } catch (error) {
      this.loggingService.error('EconomyStore grantPackage', error);
      throw error;
    }
  };

  private async sendWish(wish: { readonly package_id: string }): Promise<GrantAnswer | null> {
    const sealing = await forThisPlayer(import('../services/CryptoUtils'));
    return sealing ? askTwice(() => this.sendSealed(wish, sealing.CryptoUtils)) : null;
  }

  /** The day may have ended since the last try, and with it what that was sealed with. */
  private async sendSealed(
    wish: { readonly package_id: string },
    cipher: typeof CryptoUtils,
  ): Promise<GrantAnswer | null> {
    // Each day has a key of its own.
    const key = JSON.stringify([wish, cipher.getAESKey().join()]);
    const payload = this.unanswered.get(key) ?? cipher.encryptData(wish);
    this.unanswered.set(key, payload);
    try {
      const answer = await this.economyService.grantPackage(wish.package_id, payload);
      this.unanswered.delete(key);
      return answer;
    } catch (error) {
      if (isCertainRefusal(error)) this.unanswered.delete(key);
      throw error;
    }
  }

  private get canBypassThrottle(): boolean {
    const isDeveloper = DependencyContainer.find(DomainStoreTypes.Debug)?.supportsDebugMenu ?? false;
    return isDeveloper && this.debugBypassPackageGrantThrottle;
  }

  debugToggleBypassPackageGrantThrottle(): void {
    runInAction(() => (this.debugBypassPackageGrantThrottle = !this.debugBypassPackageGrantThrottle));
  }

  /** New players begin with a taste of everything. What they have had is in their inventory, on all their devices. */
  performInitialGrantIfRequired(): void {
    const { hasProduct, grantPackage } = this.store;
    for (const { flag, packageId } of initialGrants) {
      if (hasProduct(flag)) continue;
      const grant = () => grantPackage(packageId).catch(error => !isLastingRefusal(error) && Promise.reject(error));
      void insist(grant, { isWanted: () => !hasProduct(flag) });
      if (packageId === kInitialGrantFtueTileBoostPowerupPackage) this.trackTileBoost(packageId);
    }
  }

  private trackTileBoost(packageId: string): void {
    const contents = PackageUtils.createProductMap(this.store.getPackageModel(packageId));
    EconomyTaxonomy.trackTileBoostPowerupGranted(contents?.[kStoreTileBoostPowerupProductId] ?? 0);
  }
}
