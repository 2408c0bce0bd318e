import { AppInfoService } from '@/core/build/AppInfoService';
import { inject, ServiceTypes } from '@/core/container';
import { RetryPolicy } from '@/core/servers/RetryPolicy';
import { valuesOf } from '@/core/utils/isObject';
import type { LeaderboardReward } from '@/features/leaderboards';
import type { CollectionExcessTokensRewardType } from '../models/excessTokens';
import type { CollectionIds, CollectionUnlockAnswer } from '../models/CollectionRecord';

/** The game server's collections. */
export class CollectionService {
  constructor(private readonly pyxoService = inject(ServiceTypes.Pyxo)) {}

  /**
   * Which ones have changed, and without a last update all. `freshnessInterval` and `lastUpdate` are in seconds. Fails where
   * the server does not answer.
   */
  async fetchCollectionIds(freshnessInterval: number, lastUpdate: number | null): Promise<CollectionIds> {
    const params = lastUpdate === null ? {} : { last_updated: lastUpdate };
    const response = await this.pyxoService.get<{ readonly collection_ids?: CollectionIds }>({
      service: AppInfoService.hubixServer(),
      method: 'collections/ids',
      params,
      retryPolicy: RetryPolicy.Exponential,
      freshnessInterval,
    });
    return valuesOf(response ? response.data.collection_ids : []);
  }

  /** The server takes the coins once: a request whose answer got lost is sent again. Fails when it refuses. */
  unlockItem(product_identifier: string, collection_id: string): Promise<CollectionUnlockAnswer | null> {
    return this.post<CollectionUnlockAnswer>('collections/unlock', { collection_id, product_identifier });
  }

  /** What all coins that are left are worth, only the server knows. It answers the same when it is asked again. */
  exchangeTokens(
    collection_id: string,
    reward_type: CollectionExcessTokensRewardType,
  ): Promise<LeaderboardReward | null> {
    return this.post<LeaderboardReward>('collections/exchange', { collection_id, reward_type });
  }

  /** The player gives up the coins that are left. */
  async expireTokens(collection_id: string): Promise<void> {
    await this.post('collections/expire', { collection_id });
  }

  private async post<Data>(method: string, data: object): Promise<Data | null> {
    const service = AppInfoService.hubixServer();
    const response = await this.pyxoService.post<Data>({
      service,
      method,
      data,
      retryPolicy: RetryPolicy.CustomExponential,
    });
    return response ? response.data : null;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    CollectionService: CollectionService;
  }
}
