import type { RNBuildConfig } from '@/core/build/RNBuildConfig';
import { simulatedDevice } from '../device/simulatedDevice';

const { platform, edition } = simulatedDevice.settings;

const buildConfig: Partial<RNBuildConfig> = {
  platform,
  edition,
  nativeVersion: '5.12.3',
  buildType: 'dev',
  // Browsers hide some headers across origins: the server stands on the page's own.
  serverAddress: `${globalThis.location?.origin ?? 'http://localhost'}/api/`,
};

export default buildConfig;
