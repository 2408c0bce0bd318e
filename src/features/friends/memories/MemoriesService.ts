import { AppInfoService } from '@/core/build/AppInfoService';
import { inject, ServiceTypes } from '@/core/container';
import { RetryPolicy } from '@/core/servers/RetryPolicy';

/** Memories on the game server, which publishes its answers as `GetHubixMemory` and `PostHubixMemory`. */
export class MemoriesService {
  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
  ) {}

  async fetchUserMemoriesStats(params: { readonly lapsed_user_ids: string }, freshnessInterval: number): Promise<void> {
    await this.attempt('fetchUserMemoriesStats', async () => {
      const response = await this.pyxoService.get({
        service: AppInfoService.hubixServer(),
        method: 'memory',
        params,
        freshnessInterval,
        retryPolicy: RetryPolicy.Once,
        allowNullResponse: true,
      });
      if (response) this.loggingService.info('MemoriesService', 'fetchUserMemoriesStats', response.data);
    });
  }

  async consumeCurrentMemories(data: { readonly id: string }): Promise<void> {
    await this.attempt('consumeCurrentMemories', () =>
      this.pyxoService.post({
        service: AppInfoService.hubixServer(),
        method: 'memory',
        data,
        retryPolicy: RetryPolicy.Exponential,
      }),
    );
  }

  private async attempt(name: string, ask: () => Promise<unknown>): Promise<void> {
    try {
      await ask();
    } catch (error) {
      this.loggingService.error(`MemoriesService ${name}`, error);
      throw error;
    }
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    MemoriesService: MemoriesService;
  }
}
