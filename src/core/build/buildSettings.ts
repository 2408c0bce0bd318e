import { nativeModule } from '../native/nativeModule';
import { isAndroid } from './isAndroid';
import type { BuildSettings, RNBuildConfig } from './RNBuildConfig';

/** The application id of each edition, as the servers know it. */
export const kLrm1AppId = '2101';
export const kLrm2AppId = '2102';
export const kLrm3AppId = '2103';

const common = {
  nativeVersion: '5.12.3',
  nativeBuildNumber: '51203',
  buildNumber: '41',
  buildType: 'release',
  serverAddress: 'https://api.lorimo.example/',
  hubixServer: 'hubix',
  socialPictureHost: 'graph.facebook.com',
  socialPictureToken: '',
  networkAccountServer: 'networkaccount',
  webDomain: 'lorimo.example',
  attributionLinkHost: 'lorimo.campaigns.example',
  palluxLinkHost: 'lorimo.messages.example',
  webShopHost: 'store.lorimo.example',
  masterAppId: kLrm2AppId,
  ivraAppId: kLrm3AppId,
  ivraEnvironment: 'production',
  gameType: 'WordGame',
  appsFlyeriOSAppStoreId: '1000002103',
  debugAuthCode: '',
} as const;

const android: BuildSettings = {
  ...common,
  edition: 'lrm2',
  dynamicLinkDomainUriPrefix: 'https://lorimo2.links.example',
  hubixBundleName: 'NewLorimoAndroid',
  phoneClientId: '3',
  tabletClientId: '13',
  appsFlyerDevKey: 'Kp7ZmWq2XbN4rTy9LcVd5G',
  tapjoySdkKey: 'b3VyLW9mZmVyd2FsbC1hbmRyb2lk',
};

const ios: BuildSettings = {
  ...common,
  edition: 'lrm3',
  dynamicLinkDomainUriPrefix: 'https://lorimo3.links.example',
  hubixBundleName: 'Lorimo3',
  phoneClientId: '2',
  tabletClientId: '8',
  appsFlyerDevKey: 'Hx4NvR8tQe2LmZ6yBw9sDf',
  tapjoySdkKey: 'b3VyLW9mZmVyd2FsbC1pb3M',
};

/** One setting of this build: the native part's value, else the platform's default. */
export const buildSetting = <Key extends keyof BuildSettings>(key: Key): BuildSettings[Key] =>
  nativeModule<RNBuildConfig>('RNBuildConfig')?.[key] ?? (isAndroid() ? android : ios)[key];
