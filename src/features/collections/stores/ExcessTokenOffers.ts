import { runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { insist } from '@/core/life-cycle/insist';
import type { CoinProductModel } from '@/features/economy';
import type { CollectionModel } from '../models/CollectionModel';
import {
  CollectionExcessTokensRewardModel,
  CollectionExcessTokensRewardType,
  ExcessTokenRewardsConfigModel,
  type RewardThreshold,
} from '../models/excessTokens';

interface Store {
  excessTokensRewardsConfig: ExcessTokenRewardsConfigModel;
  readonly excessTokensEnabled: boolean;
  collectionCoinBalance(coin: CoinProductModel | undefined): number;
}

/** What the coins of a complete collection can be exchanged for. */
export class ExcessTokenOffers {
  constructor(
    private readonly store: Store,
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
  ) {}

  /** Asks until they are here. */
  readonly fetchRates = async (): Promise<void> => {
    const experiment = this.optimizationStore.getOptimization(ColdLaunchOptimizations.Collections);
    const load = async () => {
      const rates = await this.optimizationStore.fetchRemoteConfig(experiment, 'excess_tokens_rewards_config_url');
      if (!rates) throw new Error('The rates have not come');
      runInAction(() => (this.store.excessTokensRewardsConfig = new ExcessTokenRewardsConfigModel(rates)));
    };
    await insist(load, { isWanted: () => this.store.excessTokensEnabled });
  };

  readonly getExcessTokenRewards = (collection: CollectionModel): CollectionExcessTokensRewardModel[] => {
    const { COINS, HINDSIGHT, PAINT, WORDFINDER } = CollectionExcessTokensRewardType;
    const { coins, hindsight, paint, wordfinder } = this.store.excessTokensRewardsConfig;
    const balance = this.store.collectionCoinBalance(collection.collection_coins[0]);
    const { coinBalance, coinCap } = this.economyStore;
    const canPaint = Boolean(DependencyContainer.find(DomainStoreTypes.CustomTiles)?.currentInProgressTileset);
    const offers = [
      ...(hindsight ? [this.selectTokenReward(HINDSIGHT, hindsight, balance)] : []),
      ...(paint && canPaint ? [this.selectTokenReward(PAINT, paint, balance)] : []),
      ...(wordfinder ? [this.selectTokenReward(WORDFINDER, wordfinder, balance)] : []),
    ];
    const takesCoins = offers.length === 0 || coinBalance < coinCap;
    return coins && takesCoins ? [...offers, this.selectTokenReward(COINS, coins, balance)] : offers;
  };

  readonly selectTokenReward = (
    type: CollectionExcessTokensRewardType,
    entries: readonly RewardThreshold[],
    balance: number,
  ): CollectionExcessTokensRewardModel =>
    new CollectionExcessTokensRewardModel(type, this.selectRewardThreshold(entries, balance)?.quantity);

  /** The lowest that the balance does not exceed. The highest also serves players who have more. */
  readonly selectRewardThreshold = (entries: readonly RewardThreshold[], balance: number): RewardThreshold | null => {
    if (entries.length === 0) this.loggingService.error('CollectionsStore Empty excess tokens reward configuration');
    const sorted = entries.toSorted((a, b) => a.excess_tokens_upper_threshold - b.excess_tokens_upper_threshold);
    return sorted.find(({ excess_tokens_upper_threshold: most }) => most >= balance) ?? sorted.at(-1) ?? null;
  };
}
