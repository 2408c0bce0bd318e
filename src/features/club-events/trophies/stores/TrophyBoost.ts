/*
 * Works out whether the club's trophy boost runs, until when, and which packages sell one. Terms
 * come from remote variables and the expiry from the current guild's record, so this class stores
 * no boost state itself. After a purchase, `handlePurchase` checks the server's answer against the
 * known terms and passes the duration to `extend`, which writes a new expiry into the guild.
 * `state` and everything observing it follow from that. Expiries and durations are in seconds,
 * while comparisons with the clock are in milliseconds.
 */
import { computed, runInAction } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isObject } from '@/core/utils/isObject';
import type { PackageModel } from '@/features/economy';
import { BoostState } from '../models/BoostState';

/**
 * A boost with this much time or less left counts as expiring, which is still active for the
 * multiplier.
 */
const kExpiringTime = 10 * kMinuteInMillis;
const kTag = 'GuildsTrophyStore: handleBoostPurchaseResponse';

/** The answer to the purchase of a boost. */
export interface BoostPurchase {
  readonly purchased?: readonly string[];
  /** By product. */
  readonly extra_data?: unknown;
}

/** For some hours the club's trophies count more than once. Any member can buy them. */
export class TrophyBoost {
  constructor(
    private readonly guildsStore = inject(DomainStoreTypes.Guilds),
    private readonly leaderboardStore = inject(DomainStoreTypes.GuildsLeaderboard),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  private get variables() {
    return this.optimizationStore.getOptimization(WarmLaunchOptimizations.GuildsTrophyBoost);
  }
  get isEnabled(): boolean {
    // The leaderboard has to be on as well: a boost multiplies its trophies and means nothing
    // without it.
    return this.leaderboardStore.isEnabled && this.variables.getVariable('enabled');
  }
  get multiplier(): number {
    return this.variables.getVariable('multiplier');
  }
  private get durations(): Readonly<Record<string, number>> {
    return this.variables.getVariable('durations');
  }

  /** From the shortest to the longest. */
  @computed get packages(): readonly PackageModel[] {
    // Packages that hold no boost add up to a duration of 0 and are filtered out, so the whole
    // economy map can be searched.
    const all = [...this.economyStore.packageMap.values()];
    return all
      .filter(each => this.durationOfPackage(each) > 0)
      .toSorted((one, other) => this.durationOfPackage(one) - this.durationOfPackage(other));
  }

  /**
   * Two products of 3600 seconds and one of 1800 make 9000; products that are no boost add 0. An
   * arrow function, because `GuildsTrophyStore` hands it on without its object.
   */
  readonly durationOfPackage = ({ package_products: products }: PackageModel): number =>
    products.reduce((sum, { product, quantity }) => sum + quantity * this.durationOf(product.product_identifier), 0);
  /**
   * The own-property check keeps a product id that matches an inherited name, such as
   * `constructor`, from finding something that is no duration.
   */
  readonly durationOf = (productId: string): number =>
    Object.hasOwn(this.durations, productId) ? (this.durations[productId] ?? 0) : 0;

  /** In seconds of the server's time; 0 where the club never had one. */
  get expiration(): number {
    return this.guildsStore.currentGuild?.meta?.guildTrophyBoost?.expiration ?? 0;
  }

  /** Follows the clock. */
  @computed get state(): BoostState {
    const end = this.expiration * kSecondInMillis;
    if (!this.isEnabled || TimeUtils.timeUntil(end) === 0) return BoostState.Inactive;
    // With 15 minutes left, the moment ten minutes before the end is still 5 minutes away: active.
    // With 4 minutes left it has passed: expiring.
    return TimeUtils.timeUntil(end - kExpiringTime) > 0 ? BoostState.Active : BoostState.Expiring;
  }

  /** The server may have sold another boost than the app has offered: its word counts. */
  readonly handlePurchase = ({ purchased = [], extra_data }: BoostPurchase, expirationBefore: number): void => {
    for (const productId of purchased) {
      const entry = isObject(extra_data) && Object.hasOwn(extra_data, productId) ? extra_data[productId] : undefined;
      if (!isObject(entry)) {
        // One product without usable data is logged and skipped, so the others in the same
        // purchase are still handled.
        this.loggingService.error(kTag, `missing extra_data response for product Id ${productId}`);
        continue;
      }
      // Falls back to 0 so that NaN cannot get into the expiry.
      const duration = Number(entry['duration']) || 0;
      // Stays NaN when missing. NaN equals nothing, so the comparison below then logs a mismatch.
      const multiplier = Number(entry['multiplier']);
      const [ownDuration, ownMultiplier] = [this.durationOf(productId), this.multiplier];
      // A mismatch is only logged; the boost is still extended by the server's duration.
      if (duration !== ownDuration || multiplier !== ownMultiplier) {
        const told = `Response duration: ${duration} multiplier: ${multiplier}`;
        const known = `Client IVRA duration: ${ownDuration} multiplier: ${ownMultiplier}`;
        this.loggingService.error(kTag, `Mismatch boost purchase. ${told} ${known}`);
      }
      this.extend(duration, expirationBefore);
    }
  };

  /** Before the club's record tells of it. Where that has come meanwhile, it knows already. */
  readonly extend = (duration: number, expirationBefore: number): void => {
    const { currentGuild } = this.guildsStore;
    if (!currentGuild || this.expiration !== expirationBefore) return;
    // A running boost grows from its old end, a new one from now. With an expiry of 1000 still
    // ahead, 3600 more gives 4600; if it has lapsed and the server's time is 5000, the result is
    // 8600.
    const begin = this.state === BoostState.Inactive ? TimeUtils.serverTime / kSecondInMillis : expirationBefore;
    const expiration = begin + duration;
    runInAction(() => {
      // Only a guild that already has a boost record can have its expiry changed; otherwise the
      // record is created with it.
      if (currentGuild.meta?.guildTrophyBoost) currentGuild.setBoostExpiry(expiration);
      else currentGuild.updateFromGuildMeta({ guildTrophyBoost: { expiration } });
    });
  };
}
