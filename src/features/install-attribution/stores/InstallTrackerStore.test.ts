/*
 * Runs the app against a simulated server and native part, and checks which events reach the
 * attribution service and which values reach the ad network. `start` launches the app with spies
 * in place, signs a player in and waits until the tracker is ready; the tests then trigger
 * something and read the events through `heard`. Since `heard` empties its list, an expectation
 * covers what came after the look before it. Tests that call `start` more than once rely on what
 * the device keeps between launches.
 */
import { runInAction, when } from 'mobx';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DomainStoreTypes, ServiceTypes } from '@/core/container';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { AuthenticationMethod } from '@/net/login/AuthenticationMethod';
import { controls } from '@simulator/server/control';
import { launch, phone, quiet, signInAs } from '../../../../tools/test/player';
import { settled } from '../../../../tools/test/popups';
import type { RNAppsFlyer } from '../services/marketingServices';

afterAll(phone.server.close);
beforeEach(() => phone.reset());
phone.addFeatures('compliance');

/** The app with Maya signed in. `heard` is what the attribution service has been told since the last look. */
async function start({ attribution = 'on', updateConversionValue = (_value: number) => {} } = {}) {
  const events: string[] = [];
  // The spies are set in the launch callback because the service's start and the switch are needed
  // while the app comes up.
  const stores = await launch(async native => {
    const service = native.RNAppsFlyer as RNAppsFlyer;
    vi.spyOn(service, 'logEvent').mockImplementation(async name => void events.push(name));
    if (attribution === 'fails') vi.spyOn(service, 'start').mockRejectedValue(new Error('down'));
    Object.assign(native.RNAppleAppTrackingTransparencyBridge!, { updateConversionValue });
    const appBridge = native.RNAppBridge as { isAppsFlyerTrackingEnabled(): Promise<boolean> };
    vi.spyOn(appBridge, 'isAppsFlyerTrackingEnabled').mockResolvedValue(attribution !== 'off');
  });
  const { app } = stores;
  // A relaunch may find the player still signed in, and then no second sign-in is made.
  if (!stores.loginStore.isLoggedInToHubix) await signInAs(stores, 'Maya', AuthenticationMethod.Facebook);
  await stores.userStore.whenLoggedInUser;
  const store = app.get(DomainStoreTypes.InstallTracker);
  await store.whenInitialized;
  await when(() => store.isAgeGateClear);
  await settled();
  const heard = async () => {
    await settled();
    // `splice(0)` returns the events and empties the same array, which the `logEvent` spy goes on
    // filling.
    return events.splice(0);
  };
  const emit = (event: string, payload?: object) => app.get(ServiceTypes.EventEmitter).emitWithType(event, payload);
  return { ...stores, store, heard, emit };
}

it('tells of installations, sign-ins and milestones', async () => {
  const stores = await start();
  const { store, heard, emit, loginStore } = stores;
  expect(await heard()).toEqual(['anonymousSession', 'login', 'deviceTracking']);

  // The sum runs 0.2, 0.4, 0.6: the second ad passes 0.25 and the third passes 0.5.
  for (let ad = 0; ad < 3; ad += 1) emit(HybridAppEvents.TrackAdImpression, { publisher_revenue: 0.2 });
  // The 21st ad shows that a milestone is told when its count is reached and not again after it.
  for (let ad = 0; ad < 21; ad += 1) emit(HybridAppEvents.RewardedAdDidDisplay);
  emit(HybridAppEvents.TrackMovePlayed, { word: 'QUIZ' });
  // Five coins reach no milestone. The drop from 100 to 80 adds 20, and a step from 5 to 25 passes
  // both 10 and 20, of which the higher is told.
  store.coinsSpent(5);
  // A price that the server has taken.
  const economy = stores.app.get(DomainStoreTypes.Economy);
  economy.updateCoinBalance(100);
  economy.takeCoinsLeft(80);
  expect(await heard()).toEqual([
    'adRevGenerated25cents',
    'adRevGenerated50cents',
    'W2EImpressions20',
    'movesPlayed',
    'coinsOut20',
  ]);

  await loginStore.attemptLogout();
  // A new anonymous id stands for a new guest after the logout. Nothing may be told until somebody
  // signs in, and then the three opening events come again.
  runInAction(() => (loginStore.currentUserAnonymousId = '7001'));
  expect(await heard()).toEqual([]);
  await signInAs(stores, 'Greta', AuthenticationMethod.Facebook);
  await when(() => store.isAgeGateClear);
  expect(await heard()).toEqual(['anonymousSession', 'login', 'deviceTracking']);
});

it('tells of the 25th move, and of no move where the device has only just learned how many there are', async () => {
  controls['POST reset']!({ body: { scenario: 'newcomer' } });
  const { app, heard } = await start();
  await heard();
  const stats = app.get(DomainStoreTypes.Stats).loggedInUserStats!;
  // The first 25 is a total just learned, and 50 is a jump. The step from 24 to 25 is a single
  // move, and it alone is expected to count.
  for (const totalMoves of [25, 50, 24, 25]) stats.update({ totalMoves });
  expect(await heard()).toEqual(['pvpMoves25']);
});

it('sends what happens once from the second start on, and nothing that the first start has seen', async () => {
  const first = await start();
  first.store.dailyGoalCompleted();
  expect(await first.heard()).not.toContain('dailyGoalCompleted');
  // The second launch keeps the stored state, so the goal reached in the first one stays unsent
  // although the session count is now 2.
  const second = await start();
  second.store.dailyGoalCompleted();
  expect(second.store.oneTimeEventSessionCount).toBe(2);
  expect(await second.heard()).not.toContain('dailyGoalCompleted');
});

// Ten days fall between the figures 7 and 15, 31 lie above 30, and 3 reach no figure. The `mail`
// row has the right days but the wrong kind of link.
it.each([
  ['appsflyer_link_winter', 10, ['reacts7to14D']],
  ['appsflyer_link_winter', 31, ['reactsOver30D']],
  ['appsflyer_link_winter', 3, []],
  ['mail', 10, []],
])('a player who follows %s %i days after coming back counts as %j', async (qv_phylum, days, expected) => {
  const { store, heard, userStore } = await start();
  await heard();
  const since = new Date(Date.now() - days * kDayInMillis).toISOString();
  runInAction(() => (userStore.loggedInUser!.reactivatedTimeString = since));
  store.trackDeepLink({ qv_phylum });
  expect(await heard()).toEqual(expected);
});

// Switched off, the service counts as neither started nor failed; a rejected start counts as
// failed. In both cases events are dropped, not kept for later.
it.each(['off', 'fails'])('without the service nothing waits for it: %s', async attribution => {
  const { store, heard, emit } = await start({ attribution });
  emit(HybridAppEvents.TrackMovePlayed, {});
  expect(await heard()).toEqual([]);
  expect([store.isAppsFlyerInitialized, store.isAppsFlyerInitializedOrFailed]).toEqual([
    false,
    attribution === 'fails',
  ]);
});

it('follows the link that a campaign carries, and survives one that is none', async () => {
  const { app } = await start();
  const followed: unknown[] = [];
  app.get(ServiceTypes.EventEmitter).addListener(HybridAppEvents.DeepLinkReceived, link => followed.push(link));
  const { sendEvent } = await import('@simulator/native/sendEvent');
  const { kAppsFlyerDeepLink } = await import('../services/marketingServices');
  sendEvent(kAppsFlyerDeepLink, { data: { deep_link_value: 'qv_action%3Dnavigate%26qv_screen%3Dstore' } });
  // A broken percent sequence makes `decodeURIComponent` throw, and the listener has to catch
  // that. The event after it has no data at all, so just the first link is followed.
  sendEvent(kAppsFlyerDeepLink, { data: { deep_link_value: '%E0%A4%A' } });
  sendEvent(kAppsFlyerDeepLink, {});
  expect(followed).toEqual(['https://lorimo.campaigns.example/?qv_action=navigate&qv_screen=store']);
});

it('tells the ad network what the server thinks the installation is worth, as long as that rises', async () => {
  const worths: number[] = [];
  // Each worth gets its own launch, so the mark has to outlast a restart: 7 is below the 12 told
  // before and stays untold, while 30 is news.
  for (const worth of [12, 7, 30]) {
    const fields = { Variables: { conversion_value: worth } };
    await phone.turn('Experiments', 'Name', { name: 'Polling', fields });
    await start({ updateConversionValue: value => void worths.push(value) });
    // Lets the first poll finish before the next round changes the server's answer.
    await quiet();
  }
  expect(worths).toEqual([12, 30]);
});
