import { runInAction } from 'mobx';
import { afterAll, expect, it, vi } from 'vitest';
import { BridgeObservableNames } from '@/core/bridge/BridgeObservableNames';
import type { RNAppBridge } from '@/core/bridge/RNAppBridge';
import type { Edition } from '@/core/build/RNBuildConfig';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { controls } from '@simulator/server/control';
import { changeExperiment } from '@simulator/server/services/experiments';
import { killApp, pass } from '../../../tools/test/playInMemory';
import { phone } from '../../../tools/test/player';
import { play } from '../../../tools/test/players';
import { AgeRange } from './age-gate/AgeRange';

phone.addFeatures('compliance', 'install-attribution', 'marketing-messages', 'ads');
afterAll(phone.server.close);

const kAdNetworks = 'RNAppleAppTrackingTransparencyBridge';
const companies = [
  kAdNetworks,
  'RNAppsFlyer',
  'RNBraze',
  'RNFacebookAppEvents',
  'RNFirebaseAnalytics',
  'RNTapjoyBridge',
  'RNWatchToEarnBridge',
];
const { AdsHasNoAds, AdsHasNoBannerAds } = BridgeObservableNames;

/** Starts an edition with the question on, and notes which companies hear anything. */
async function open(edition: Edition) {
  const heard: string[] = [];
  phone.beforeStart = async () => {
    changeExperiment('RegionalAgeGate', { show: true });
    changeExperiment('AgeGateTest', { enabled_final: true });
    changeExperiment('TapjoyOfferwall', { enabled: true });
    const { NativeModules } = await import('react-native');
    Object.assign(NativeModules.RNBuildConfig, { edition });
    for (const name of companies) {
      const company = NativeModules[name] as Record<string, () => unknown>;
      // The rest of that module asks the player.
      const methods = name === kAdNetworks ? ['registerAppForAdNetworkAttribution'] : Object.keys(company);
      for (const method of methods) {
        vi.spyOn(company, method).mockImplementation(async () => Boolean(heard.push(name)));
      }
    }
  };
  const played = await play('Hana');
  const { app } = played;
  const marketing = app.get(DomainStoreTypes.Braze);
  // As in players' builds.
  runInAction(() => (marketing.isLogInDevelopmentEnabled = true));
  const bridge = app.native.RNAppBridge as RNAppBridge;
  const { calculateResults } = await import('./age-gate/calculateResults');
  return {
    ...played,
    answer(range: AgeRange) {
      app.get(ScreenStoreTypes.AgeGate).selectedAgeRange = range;
      calculateResults();
    },
    /** Who hears of the player in a minute, and whether the native part may show ads. */
    async hears(inClub: boolean) {
      marketing.checkAndSetBrazeCustomUserAttribute('inClub', inClub);
      await pass(kMinuteInMillis);
      const hasNoAds = await Promise.all([AdsHasNoAds, AdsHasNoBannerAds].map(name => bridge.getObservable(name)));
      return { companies: [...new Set(heard)].toSorted(), hasNoAds };
    },
    registrations: () => heard.filter(name => name === kAdNetworks).length,
  };
}

it.each(['lrm1', 'lrm2', 'lrm3'] as const)(
  'lets no other company hear of a player who has yet to tell their age, or is too young: %s',
  async edition => {
    await phone.reset();
    controls['POST reset']!({ body: {} });
    const nobody = { companies: [], hasNoAds: [true, true] };
    const first = await open(edition);
    expect(await first.hears(true)).toEqual(nobody);
    first.answer(AgeRange.Range1);
    expect(await first.hears(false)).toEqual(nobody);

    killApp();
    expect(await (await open(edition)).hears(true)).toEqual(nobody);
    await phone.reinstall();
    const other = await open(edition);
    expect(await other.hears(true)).toEqual(nobody);
    other.answer(AgeRange.Range3);
    // A newcomer's first day has no banners.
    expect(await other.hears(false)).toEqual({ companies, hasNoAds: [false, true] });
    expect(other.registrations()).toBe(1);

    // Ad networks hear of an installation once.
    killApp();
    const next = await open(edition);
    await next.hears(true);
    expect(next.registrations()).toBe(0);
  },
);

it('spares the next player from the first moment until they have answered, too', async () => {
  await phone.reset();
  controls['POST reset']!({ body: {} });
  const { answer, app, loginStore, signIn } = await open('lrm3');
  answer(AgeRange.Range3);
  await pass(kMinuteInMillis);
  void loginStore.attemptLogout();
  await pass(kMinuteInMillis);
  const told = vi.spyOn(app.native.RNAppBridge as RNAppBridge, 'setObservable');
  void signIn('Greta');
  await pass(kMinuteInMillis);
  const mayShowAds = () => told.mock.calls.some(([name, hasNone]) => name === AdsHasNoAds && !hasNone);
  expect(mayShowAds()).toBe(false);
  answer(AgeRange.Range3);
  expect(mayShowAds()).toBe(true);
});
