import { observable, runInAction } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { insist } from '@/core/life-cycle/insist';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { JoinedFlows } from '@/core/utils/JoinedFlows';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import type { CoinProductModel } from '@/features/economy';
import type { LeaderboardReward } from '@/features/leaderboards';
import { isCertainRefusal, isLastingRefusal } from '@/net/request/isRefusal';
import type { CollectionModel } from '../models/CollectionModel';
import { type CollectionExcessTokensRewardModel, grantOf } from '../models/excessTokens';

/** How long the player waits for the truth when an answer got lost. */
const kLook = 5 * kSecondInMillis;

interface Store {
  getCollectionById(id: string): CollectionModel | undefined;
  collectionCoinBalance(coin: CoinProductModel | undefined): number;
}

/** Coins that are left when a collection is over: the server takes all of them, once, and knows what they are worth. */
export class CoinExchanges {
  /** By collection. */
  private readonly running = new JoinedFlows<LeaderboardReward | null>(0);
  /** Coins that the player has given up, and that the server may not have taken yet. */
  private readonly givenUp = observable.set<string>();

  constructor(
    private readonly store: Store,
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly collectionService = inject(ServiceTypes.Collection),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  forgetPlayer(): void {
    this.running.forget();
    runInAction(() => this.givenUp.clear());
  }

  isGivenUp = (coinId: string): boolean => this.givenUp.has(coinId);

  /** Answers what the player gets for them, or nothing where the server refuses. Fails when nobody knows. */
  readonly exchangeTokens = (
    collection: CollectionModel,
    offer: CollectionExcessTokensRewardModel,
  ): Promise<LeaderboardReward | null> => this.running.run(collection.id, () => this.exchange(collection, offer));

  private async exchange(
    { collection_coins: [coin], id }: CollectionModel,
    offer: CollectionExcessTokensRewardModel,
  ): Promise<LeaderboardReward | null> {
    const isSamePlayer = samePlayer();
    try {
      const request = () => this.collectionService.exchangeTokens(id, offer.rewardType);
      return await this.economyStore.deal(request);
    } catch (error) {
      if (!isSamePlayer()) return null;
      this.loggingService.error('CollectionsStore exchangeTokens', error);
      // Any other refusal may hide what an earlier attempt has done.
      if (isCertainRefusal(error)) return null;
      await promiseWithTimeout(this.economyStore.fetchCurrentUserInventory(), kLook);
      // Only an exchange takes them all.
      if (isSamePlayer() && this.store.collectionCoinBalance(coin) === 0) return grantOf(offer);
      throw error;
    }
  }

  /** The player gives up the coins that are left: they are gone at once, and a lost line only delays the server. */
  readonly expireTokens = async (collectionId: string): Promise<void> => {
    const isSamePlayer = samePlayer();
    const coins = this.store.getCollectionById(collectionId)?.collection_coins ?? [];
    const ids = coins.map(({ product_identifier }) => product_identifier);
    runInAction(() => ids.forEach(id => this.givenUp.add(id)));
    const expire = async () => {
      try {
        await this.economyStore.deal(() => this.collectionService.expireTokens(collectionId));
      } catch (error) {
        if (!isLastingRefusal(error)) throw error;
      }
    };
    const onFailure = (error: unknown) => this.loggingService.warn('CollectionsStore expireTokens', error);
    await insist(expire, { onFailure });
    if (!isSamePlayer()) return;
    await this.economyStore.fetchCurrentUserInventory();
    if (isSamePlayer()) runInAction(() => ids.forEach(id => this.givenUp.delete(id)));
  };
}
