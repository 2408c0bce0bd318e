import { afterAll, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { changeConfig } from '@simulator/server/services/config';
import { pass, turn } from '../../../../tools/test/playInMemory';
import { phone } from '../../../../tools/test/player';
import { playAs } from '../../../../tools/test/players';
import { isOlderVersion } from '../isOlderVersion';

phone.addFeatures('app-version');
afterAll(phone.server.close);

it.each([
  ['5.12', '5.13', true],
  ['5.9', '5.10', true],
  ['5.12', 5.9, false],
  ['5.12', '5.12.4', false],
  ['51203', '51300', true],
  ['5.12', 'soon', false],
  ['5.12', '', false],
  ['5.12', null, false],
  ['5.12', { at: 6 }, false],
  ['5.12', '5.x', false],
])('%s is older than %s: %s', (version, limit, isOlder) => expect(isOlderVersion(version, limit)).toBe(isOlder));

async function start(update: string) {
  const played = await playAs('Maya');
  const { app } = played;
  const navigationService = app.get(ServiceTypes.Navigation);
  const dialogUIStore = app.get(ScreenStoreTypes.Dialog);
  const goTo = async (route: 'GameList' | 'Settings') => {
    navigationService.setCurrentNavigationRoute(route);
    await pass(kSecondInMillis);
  };
  const fetch = async () => {
    void app.get(DomainStoreTypes.Config).fetch();
    await pass(kSecondInMillis);
  };
  const learn = (next: string) => {
    turn('App version', 'An update', next);
    return fetch();
  };
  await learn(update);
  return {
    ...played,
    fetch,
    goTo,
    learn,
    store: app.get(ScreenStoreTypes.ForceUpdate),
    shown: () => dialogUIStore.dialogsOnScreen.length,
    close: async () => {
      await dialogUIStore.dismissAll();
      await pass(kSecondInMillis);
    },
  };
}

it('tells of a newer version on home, once a launch', async () => {
  const { close, goTo, shown, store } = await start('is out');
  expect([store.isBlockedForForceUpdate, store.hasSeenForcedUpdateForSession, shown()]).toEqual([false, false, 0]);
  await goTo('GameList');
  expect([store.hasSeenForcedUpdateForSession, shown()]).toEqual([true, 1]);
  await close();
  await goTo('Settings');
  await goTo('GameList');
  expect(shown()).toBe(0);
});

it('lets nobody by whose version is too old, whatever closes the dialog', async () => {
  const { app, close, goTo, learn, loginStore, shown, signIn, store } = await start('is out');
  const popup = vi.fn();
  await goTo('Settings');
  await learn('is needed');
  app
    .get(ScreenStoreTypes.Popup)
    .queueDynamicPopup({ group: PopupGroup.Owed, uniqueKey: 'reward', show: popup, endsWithShow: true });
  expect([store.isBlockedForForceUpdate, shown()]).toEqual([true, 0]);
  await goTo('GameList');
  await close();
  expect([shown(), popup.mock.calls.length]).toEqual([1, 0]);

  void loginStore.attemptLogout();
  await pass(10 * kSecondInMillis);
  void signIn('Greta');
  await pass(10 * kSecondInMillis);
  await goTo('GameList');
  expect(shown()).toBe(1);

  // The makers take it back: all goes on.
  await learn('is not there');
  expect([store.isBlockedForForceUpdate, shown()]).toEqual([false, 0]);
});

it('blocks nobody with a configuration that makes no sense', async () => {
  const { fetch, goTo, shown, store } = await start('is not there');
  await goTo('GameList');
  for (const limit of ['soon', { Lorimo3: 'soon' }, { Lorimo3: null }, { LorimoFree: '9' }, null]) {
    changeConfig('NeededAppVersion', limit);
    await fetch();
    expect([store.isBlockedForForceUpdate, shown()]).toEqual([false, 0]);
  }
});
