/*
 * Plays the tracking consent against a simulated phone and server, with time moved on by the
 * tests. `start` prepares the phone and returns the store, the dialogs and some helpers; the tests
 * then drive the store and check whether it would ask, which dialogs are open or what has been
 * counted. `counted` reads the server's records, so it covers the whole way of a count and not
 * just the call.
 */
import { afterAll, expect, it, vi } from 'vitest';
import { ScreenStoreTypes } from '@/core/container';
import { kDayInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import type { DeviceSettings } from '@simulator/device/deviceSettings';
import { controls } from '@simulator/server/control';
import { pass, skip } from '../../../../tools/test/playInMemory';
import { phone } from '../../../../tools/test/player';
import { play } from '../../../../tools/test/players';

phone.addFeatures('compliance');
afterAll(phone.server.close);

/** On a new phone. `build` is what the native part says of itself. */
async function start(tracking: DeviceSettings['tracking'], build: object = {}) {
  await phone.reset();
  controls['POST reset']!({ body: {} });
  // Set before the app starts, since the store reads the system's status during its start and
  // would keep a different one.
  phone.beforeStart = async () => {
    const { NativeModules } = await import('react-native');
    Object.assign(NativeModules.RNBuildConfig, build);
    const { simulatedDevice } = await import('@simulator/device/simulatedDevice');
    simulatedDevice.change({ tracking });
  };
  const played = await play('Maya');
  const { app } = played;
  const store = app.get(ScreenStoreTypes.AppTrackingConsent);
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  const { simulatedDevice } = await import('@simulator/device/simulatedDevice');
  const { permissionQuestion } = await import('@simulator/device/permissionQuestion');
  return {
    ...played,
    store,
    dialogs,
    permissionQuestion,
    settings: () => simulatedDevice.settings,
    change: (settings: Partial<DeviceSettings>) => simulatedDevice.change(settings),
    /** Presses a button of the dialog. */
    press: async (isAccepted: boolean) => {
      // Leaves time for the dialog to load and appear; the second wait lets the flow act on the
      // result.
      await pass(kSecondInMillis);
      void dialogs.dialogsOnScreen.at(-1)!.dismiss(isAccepted);
      await pass(kSecondInMillis);
    },
  };
}

/** What has been counted of answers, and where they were given. */
async function counted(): Promise<readonly string[]> {
  await pass(60 * kSecondInMillis);
  const records = phone.server.world.entries.flatMap(entry => entry.records ?? []);
  // The separator right after the name leaves out the _preprompt and _postprompt counters, and the
  // ^ leaves out views, whose titles do not start with this name.
  return records.flatMap(({ title }) => /^count\.ios_att_consent_(?:capture|update) › .*/.exec(title)?.[0] ?? []);
}

it('explains the system’s question, asks it once and counts its answer once', async () => {
  const { permissionQuestion, press, setForeground, store } = await start('not asked');
  expect(await store.shouldShowConsentPrompt()).toBe(true);
  let answer!: (isAllowed: boolean) => void;
  // Keeps the system's question open until `answer` is called, so that the app can leave and
  // return meanwhile.
  vi.spyOn(permissionQuestion, 'askForTracking').mockReturnValue(new Promise(resolve => (answer = resolve)));
  const flow = store.showConsentPrompt();
  await press(true);
  // The question lies over the app, which takes that for a way out and back.
  setForeground(false);
  await pass(kSecondInMillis);
  answer(true);
  setForeground(true);
  await flow;
  // A refresh that did not wait for the open question could add a second update here, with
  // out_app.
  expect(await counted()).toEqual([
    'count.ios_att_consent_capture › notDetermined › out_app',
    'count.ios_att_consent_update › authorized › in_app',
  ]);
  expect(await store.shouldShowConsentPrompt()).toBe(false);
});

it('comes back to a refusal after a month, whoever plays by then, and hears of a change in the settings', async () => {
  const { change, loginStore, permissionQuestion, press, setForeground, settings, signIn, store } =
    await start('not asked');
  vi.spyOn(permissionQuestion, 'askForTracking').mockResolvedValue(false);
  void store.showConsentPrompt();
  await press(true);
  expect(settings().tracking).toBe('refused');
  void loginStore.attemptLogout();
  await pass(10 * kSecondInMillis);
  void signIn('Greta');
  await pass(10 * kSecondInMillis);
  // The refusal belongs to the phone, so the second player inherits the pause that began with the
  // first.
  expect(await store.shouldShowConsentPrompt()).toBe(false);
  await skip(30 * kDayInMillis);
  expect(await store.shouldShowConsentPrompt()).toBe(true);

  void store.showConsentPrompt();
  // Declining opens no settings but restarts the pause, so the next prompt is another 30 days
  // away.
  await press(false);
  expect([settings().isInSettings, await store.shouldShowConsentPrompt()]).toEqual([false, false]);
  await skip(30 * kDayInMillis);
  void store.showConsentPrompt();
  await press(true);
  expect(settings().isInSettings).toBe(true);
  // The store learns of a change made in the settings when the player returns to the app, and
  // counts it as out_app.
  change({ tracking: 'allowed' });
  setForeground(true);
  expect((await counted()).at(-1)).toBe('count.ios_att_consent_update › authorized › out_app');
  expect(await store.shouldShowConsentPrompt()).toBe(false);
});

it.each([
  ['a restricted phone', 'restricted', {}],
  ['Android', 'not asked', { platform: 'android' }],
] as const)('asks nothing on %s', async (_, tracking, build) => {
  const { dialogs, store } = await start(tracking, build);
  expect(await store.shouldShowConsentPrompt()).toBe(false);
  if (tracking === 'restricted') return;
  // The link goes past shouldShowConsentPrompt and so tests the platform check in
  // showConsentPrompt itself.
  await store.executeDeepLink({ info: { qv_screen: DeepLinkScreen.AppTrackingConsentDialog } });
  expect(dialogs.isShowingDialog).toBe(false);
});

it('asks nobody who is too young, not even by a link', async () => {
  const { app, dialogs, store } = await start('not asked');
  app.get(ScreenStoreTypes.AgeGate).tooYoungUntil = Date.now() + kDayInMillis;
  await store.executeDeepLink({ info: { qv_screen: DeepLinkScreen.AppTrackingConsentDialog } });
  expect([await store.shouldShowConsentPrompt(), dialogs.isShowingDialog]).toEqual([false, false]);
});

it.each([
  ['dev', 1],
  ['release', 0],
])('imitates the system’s question for developers only: %s', async (buildType, shown) => {
  const { dialogs, store } = await start('not asked', { buildType });
  // Not awaited, as the flow stays open until the dialog is dismissed. The one dialog on a dev
  // build is the explanation; the alert would follow only after it.
  void store.executeDeepLink({ info: { qv_screen: DeepLinkScreen.AppTrackingFakeConsentDialog } });
  await pass(kSecondInMillis);
  expect(dialogs.dialogsOnScreen).toHaveLength(shown);
});
