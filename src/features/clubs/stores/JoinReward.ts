import { runInAction } from 'mobx';
import { kStoreCoinProductId } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, inject } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { areDevicesKnown } from '@/core/remote-storage/areDevicesKnown';
import { PackageUtils, wasGrantedBefore } from '@/features/economy';
import type { GuildsUIStore } from './GuildsUIStore';

/** What players get for their first club, by its name on the server. */
const kJoinPackage = 'lrm3_join_guild';

/** Coins for the first club ever: promised to players who have never been in one, and paid in the club. */
export class JoinReward {
  private isGranting = false;

  constructor(
    private readonly store: GuildsUIStore,
    private readonly guildsStore = inject(DomainStoreTypes.Guilds),
  ) {}

  /** Only where no device knows of a club. Observable. */
  readonly hasNeverJoined = (): boolean => {
    const { currentUserGuildFetched, hasCurrentGuild, hasEverJoinedGuild } = this.guildsStore;
    return areDevicesKnown() && currentUserGuildFetched && !hasCurrentGuild && !hasEverJoinedGuild;
  };

  /**
   * Somebody without a club who has been in one may have had the coins on another device: nothing is promised to them, and
   * what is still owed comes with the next club. Observable.
   */
  get isDue(): boolean {
    const { hasCurrentGuild, hasEverJoinedGuild } = this.guildsStore;
    return this.store.isJoinRewardPromised && (hasCurrentGuild || !hasEverJoinedGuild);
  }
  get coins(): number {
    const reward = DependencyContainer.find(DomainStoreTypes.Economy)?.getPackageModel(kJoinPackage);
    return (this.isDue && PackageUtils.createProductMap(reward)?.[kStoreCoinProductId]) || 0;
  }

  /** Answers whether the coins are there now. The server pays once: where it has done so before, nothing is due any more. */
  readonly grant = async (): Promise<boolean> => {
    if (this.isGranting || !this.store.isJoinRewardPromised || !this.guildsStore.hasCurrentGuild) return false;
    const isSamePlayer = samePlayer();
    this.isGranting = true;
    try {
      const answer = await DependencyContainer.get(DomainStoreTypes.Economy).grantPackage(kJoinPackage);
      const coins = answer?.package_products?.find(each => each.product_identifier === kStoreCoinProductId);
      if (answer) this.settle(coins?.quantity);
      return Boolean(answer);
    } catch (error) {
      // It is logged. After any other failure the next visit tries again.
      if (wasGrantedBefore(error) && isSamePlayer()) this.settle();
      return false;
    } finally {
      this.isGranting = false;
    }
  };

  private settle(coins = 0): void {
    runInAction(() => {
      this.store.isJoinRewardPromised = false;
      this.store.untoldJoinCoins += coins;
    });
  }
}
