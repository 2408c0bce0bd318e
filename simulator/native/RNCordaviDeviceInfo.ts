import type { RNCordaviDeviceInfo } from '@/core/metrics/RNCordaviDeviceInfo';

/** The page plays the process. */
const deviceInfo: RNCordaviDeviceInfo = {
  appStartTime: Date.now() - performance.now(),
};

export default deviceInfo;
