import type { RNCordaviDeviceInfo } from '@/core/metrics/PerformanceMetricsStore';

/** The page plays the process. */
const deviceInfo: RNCordaviDeviceInfo = {
  appStartTime: Date.now() - performance.now(),
};

export default deviceInfo;
