import { AppInfoService } from '../build/AppInfoService';
import { inject } from '../container/inject';
import { ServiceTypes } from '../container/ServiceTypes';
import { RetryPolicy } from '../servers/RetryPolicy';

/** Asks the game server for its configuration document. `ConfigStore` takes it from the event bus. */
export class ConfigService {
  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
  ) {}

  async fetch(): Promise<unknown> {
    try {
      const response = await this.pyxoService.get({
        service: AppInfoService.hubixServer(),
        method: 'jumps/config',
        params: { plaintext: 1 },
        freshnessInterval: 0,
        retryPolicy: RetryPolicy.Exponential,
      });
      if (!response) return undefined;
      this.loggingService.info('ConfigService', 'Configs fetched', response.data);
      return response.data;
    } catch (error) {
      this.loggingService.error('ConfigService fetch', error);
      throw error;
    }
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    ConfigService: ConfigService;
  }
}
