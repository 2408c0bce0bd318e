import { AppInfoService } from '@/core/build/AppInfoService';
import { inject, ServiceTypes } from '@/core/container';
import { RetryPolicy } from '@/core/servers/RetryPolicy';
import type { LeaderboardReward } from '@/features/leaderboards';
import type { CollectionExcessTokensRewardType } from '../models/excessTokens';
import type { CollectionUnlockAnswer } from '../models/CollectionRecord';

/** The game server's collections. Their store hears which ones have changed on the event bus, before the call resolves. */
export class CollectionService {
  constructor(private readonly pyxoService = inject(ServiceTypes.Pyxo)) {}

  /** `freshnessInterval` and `lastUpdate` are in seconds. Without a last update the server names all. */
  async fetchCollectionIds(freshnessInterval: number, lastUpdate: number | null): Promise<void> {
    const params = lastUpdate === null ? {} : { last_updated: lastUpdate };
    await this.pyxoService.get({
      service: AppInfoService.hubixServer(),
      method: 'collections/ids',
      params,
      retryPolicy: RetryPolicy.Exponential,
      freshnessInterval,
    });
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
