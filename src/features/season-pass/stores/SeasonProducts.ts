/*
 * Finds goods in the packages of the season's levels and grants the free reward of the first one.
 * The lookups read the store's rewards on each call, so there is no copy to refresh. A grant is
 * noted in two places, as purchased on the package and as the last granted id in the store, and
 * either is enough for the gift to count as taken. News from other devices arrives only after
 * listen, and isGranting holds it off during a grant of our own.
 */
import { runInAction } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import type { SeasonLevelReward, SeasonReward } from '@/features/challenges';
import { type CoinProductType, type GrantAnswer, type PackageModel, wasGrantedBefore } from '@/features/economy';
import { WhirraCommandiPubType } from '@/net/realtime/WhirraCommand';

/**
 * Only lastGrantedInitialFreeRewardPackageId can be written through this view; the rest is read.
 */
interface Store {
  readonly rewards: readonly SeasonLevelReward[];
  readonly rewardsWithoutBonus: readonly SeasonLevelReward[];
  readonly hasClaimedCurrentSeasonInitialFreeReward: boolean;
  lastGrantedInitialFreeRewardPackageId: string;
  sortByClaimableStatus(rewards: readonly SeasonReward[]): Readonly<Record<Status, readonly SeasonReward[]>>;
}
type Status = 'claimables' | 'nonClaimables';

/** Which goods the levels of the season hold, and the gift that every player begins with. */
export class SeasonProducts {
  private isGranting = false;

  constructor(
    private readonly store: Store,
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly whirraService = inject(ServiceTypes.Whirra),
  ) {}

  readonly findCoinProductInPackage = (productId: string | undefined, packageModel: PackageModel | undefined) =>
    productId
      ? packageModel?.package_products.find(({ product }) => product.product_identifier === productId)
      : undefined;

  /**
   * Either track is enough. A track without a reward has no package and never matches.
   */
  readonly hasCoinProductInReward = (productId: string, { rewardFree, rewardVip }: SeasonLevelReward): boolean =>
    [rewardFree, rewardVip].some(reward => this.findCoinProductInPackage(productId, reward?.packageModel));

  /** The first regular level that holds it. */
  readonly findLevelRewardWithCoinProduct = (productId: string | undefined): SeasonLevelReward | null | undefined =>
    productId ? this.store.rewardsWithoutBonus.find(level => this.hasCoinProductInReward(productId, level)) : null;

  /**
   * Counts from 0 and includes bonus levels, unlike the search above. With 10 levels, level 10 has
   * no entry and gives false.
   */
  readonly hasCoinProductAtLevel = (productId: string, level: number): boolean => {
    const levelReward = this.store.rewards[level];
    return levelReward !== undefined && this.hasCoinProductInReward(productId, levelReward);
  };

  /** What can be earned of one kind: what waits first, the free track before the VIP side. */
  readonly sortedRewardsByRewardType = (type: CoinProductType): readonly SeasonReward[] => {
    // Levels with nothing on this track drop out. Only a package's first product decides its kind,
    // so a sticker in second place is not found.
    const ofTrack = (track: 'rewardFree' | 'rewardVip') =>
      this.store.sortByClaimableStatus(
        this.store.rewards
          .flatMap(level => level[track] ?? [])
          .filter(({ packageModel }) => packageModel?.firstProduct?.product_type === type),
      );
    const [free, vip] = [ofTrack('rewardFree'), ofTrack('rewardVip')];
    // If A waits and B does not on the free track, and C and D likewise on the VIP side, the order
    // is A, C, B, D.
    return [...free.claimables, ...vip.claimables, ...free.nonClaimables, ...vip.nonClaimables];
  };

  // The free reward of the first level is a gift: no claimable stands for it

  get initialFreeReward(): SeasonReward | undefined {
    return this.store.rewards[0]?.rewardFree;
  }

  get isInitialFreeRewardTaken(): boolean {
    const { packageIdentifier, packageModel } = this.initialFreeReward ?? {};
    // The stored id speaks for one package only: when the next season begins with another, this is
    // false again without any reset.
    const isLast = packageIdentifier === this.store.lastGrantedInitialFreeRewardPackageId;
    return packageIdentifier !== undefined && (packageModel?.purchased === true || isLast);
  }

  /** Another device may claim it. */
  listen(): void {
    const learn = async () => {
      // Purchases are fetched only while the gift is still open, so later inventory updates cost
      // no request.
      const isOffered = this.initialFreeReward !== undefined && !this.store.hasClaimedCurrentSeasonInitialFreeReward;
      if (isOffered && !this.isGranting) await this.economyStore.learnPurchases();
    };
    const type = WhirraCommandiPubType.hubixInventoryUpdate;
    this.whirraService.registeriPubListener({ object: this, type, onResponse: learn, afterGap: learn });
  }

  /** Fails when it was given before, when the season has none, and when the server does not give it. */
  readonly grantInitialFreeReward = async (): Promise<GrantAnswer> => {
    if (this.store.hasClaimedCurrentSeasonInitialFreeReward) throw new Error('initial grant has already been granted');
    const id = this.initialFreeReward?.packageIdentifier;
    if (!id) throw new Error('initial grant free package not found');
    const [promised, known] = [this.initialFreeReward?.packageModel, this.economyStore.getPackageModel(id)];
    const last = this.store.lastGrantedInitialFreeRewardPackageId;
    const state = `A=${promised?.purchased}, B=${known?.purchased}, C=${last}`;
    this.loggingService.leaveBreadcrumb(`RewardsPass attempt initial grant ${id}, ${state}`);
    // Taken before the request, so that markTaken can tell whether the player changed during the
    // wait. If so, the answer belongs to someone else and nothing is noted.
    const isSamePlayer = samePlayer();
    const markTaken = () => {
      if (!isSamePlayer()) return;
      this.economyStore.updatePackageProperties(id, { purchased: true });
      // After an await the code runs outside any action, so the write needs one of its own.
      runInAction(() => (this.store.lastGrantedInitialFreeRewardPackageId = id));
    };
    this.isGranting = true;
    try {
      const answer = await this.economyStore.grantPackage(id);
      // An empty answer counts as a failure and passes through the catch below.
      if (!answer) throw new Error('grant response is null or undefined');
      markTaken();
      return answer;
    } catch (error) {
      // Everything else in the season waits for this reward.
      if (wasGrantedBefore(error)) markTaken();
      // Thrown on even when the reward has just been marked as taken, so the caller gets an answer
      // only for a grant made by this call.
      throw error;
    } finally {
      this.isGranting = false;
    }
  };
}
