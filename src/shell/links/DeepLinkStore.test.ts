import { observable, runInAction } from 'mobx';
import { afterAll, afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AuthenticationMethod } from '@/net/login/AuthenticationMethod';
import type { PopupStore } from '@/ui/popups/PopupStore';
import { disturb, phone, signInAs } from '../../../tools/test/player';
import { pass, playInMemory } from '../../../tools/test/playInMemory';
import { launchWithPopups, settled, standInForScreens } from '../../../tools/test/popups';
import type { TestApp } from '../../../tools/test/TestPhone';
import type { DeepLinkInfo } from './DeepLinkInfo';

const forcedUpdate = observable({ isBlockedForForceUpdate: false, hasSeenForcedUpdateForSession: false });

afterAll(phone.server.close);
beforeEach(async () => {
  runInAction(() => (forcedUpdate.isBlockedForForceUpdate = false));
  await phone.reset();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const link = (query: string) => `https://www.lorimo.example/?${query}`;
const kSeasonPass = 'qv_action=navigate&qv_screen=season_pass';

/** A feature that takes links, and a native part that hears of them. */
function prepare(executeDeepLink: (info: DeepLinkInfo) => unknown = () => {}) {
  const seasonPass: object = { executeDeepLink };
  phone.beforeStart = async () => {
    const { DependencyContainer } = await import('@/core/container/DependencyContainer');
    DependencyContainer.override(ScreenStoreTypes.ForceUpdate, forcedUpdate);
    DependencyContainer.override(ScreenStoreTypes.SeasonPass, seasonPass);
  };
}

const reportsOf = (app: TestApp) => {
  const reports: unknown[][] = [];
  const didProcessDeepLink = (...report: unknown[]) => void reports.push(report);
  Object.assign(app.native.RNDeepLinkBridge!, { didProcessDeepLink });
  return reports;
};

it('waits for the launch, the player and an update, in this order', async () => {
  const executed = vi.fn();
  prepare(executed);
  const stores = await launchWithPopups();
  standInForScreens(stores.app);
  runInAction(() => (forcedUpdate.isBlockedForForceUpdate = true));
  const whenFollowed = stores.app.get(ScreenStoreTypes.DeepLink).handleLink(link(kSeasonPass));

  await signInAs(stores, 'Maya', AuthenticationMethod.Facebook);
  await stores.userStore.whenLoggedInUser;
  await settled();
  runInAction(() => (forcedUpdate.isBlockedForForceUpdate = false));
  await settled();
  expect(executed).not.toHaveBeenCalled();

  runInAction(() => (forcedUpdate.isBlockedForForceUpdate = true));
  await stores.arrive();
  expect(executed).not.toHaveBeenCalled();
  runInAction(() => (forcedUpdate.isBlockedForForceUpdate = false));
  await whenFollowed;
  expect(executed).toHaveBeenCalledOnce();
});

it('follows a link that needs no record of the player without one, but not before the sign-in', async () => {
  const executed = vi.fn();
  prepare(executed);
  const stores = await launchWithPopups();
  standInForScreens(stores.app);
  await stores.arrive();
  disturb({ route: 'GET hubix/users/matching_hubixids', status: 503, times: Infinity });
  const query = `${kSeasonPass}&qv_user_authentication_not_required=true`;
  const whenFollowed = stores.app.get(ScreenStoreTypes.DeepLink).handleLink(link(query));
  await settled();
  expect(executed).not.toHaveBeenCalled();
  await signInAs(stores, 'Maya', AuthenticationMethod.Facebook);
  await whenFollowed;
  expect([executed.mock.calls.length, stores.userStore.loggedInUser]).toEqual([1, null]);
});

it('looks whose turn it is once the player’s games have come', async () => {
  const games: { id: number }[] = [];
  const stores = await launchWithPopups();
  const createGame = vi.spyOn(stores.app.get(ScreenStoreTypes.CreateGame), 'executeDeepLink');
  vi.spyOn(stores.app.get(ScreenStoreTypes.GameList), 'getGamesInSection').mockImplementation(() => games as never);
  standInForScreens(stores.app);
  await signInAs(stores, 'Maya', AuthenticationMethod.Facebook);
  const query = 'qv_action=navigate&qv_screen=your_move_or_create_game';
  const whenFollowed = stores.app.get(ScreenStoreTypes.DeepLink).handleLink(link(query));
  await settled();
  games.push({ id: 17 });
  await stores.arrive();
  await whenFollowed;
  expect(createGame).not.toHaveBeenCalled();
});

/** The app on a clock that the test moves, with Maya at home. */
async function playAtHome() {
  const { app, signIn } = await playInMemory();
  const popupStore = app.get(ScreenStoreTypes.Popup) as PopupStore;
  standInForScreens(app);
  app.get(ServiceTypes.Navigation).setCurrentNavigationRoute('GameList');
  void signIn('Maya');
  await pass(10_000);
  return {
    app,
    deepLinkStore: app.get(ScreenStoreTypes.DeepLink),
    isHeld: () => [...popupStore.popupSuppressionReason].includes('Deep link'),
  };
}

it('lets popups go a moment after the last link, even after one that has failed', async () => {
  const infos: DeepLinkInfo[] = [];
  prepare(info => {
    infos.push(info);
    if (infos.length === 1) throw new Error('No season');
  });
  const { app, deepLinkStore, isHeld } = await playAtHome();
  const reports = reportsOf(app);

  void deepLinkStore.handleLink(link(kSeasonPass));
  expect(isHeld()).toBe(true);
  await pass(4000);
  void deepLinkStore.handleLink(link(kSeasonPass));
  await pass(4000);
  expect(isHeld()).toBe(true);
  await pass(2000);
  expect(isHeld()).toBe(false);
  expect(reports).toEqual([
    [link(kSeasonPass), false],
    [link(kSeasonPass), true],
  ]);
  // Each time that a link is followed it is another one, to be executed once.
  expect(infos.map(info => info.canExecute())).toEqual([true, false]);
  expect(infos[0]!.id).not.toBe(infos[1]!.id);
});

it('does not hold popups for a target that never ends', async () => {
  prepare(() => new Promise(() => {}));
  const { deepLinkStore, isHeld } = await playAtHome();
  void deepLinkStore.handleLink(link(kSeasonPass));
  await pass(30_000);
  expect(isHeld()).toBe(true);
  await pass(5000);
  expect(isHeld()).toBe(false);
});

it('follows short links and those of campaigns, as long as they end on the app’s own pages', async () => {
  const executed = vi.fn();
  prepare(executed);
  const stores = await launchWithPopups();
  standInForScreens(stores.app);
  await stores.arrive();
  await signInAs(stores, 'Maya', AuthenticationMethod.Facebook);
  const deepLinkStore = stores.app.get(ScreenStoreTypes.DeepLink);

  const analytics = { campaign: 'invite', source: 'ios' };
  const parameters = { qv_action: 'navigate', qv_screen: 'season_pass', qv_class: 'a & b' } as const;
  const request = { analytics, parameters, social: {} };
  const shortLink = await stores.app.get(DomainStoreTypes.DynamicLink).generateShortUrl(request);
  expect(shortLink).toMatch(/^https:\/\/lorimo3\.links\.example\/\w+$/);
  await deepLinkStore.handleLink(shortLink);
  expect(executed.mock.calls[0]![0]).toMatchObject({ info: parameters });

  const campaign = 'https://lorimo.campaigns.example/spring';
  for (const end of [
    link(kSeasonPass),
    `http://www.lorimo.example/?${kSeasonPass}`,
    `https://evil.example/?${kSeasonPass}`,
  ]) {
    vi.stubGlobal('fetch', async () => ({ ok: true, url: end }));
    await deepLinkStore.handleLink(campaign);
  }
  expect(executed).toHaveBeenCalledTimes(2);
});
