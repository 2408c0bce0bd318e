import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { insist } from '@/core/life-cycle/insist';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import type { CoinProductModel } from '@/features/economy';
import type { LeaderboardReward } from '@/features/leaderboards';
import { isRefusal } from '@/net/request/isRefusal';
import type { CollectionModel } from '../models/CollectionModel';
import { type CollectionExcessTokensRewardModel, grantOf } from '../models/excessTokens';

/** Where an answer got lost, for so long the player waits for the truth. */
const kLook = 5 * kSecondInMillis;

interface Store {
  collectionCoinBalance(coin: CoinProductModel | undefined): number;
}

/** Coins that are left when a collection is over: the server takes all of them, once, and knows what they are worth. */
export class CoinExchanges {
  /** By collection. */
  private readonly running = new Map<string, Promise<LeaderboardReward | null>>();

  constructor(
    private readonly store: Store,
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly collectionService = inject(ServiceTypes.Collection),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  forgetPlayer(): void {
    this.running.clear();
  }

  /** Answers what the player gets for them, or nothing where the server refuses. Fails when nobody knows. */
  readonly exchangeTokens = (
    collection: CollectionModel,
    offer: CollectionExcessTokensRewardModel,
  ): Promise<LeaderboardReward | null> => {
    const { id } = collection;
    const running = this.running.get(id);
    if (running) return running;
    const exchange = this.exchange(collection, offer).finally(
      () => this.running.get(id) === exchange && this.running.delete(id),
    );
    this.running.set(id, exchange);
    return exchange;
  };

  private async exchange(
    { collection_coins: [coin], id }: CollectionModel,
    offer: CollectionExcessTokensRewardModel,
  ): Promise<LeaderboardReward | null> {
    const isSamePlayer = this.localStorageService.samePlayer();
    try {
      const request = () => this.collectionService.exchangeTokens(id, offer.rewardType);
      const answer = await this.economyStore.deal(request);
      return isSamePlayer() ? answer : null;
    } catch (error) {
      if (!isSamePlayer()) return null;
      this.loggingService.error('CollectionsStore exchangeTokens', error);
      if (isRefusal(error)) return null;
      await promiseWithTimeout(this.economyStore.fetchCurrentUserInventory(), kLook);
      // Only an exchange takes them all.
      if (isSamePlayer() && this.store.collectionCoinBalance(coin) === 0) return grantOf(offer);
      throw error;
    }
  }

  /** The player gives up the coins that are left. A lost line only delays it. */
  readonly expireTokens = (collectionId: string): Promise<void> => {
    const expire = async () => {
      try {
        await this.economyStore.deal(() => this.collectionService.expireTokens(collectionId));
      } catch (error) {
        if (!isRefusal(error)) throw error;
      }
    };
    const onFailure = (error: unknown) => this.loggingService.warn('CollectionsStore expireTokens', error);
    return insist(expire, { isWanted: this.localStorageService.samePlayer(), onFailure });
  };
}
