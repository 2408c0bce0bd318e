import { kPGLDooberProductId } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { isObject } from '@/core/utils/isObject';
import { isRefusal } from '@/net/request/isRefusal';
import { LostBox } from '../../LostBox';
import { finalRewardIn, type MilestoneClaim, type MilestoneRewards } from '../models/sharedGoal';
import type { ClaimMark } from './ClaimMark';
import { debugRewardClaimFlow } from './debugRewardClaimFlow';
import { KeyBooking } from './KeyBooking';
import type { Milestones } from './Milestones';

const isClaim = (answer: unknown): answer is MilestoneClaim =>
  isObject(answer) && Number.isFinite(answer['last_claimed_milestone_completion_timestamp']);

interface Wanted {
  readonly rewards: MilestoneRewards;
  /** When the milestone was reached. */
  readonly time: number;
  /** The box of the last milestone. */
  readonly box: { readonly thumbnail: string | undefined; readonly contents: LostBox } | undefined;
}

/** Claims one milestone at a time. The server decides which one it pays, so what it has paid is looked up first. */
export class MilestoneClaims {
  private running: Promise<MilestoneClaim | null> | undefined;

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

  get isRunning(): boolean {
    return this.running !== undefined;
  }

  /** A second press gets the answer to the first; null where another device has claimed it. Fails when the server refuses. */
  readonly claim = (): Promise<MilestoneClaim | null> => {
    const running = (this.running ??= this.run().finally(() => {
      if (this.running === running) this.running = undefined;
    }));
    return running;
  };

  private async run(): Promise<MilestoneClaim | null> {
    const isSamePlayer = samePlayer();
    const keys = new KeyBooking();
    const isDebugging = this.isDebugging();
    const result = isDebugging ? debugRewardClaimFlow(this.milestones) : await this.ask();
    if (!isSamePlayer()) throw new Error('The player has signed out');
    if (!result) return null;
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

  private async ask(): Promise<MilestoneClaim | null> {
    if (!this.connectivityStore.isOnline) throw new Error('There is no network');
    const wanted = this.wanted();
    if (this.mark.isUnsure) await this.mark.learn();
    const paidBefore = await this.findPaid(wanted);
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
      if (isRefusal(error) && this.mark.value >= wanted.time) return null;
      const paid = await this.findPaid(wanted);
      if (paid) return paid;
      throw error;
    }
  }

  /** The goal may be another one when the answer comes. */
  private wanted(): Wanted {
    const { all, completedAt, config, currentIndex } = this.milestones;
    const final = config && currentIndex === all.length - 1 ? finalRewardIn(config) : undefined;
    return {
      rewards: all[currentIndex]?.rewards ?? {},
      time: completedAt(currentIndex) || Infinity,
      box: final && { thumbnail: final[1].thumbnail, contents: new LostBox() },
    };
  }

  /** What a milestone has brought whose answer got lost. */
  private async findPaid({ box, rewards, time }: Wanted): Promise<MilestoneClaim | undefined> {
    if (this.mark.value < time) return undefined;
    return {
      coin_products: Object.entries(rewards).map(([product_identifier, { quantity }]) => ({
        product_identifier,
        quantity,
      })),
      package_products: box ? await box.contents.open(rewards) : [],
      ...(box && { package_thumbnail: box.thumbnail }),
      last_claimed_milestone_completion_timestamp: time,
    };
  }
}
