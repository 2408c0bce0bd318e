import { NativeModules } from 'react-native';
import { beforeEach, describe, expect, it } from 'vitest';
import type { RNDeviceInfo } from '../device/RNDeviceInfo';
import { AppInfoService } from './AppInfoService';
import { isSecureAddress } from './isSecureAddress';
import type { RNBuildConfig } from './RNBuildConfig';

const given = (build: Partial<RNBuildConfig>, device: Partial<RNDeviceInfo> = {}) =>
  Object.assign(NativeModules, { RNBuildConfig: build, RNDeviceInfo: device });

beforeEach(() => given({}));

describe('AppInfoService', () => {
  it.each([
    [{}, {}, ['lrm3', '5.12', 'Lorimo3/5.12', '2']],
    [{ nativeVersion: '6.1' }, { isTablet: true }, ['lrm3', '6.1', 'Lorimo3/6.1', '8']],
    [{ platform: 'android', nativeBuildNumber: '700' }, {}, ['lrm2', '5.12', 'NewLorimoAndroid/700', '3']],
    [{ platform: 'android', edition: 'lrm1' }, { isTablet: true }, ['lrm1', '5.12', 'NewLorimoAndroid/51203', '13']],
  ] as const)('tells the build %o on %o apart', (build, device, facts) => {
    given(build, device);
    const { skuShortHand, appVersion, userAgent, clientId } = AppInfoService;
    expect([skuShortHand(), appVersion(), userAgent(), clientId()]).toEqual(facts);
  });

  it('knows no edition by another id', () => {
    given({ edition: 'lrm9' as 'lrm1' });
    const { skuShortHand, isLorimo1, isLorimo2, isLorimo3 } = AppInfoService;
    expect([skuShortHand(), isLorimo1(), isLorimo2(), isLorimo3()]).toEqual([undefined, false, false, false]);
  });
});

describe('isSecureAddress', () => {
  it.each([
    ['https://api.lorimo.example/x', true, true],
    ['wss://chat.lorimo.example', true, true],
    ['http://localhost:5173/hubix', false, true],
    ['ws://127.0.0.1', false, true],
    ['http://api.lorimo.example', false, false],
    ['http://localhost.evil.example', false, false],
    ['http://localhost@evil.example', false, false],
    ['javascript://https://x', false, false],
    ['https://', false, false],
    [undefined, false, false],
  ])('%s: in release %s, in development %s', (address, release, development) => {
    expect(isSecureAddress(address)).toBe(release);
    given({ buildType: 'dev' });
    expect(isSecureAddress(address)).toBe(development);
  });
});
