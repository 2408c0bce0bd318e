import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { phone, requests } from '../../../tools/test/player';
import { killApp, pass, playInMemory, turn } from '../../../tools/test/playInMemory';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

const kLink = 'https://link.store.lorimo.example/store-open/2103/?duuid=a%20b&vq=123456';

async function play() {
  const stores = await playInMemory();
  const { Linking } = await import('react-native');
  const openURL = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  if (!stores.loginStore.isLoggedInToHubix) stores.signIn('Maya').catch(() => {});
  await pass(8000);
  const { app } = stores;
  // Nothing is drawn here, where the player would stand.
  vi.spyOn(app.get(ServiceTypes.Navigation), 'currentRoute', 'get').mockReturnValue(NavigationRouteName.GameList);
  const [store, screens, economy] = [
    app.get(DomainStoreTypes.Mercova),
    app.get(ScreenStoreTypes.Mercova),
    app.get(DomainStoreTypes.Economy),
  ];
  return { ...stores, store, screens, economy, openURL };
}

it('takes a player who wants it into the shop, whose address is the build’s', async () => {
  const { app, store, openURL } = await play();
  const following = store.handleLink(kLink);
  await pass(3000);
  expect(openURL).not.toHaveBeenCalled();
  const question = app.get(ScreenStoreTypes.Dialog).dialogsOnScreen.at(-1)!;
  question.setResult(true);
  void question.dismiss();
  await pass(3000);
  await following;
  const [address = ''] = openURL.mock.lastCall ?? [];
  expect(address).toMatch(
    /^https:\/\/store\.lorimo\.example\/connect\/gateway\?duuid=a%2520b&game_player_id=\d+&token=/,
  );
});

it.each([
  'https://a.evil.example/store-open/?x=//link.store.lorimo.example/&duuid=a&vq=1',
  'https://link.store.lorimo.example.evil.example/store-open/?duuid=a&vq=1',
  'https://link.store.lorimo.example@evil.example/store-open/?duuid=a&vq=1',
  'https://link.store.lorimo.example:444/store-open/?duuid=a&vq=1',
  'http://link.store.lorimo.example/store-open/?duuid=a&vq=1',
  'https://link.store.lorimo.example/store-open/?duuid=a',
])('opens nothing for %s', async link => {
  const { store, openURL } = await play();
  const following = store.handleLink(link);
  await pass(3000);
  await following;
  expect(openURL).not.toHaveBeenCalled();
  expect(requests().filter(({ title }) => title.includes('mercova_token'))).toEqual([]);
});

it('raises the coins at once, and announces each purchase once, also after a restart', async () => {
  const { economy, screens } = await play();
  let dismiss = () => {};
  const whenDismissed = new Promise<void>(resolve => (dismiss = resolve));
  const show = vi.spyOn(screens, 'showPackageConfirmationDialog').mockResolvedValue({ whenDismissed } as never);
  show.mockRejectedValueOnce(new Error('The dialog has not loaded'));
  turn('Web shop', 'Buy coins there', null);
  await pass(5000);
  expect([economy.coinBalance, show.mock.calls.length]).toEqual([2250, 1]);
  void screens.processNewRewardsFlow();
  await pass(5000);
  expect(show).toHaveBeenCalledTimes(2);
  expect(screens.lastGrantTimeSeen).toBe(0);
  dismiss();
  await pass(3000);
  expect(screens.lastGrantTimeSeen).toBeGreaterThan(0);
  killApp();
  const later = await play();
  const showAgain = vi.spyOn(later.screens, 'showPackageConfirmationDialog');
  void later.screens.processNewRewardsFlow();
  await pass(3000);
  expect(showAgain).not.toHaveBeenCalled();
});

it('announces what the player has bought there when they come back', async () => {
  const { screens, setForeground, store } = await play();
  const show = vi.spyOn(screens, 'showPackageConfirmationDialog').mockResolvedValue({ whenDismissed: null } as never);
  void store.openMercova();
  setForeground(false);
  await pass(5000);
  turn('Web shop', 'Buy coins there', null);
  setForeground(true);
  await pass(8000);
  expect(show).toHaveBeenCalledTimes(1);
});

it('says nothing of purchases while the shop is off', async () => {
  turn('Configuration', 'Key', { name: 'MercovaEnabled', fields: { Value: false } });
  const { screens } = await play();
  const show = vi.spyOn(screens, 'showPackageConfirmationDialog');
  turn('Web shop', 'Buy coins there', null);
  await pass(5000);
  expect([screens.enabled, show.mock.calls]).toEqual([false, []]);
});

it('leaves out what another device has announced meanwhile', async () => {
  const { app, screens } = await play();
  const show = vi.spyOn(screens, 'showPackageConfirmationDialog');
  const navigation = vi.spyOn(app.get(ServiceTypes.Navigation), 'currentRoute', 'get');
  navigation.mockReturnValue(NavigationRouteName.Store);
  turn('Web shop', 'Buy coins there', null);
  await pass(5000);
  screens.mergeStorageBlobWithLocal({ lastGrantTimeSeen: Date.now() });
  navigation.mockReturnValue(NavigationRouteName.GameList);
  screens.isShowingRewards = false;
  void screens.processNewRewardsFlow();
  await pass(5000);
  expect(show).not.toHaveBeenCalled();
});
