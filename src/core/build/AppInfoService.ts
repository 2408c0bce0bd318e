import { DeviceInfoService } from '../device/DeviceInfoService';
import { buildSetting, kLrm1AppId, kLrm2AppId, kLrm3AppId } from './buildSettings';
import { isAndroid } from './isAndroid';
import type { BuildSettings, Edition } from './RNBuildConfig';

type Hermes = { getRuntimeProperties?: () => Record<string, string> };

/** The name and version of the engine that runs the script. */
export function scriptEngine(): string {
  const hermes = (globalThis as { HermesInternal?: Hermes }).HermesInternal;
  if (hermes) return `Hermes ${hermes.getRuntimeProperties?.()['OSS Release Version'] ?? ''}`.trim();
  return /(?:Chrome|Firefox|Version)\/[\d.]+/.exec(globalThis.navigator?.userAgent ?? '')?.[0].replace('/', ' ') ?? '';
}

export { kLrm1AppId, kLrm2AppId, kLrm3AppId };

const appIds: Readonly<Record<string, string>> = {
  lrm1: kLrm1AppId,
  lrm2: kLrm2AppId,
  lrm3: kLrm3AppId,
} satisfies Record<Edition, string>;

/** Which build this is: its edition, versions, client ids and server names. Keeps no state and may be asked at any time. */
export class AppInfoService {
  /** The first two parts of the native version: 5.12 of 5.12.3. */
  static appVersion = (): string => AppInfoService.fullAppVersion().split('.').slice(0, 2).join('.');
  static fullAppVersion = (): string => buildSetting('nativeVersion');

  /** The number of the script bundle; the native one is `DeviceInfoService.buildNumber()`. */
  static buildNumber = (): string => buildSetting('buildNumber');
  static buildType = (): BuildSettings['buildType'] => buildSetting('buildType');
  static gameType = (): string => buildSetting('gameType');
  static scriptEngine = (): string => scriptEngine();

  static serverAddress = (): string => buildSetting('serverAddress');
  static hubixServer = (): string => buildSetting('hubixServer');
  static isHubixProduction = (): boolean => AppInfoService.hubixServer() === 'hubix';
  static networkAccountServer = (): string => buildSetting('networkAccountServer');
  static webDomain = (): string => buildSetting('webDomain');
  static webShopHost = (): string => buildSetting('webShopHost');
  static dynamicLinkDomainUriPrefix = (): string => buildSetting('dynamicLinkDomainUriPrefix');
  static attributionLinkHost = (): string => buildSetting('attributionLinkHost');
  static palluxLinkHost = (): string => buildSetting('palluxLinkHost');
  static masterAppId = (): string => buildSetting('masterAppId');
  static ivraAppId = (): string => buildSetting('ivraAppId');
  static ivraEnvironment = (): string => buildSetting('ivraEnvironment');
  static appsFlyerDevKey = (): string => buildSetting('appsFlyerDevKey');
  static appsFlyeriOSAppStoreId = (): string => buildSetting('appsFlyeriOSAppStoreId');
  static tapjoySdkKey = (): string => buildSetting('tapjoySdkKey');

  static debugAuthCode = (): string => buildSetting('debugAuthCode');

  static hubixBundleName = (): string => buildSetting('hubixBundleName');
  /** Reads as a number on both platforms: servers compare it with their lowest allowed version. */
  static hubixBundleVersion = (): string =>
    isAndroid() ? DeviceInfoService.buildNumber() : AppInfoService.appVersion();
  static userAgent = (): string => `${AppInfoService.hubixBundleName()}/${AppInfoService.hubixBundleVersion()}`;
  static clientId = (): string =>
    buildSetting(DeviceInfoService.isHardwareTablet() ? 'tabletClientId' : 'phoneClientId');

  static appId = (): string => appIds[buildSetting('edition')] ?? '';
  static skuShortHand = (): Edition | undefined =>
    (Object.keys(appIds) as Edition[]).find(edition => appIds[edition] === AppInfoService.appId());
  static isLorimo1 = (): boolean => AppInfoService.appId() === kLrm1AppId;
  static isLorimo2 = (): boolean => AppInfoService.appId() === kLrm2AppId;
  static isLorimo3 = (): boolean => AppInfoService.appId() === kLrm3AppId;
}
