/*
 * Gives the moment a cold boot ended in seconds, counted from the page's time origin.
 */
import type { RNPerformanceBridge } from '@/core/metrics/PerformanceMetricsStore';
import { kSecondInMillis } from '@/core/time/TimeConstants';

const performanceBridge: RNPerformanceBridge = {
  captureEndColdBootTime: async () => performance.now() / kSecondInMillis,
};

export default performanceBridge;
