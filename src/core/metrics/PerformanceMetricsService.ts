import type { NetworkResponseRecord } from '@/net/request/NetworkResponseRecord';
import { DependencyContainer } from '../container/DependencyContainer';
import { DomainStoreTypes } from '../container/DomainStoreTypes';
import { inject } from '../container/inject';
import { ServiceTypes } from '../container/ServiceTypes';
import { DeviceInfoService } from '../device/DeviceInfoService';
import { AppLifeCycleEvent } from '../events/AppLifeCycleEvent';
import type { PerformanceMetric } from './PerformanceMetric';

const kBatchSize = 10;

/** Tells the servers how quickly they answer, while `PerformanceMetricsStore` has it switched on. */
export class PerformanceMetricsService {
  private isEnabled = false;
  private performanceMetrics: PerformanceMetric[] = [];

  constructor(
    private readonly logService = inject(ServiceTypes.Log),
    eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {
    eventEmitterService.addListener(AppLifeCycleEvent.Background, this.send);
  }

  get connectionType(): string {
    return DependencyContainer.find(DomainStoreTypes.Connectivity)?.connectionType ?? '';
  }

  setEnabled(isEnabled: boolean): void {
    this.isEnabled = isEnabled;
  }

  /** Called by the request layer for each GET that has succeeded. */
  recordNetworkResponse(response: NetworkResponseRecord): void {
    this.batchPerformanceMetric({
      connType: this.connectionType,
      deviceModel: DeviceInfoService.model(),
      metric: 'network_perf',
      ...response,
    });
  }

  batchPerformanceMetric(metric: PerformanceMetric): void {
    if (!this.isEnabled) return;
    this.performanceMetrics.push(metric);
    if (this.performanceMetrics.length >= kBatchSize) this.send();
  }

  /** Addresses hold the player's id. */
  forgetPlayer(): void {
    this.performanceMetrics = [];
  }

  readonly send = (): void => {
    const { performanceMetrics } = this;
    if (performanceMetrics.length === 0) return;
    this.performanceMetrics = [];
    void this.logService.logPerformanceBatch(performanceMetrics);
  };
}

declare module '@/core/container/Token' {
  interface Bound {
    PerformanceMetricsService: PerformanceMetricsService;
  }
}
