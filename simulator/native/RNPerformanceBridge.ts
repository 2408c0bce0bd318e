import type { RNPerformanceBridge } from '@/core/metrics/RNPerformanceBridge';
import { kSecondInMillis } from '@/core/time/TimeConstants';

const performanceBridge: RNPerformanceBridge = {
  captureEndColdBootTime: async () => performance.now() / kSecondInMillis,
};

export default performanceBridge;
