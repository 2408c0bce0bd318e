import type { NetworkResponseRecord } from '@/net/request/NetworkResponseRecord';

/** How a request went, and on what. */
export type PerformanceMetric = NetworkResponseRecord & {
  /** The kind of network. */
  readonly connType: string;
  readonly deviceModel: string;
  readonly metric: 'network_perf';
};
