import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import type { CoinProductModel } from '@/features/economy';
import type { MinigameEventsStore } from './MinigameEventsStore';

/** A product's identifier, and how many of it. */
type StageReward = ReadonlyMap<string, number>;

/** What an event's points and flips are called and look like, and what its stages give. */
export class EventGoods {
  /** Each kind of product that was missed is reported once. */
  private readonly reported = new Set<string>();

  constructor(
    private readonly store: MinigameEventsStore,
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  readonly getEventPointCoinProduct = (challengeId: number): CoinProductModel | undefined =>
    this.find('Doober', this.store.getMinigameEvent(challengeId)?.eventDooberId, challengeId);

  readonly getResourceCoinProduct = (challengeId: number): CoinProductModel | undefined =>
    this.find('Resource', this.store.getMinigameEvent(challengeId)?.resourceId, challengeId);

  private find(kind: 'Doober' | 'Resource', productId = '', challengeId: number): CoinProductModel | undefined {
    const product = this.economyStore.productMap.get(productId);
    // They come after the events.
    if (!product && this.store.challengesFetched && !this.reported.has(kind)) {
      this.reported.add(kind);
      const message = `Cannot find ${kind} coin product [${productId}] from MinigameEvent [${challengeId}]`;
      this.loggingService.error(this.store.name, message);
    }
    return product;
  }

  /** Stages count from 0. */
  readonly getMinigameStageReward = (challengeId: number, stage: number): StageReward | undefined => {
    const reward = this.store.getMinigameEvent(challengeId)?.configData?.stages?.[stage]?.stage_rewards;
    if (typeof reward === 'object') return new Map(Object.entries(reward));
    const goods = this.economyStore.getPackageModel(reward)?.package_products;
    return goods && new Map(goods.map(({ product, quantity }) => [product.product_identifier, quantity]));
  };

  readonly getCollectionTokenIdsFromReward = (reward: StageReward | undefined): readonly string[] =>
    [...(reward?.keys() ?? [])].filter(this.economyStore.isProductCollectionCoin);
}
