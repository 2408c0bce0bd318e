import { kPGLDooberProductId } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { isObject } from '@/core/utils/isObject';
import type { MilestoneClaim, MilestoneRewards } from '../models/sharedGoal';
import type { ClaimMark } from './ClaimMark';
import { debugRewardClaimFlow } from './debugRewardClaimFlow';
import type { Milestones } from './Milestones';
import { KeyBooking } from './KeyBooking';

const isClaim = (answer: unknown): answer is MilestoneClaim =>
  isObject(answer) && Number.isFinite(answer['last_claimed_milestone_completion_timestamp']);

interface Wanted {
  readonly rewards: MilestoneRewards;
  /** When the milestone was reached. */
  readonly time: number;
}

/** Claims one milestone at a time. The server decides which one it pays, so what it has paid is looked up first. */
export class MilestoneClaims {
  private running: Promise<MilestoneClaim> | undefined;

  constructor(
    private readonly milestones: Milestones,
    private readonly mark: ClaimMark,
    private readonly isDebugging: () => boolean,
    private readonly guildsStore = inject(DomainStoreTypes.Guilds),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly guildsService = inject(ServiceTypes.Guilds),
  ) {}

  forgetPlayer(): void {
    this.running = undefined;
  }

  /** Who presses twice gets the same answer. Fails when the server has refused. */
  readonly claim = (): Promise<MilestoneClaim> => {
    const running = (this.running ??= this.run().finally(() => {
      if (this.running === running) this.running = undefined;
    }));
    return running;
  };

  private async run(): Promise<MilestoneClaim> {
    const isSamePlayer = DependencyContainer.get(ServiceTypes.LocalStorage).samePlayer();
    const keys = new KeyBooking();
    const isDebugging = this.isDebugging();
    const result = isDebugging ? debugRewardClaimFlow(this.milestones) : await this.ask();
    if (!isSamePlayer()) throw new Error('The player has signed out');
    this.mark.move(result.last_claimed_milestone_completion_timestamp);
    if (isDebugging) return result;
    // The server books the goods and says nothing of it.
    this.economyStore.refreshInventory();
    if (result.package_products.length > 0)
      void DependencyContainer.find(DomainStoreTypes.CustomTiles)?.fetchUserData(true);
    const keyCount = result.coin_products.find(({ product_identifier: id }) => id === kPGLDooberProductId)?.quantity;
    if (keyCount) void keys.book(keyCount);
    return result;
  }

  private async ask(): Promise<MilestoneClaim> {
    if (!this.connectivityStore.isOnline) throw new Error('There is no network');
    const wanted = this.wanted();
    if (this.mark.isUnsure) await this.mark.learn();
    const paidBefore = this.findPaid(wanted);
    if (paidBefore) return paidBefore;
    const { accountId, currentGuild } = this.guildsStore;
    try {
      if (!currentGuild) throw new Error('The player has no club');
      const answer: unknown = await this.guildsService.grantGuildSharedGoalRewards(currentGuild.guildId, accountId);
      if (!isClaim(answer)) throw new Error(`This is no claim: ${JSON.stringify(answer)}`);
      return { ...answer, coin_products: answer.coin_products ?? [], package_products: answer.package_products ?? [] };
    } catch (error) {
      // It may have been paid all the same, or on another device.
      await this.mark.learn().catch(() => {});
      const paid = this.findPaid(wanted);
      if (paid) return paid;
      throw error;
    }
  }

  /** The goal may be another one when the answer comes. */
  private wanted(): Wanted {
    const { all, completedAt, currentIndex } = this.milestones;
    return { rewards: all[currentIndex]?.rewards ?? {}, time: completedAt(currentIndex) || Infinity };
  }

  /** What a milestone has brought whose answer got lost. Only what was in its box stays unknown. */
  private findPaid({ rewards, time }: Wanted): MilestoneClaim | undefined {
    if (this.mark.value < time) return undefined;
    return {
      coin_products: Object.entries(rewards).map(([product_identifier, { quantity }]) => ({
        product_identifier,
        quantity,
      })),
      package_products: [],
      last_claimed_milestone_completion_timestamp: time,
    };
  }
}
