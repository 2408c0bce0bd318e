import { AppInfoService } from '../build/AppInfoService';
import { inject } from '../container/inject';
import { ServiceTypes } from '../container/ServiceTypes';
import { RetryPolicy } from '../servers/RetryPolicy';
import type { StampedRecord } from './CountRecord';

/** Takes analytics records to the tracking server. Failures reach the caller. */
export class TrackService {
  constructor(private readonly pyxoService = inject(ServiceTypes.Pyxo)) {}

  async logMulti(
    data: readonly StampedRecord[],
    plid: number,
    appLoadId: string | undefined,
    overrideAppId = AppInfoService.appId(),
  ): Promise<void> {
    await this.pyxoService.post({
      service: 'track',
      method: 'logMulti',
      data: { appLoadId, clientId: Number(AppInfoService.clientId()), data, overrideAppId, plid },
      retryPolicy: RetryPolicy.Exponential,
    });
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    TrackService: TrackService;
  }
}
