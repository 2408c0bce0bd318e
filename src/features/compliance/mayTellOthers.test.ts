import { runInAction } from 'mobx';
import { afterAll, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { controls } from '@simulator/server/control';
import { changeExperiment } from '@simulator/server/services/experiments';
import { pass } from '../../../tools/test/playInMemory';
import { phone } from '../../../tools/test/player';
import { play } from '../../../tools/test/players';
import { AgeRange } from './age-gate/AgeRange';

phone.addFeatures('compliance', 'install-attribution', 'marketing-messages', 'ads');
afterAll(phone.server.close);

const companies = [
  'RNAppsFlyer',
  'RNBraze',
  'RNFacebookAppEvents',
  'RNFirebaseAnalytics',
  'RNTapjoyBridge',
  'RNWatchToEarnBridge',
];

it('lets no other company hear of a player who has yet to tell their age, or is too young', async () => {
  await phone.reset();
  controls['POST reset']!({ body: {} });
  const heard = new Set<string>();
  phone.beforeStart = async () => {
    changeExperiment('RegionalAgeGate', { show: true });
    changeExperiment('AgeGateTest', { enabled_final: true });
    changeExperiment('TapjoyOfferwall', { enabled: true });
    const { NativeModules } = await import('react-native');
    for (const name of companies) {
      const company = NativeModules[name] as Record<string, () => unknown>;
      for (const method of Object.keys(company)) {
        vi.spyOn(company, method).mockImplementation(async () => Boolean(heard.add(name)));
      }
    }
  };
  const { app } = await play('Hana');
  const marketing = app.get(DomainStoreTypes.Braze);
  // As in players' builds.
  runInAction(() => (marketing.isLogInDevelopmentEnabled = true));
  marketing.checkAndSetBrazeCustomUserAttribute('inClub', true);
  await pass(kMinuteInMillis);
  expect([...heard]).toEqual([]);

  const { calculateResults } = await import('./age-gate/calculateResults');
  const answer = (range: AgeRange) => {
    app.get(ScreenStoreTypes.AgeGate).selectedAgeRange = range;
    calculateResults();
  };
  answer(AgeRange.Range1);
  marketing.checkAndSetBrazeCustomUserAttribute('inClub', false);
  await pass(kMinuteInMillis);
  expect([...heard]).toEqual([]);

  answer(AgeRange.Range3);
  await pass(kMinuteInMillis);
  expect([...heard].toSorted()).toEqual(companies);
});
