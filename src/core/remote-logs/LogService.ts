import { AppInfoService } from '../build/AppInfoService';
import { inject } from '../container/inject';
import { ServiceTypes } from '../container/ServiceTypes';
import type { PerformanceMetric } from '../metrics/PerformanceMetric';
import { HubixSNID } from '../servers/socialNetworkIds';
import type { LogServiceLevel } from './LogServiceLevel';
import type { LogSource } from './LogSource';

export type LogRecord = { readonly level: LogServiceLevel; readonly source: LogSource };

/** Takes records to the servers' log, once and at once. Never fails: what does not get there is gone. */
export class LogService {
  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
  ) {
    // The request layer stands below and reports the servers' own errors.
    pyxoService.setLogServiceProxyMethod(records => this.log(records));
  }

  /** For records that are not sampled. Others go through `LogStore`. */
  log(records: readonly LogRecord[]): Promise<void> {
    return this.post('log', 'levels', records);
  }

  logPerformanceBatch(records: readonly PerformanceMetric[]): Promise<void> {
    const client = `perf/sn/${HubixSNID}/client/${AppInfoService.clientId()}/metrics`;
    return this.post('logPerformanceBatch', client, records);
  }

  private async post(name: string, path: string, data: readonly object[]): Promise<void> {
    try {
      await this.pyxoService.post({
        service: 'log',
        method: `v1/app/${AppInfoService.appId()}/${path}`,
        data: { data },
      });
    } catch (error) {
      this.loggingService.error(`LogService ${name}`, error);
    }
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    LogService: LogService;
  }
}
