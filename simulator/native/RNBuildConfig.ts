/*
 * Derives the build's constants from the device settings, once at load.
 */
import type { RNBuildConfig } from '@/core/build/RNBuildConfig';
import { simulatedDevice } from '../device/simulatedDevice';
import { buildOf } from '../rules/appVersions';
import { clientIdsOf } from '../rules/platformShop';

/**
 * Copied out here, so a later change of version, platform or edition shows only after the module
 * is loaded again.
 */
const { appVersion, platform, edition } = simulatedDevice.settings;
/**
 * The order counts: phone first, then tablet.
 */
const [phoneClientId, tabletClientId] = clientIdsOf(platform, edition);

const buildConfig: Partial<RNBuildConfig> = {
  platform,
  edition,
  phoneClientId,
  tabletClientId,
  nativeVersion: appVersion,
  nativeBuildNumber: buildOf(appVersion),
  buildType: 'dev',
  debugAuthCode: 'c0ffee0c0ffee0c0ffee0c0ffee0c0ffe.0.mrxq.0000000000000000000000',
  // Browsers hide some headers across origins: the server stands on the page's own.
  serverAddress: `${globalThis.location?.origin ?? 'http://localhost'}/api/`,
};

export default buildConfig;
