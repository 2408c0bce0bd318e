// @vitest-environment jsdom
import { act, cleanup, fireEvent, waitFor } from '@testing-library/react';
import { when } from 'mobx';
import { beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { NavigationEvent } from '@/core/events/NavigationEvent';
import { TimeUtils } from '@/core/time/TimeUtils';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { fakeBoard, kAwaitedGame } from '../../../tools/test/fakeBoard';
import { showApp } from '../../../tools/test/showApp';
import { type TestApp, TestPhone } from '../../../tools/test/TestPhone';
import type { NavigationRouteName } from './NavigationRouteName';
import type { INavigationService } from './NavigationService';

/** Room for a tablet's layout: in a test the page has no size of its own. */
Object.defineProperties(document.documentElement, { clientWidth: { value: 1024 }, clientHeight: { value: 768 } });

const phone = await TestPhone.create();
phone.addFeatures('chat');
beforeEach(() => phone.reset());

/** Screens without content, for features that are not part of the test. */
async function addScreens() {
  const { routes } = await import('./routes');
  const empty = (...names: NavigationRouteName[]) =>
    Object.fromEntries(names.map(name => [name, { load: async () => ({ default: () => null }) }]));
  routes.register('LoggedIn', empty('Gameboard', 'Inbox', 'Leaderboard', 'Settings', 'TabletGameboard'));
  routes.register('Modals', empty('WebViewModal'));
}

async function open(native?: (native: TestApp['native']) => unknown) {
  const announced: unknown[][] = [];
  const listen = (app: TestApp) =>
    app
      .get(ServiceTypes.EventEmitter)
      .addListener(NavigationEvent.Navigate, (...routes) => void announced.push(routes));
  const shown = await showApp(phone, { native, app: app => (listen(app), addScreens()) });
  await shown.arrivesAt('PreAuthLogin');
  const { app, navigationService } = shown;
  const dialogUIStore = app.get(ScreenStoreTypes.Dialog);
  return {
    ...shown,
    announced,
    goTo: (routeName: NavigationRouteName, params?: object) =>
      act(() => navigationService.navigate({ routeName, params })),
    showDialog: () => act(async () => dialogUIStore.show(() => null)),
  };
}

async function openSignedIn(native?: (native: TestApp['native']) => unknown) {
  const opened = await open(native);
  // An empty board is left at once.
  fakeBoard(opened.app, kAwaitedGame);
  await opened.signIn();
  await opened.arrivesAt('GameList');
  return opened;
}

const asTablet = ({ RNDeviceInfo }: TestApp['native']) => void Object.assign(RNDeviceInfo!, { isTablet: true });
const pressBack = () => act(async () => void fireEvent.keyDown(document, { key: 'Escape' }));

it('opens nothing of a player before the sign-in, and then goes home once', async () => {
  const { announced, arrivesAt, goTo, navigationService, showDialog, signIn } = await open(asTablet);
  const dialog = await showDialog();
  await goTo('Settings');
  expect(dialog.isAnimatingOut).toBe(false);
  // What a tablet does when it goes offline.
  await act(() => navigationService.dismissAllSecondaryScreensAndDialogs());
  expect(dialog.isDismissed).toBe(true);
  await signIn();
  // The sign-in screen moves on too.
  void navigationService.navigate({ routeName: 'GameList' });
  await arrivesAt('GameList');
  expect(announced).toEqual([
    ['Splash', undefined],
    ['PreAuthLogin', 'Splash'],
    ['GameList', 'PreAuthLogin'],
  ]);
});

it('follows a link that comes before the first screen', async () => {
  await openSignedIn();
  cleanup();
  const followLink = async (app: TestApp) => {
    await addScreens();
    const navigationService = app.get(ServiceTypes.Navigation);
    void when(() => navigationService.isNavigatorAvailable).then(() =>
      navigationService.navigate({ routeName: 'Inbox' }),
    );
  };
  const { arrivesAt } = await showApp(phone, { app: followLink });
  await arrivesAt('Inbox');
});

it('returns to a screen that is open below, and home by the hardware button', async () => {
  const { goTo, navigationService } = await openSignedIn();
  await goTo('Settings', { section: 'sounds' });
  await act(async () => navigationService.navigator!.setParams({ onHeaderPress: 'kept' } as never));
  await goTo('Inbox');
  await goTo('Settings', { section: 'language' });
  expect(navigationService.navigator!.getCurrentRoute()).toMatchObject({
    name: 'Settings',
    params: { section: 'language', onHeaderPress: 'kept' },
  });
  await pressBack();
  expect(navigationService.currentRoute).toBe('GameList');
  await pressBack();
  expect(navigationService.currentRoute).toBe('GameList');
});

it('leaves dialogs over the board and closes them on the way elsewhere', async () => {
  const { announced, goTo, navigationService, showDialog } = await openSignedIn();
  const dialog = await showDialog();
  await goTo('Gameboard');
  await goTo('Gameboard');
  expect(announced.slice(3)).toEqual([['Gameboard', 'GameList']]);
  expect(dialog.isOnScreen).toBe(true);
  await goTo('Inbox');
  expect(dialog.isAnimatingOut || dialog.isDismissed).toBe(true);

  // The board lies below.
  navigationService.setGameboardScreenMounted(true);
  await goTo('Gameboard');
  expect(navigationService.currentRoute).toBe('Gameboard');
  await goTo('GameList');
  await goTo('Inbox');

  // The last board is still leaving.
  const arrival = navigationService.navigate({ routeName: 'Gameboard' });
  await act(async () => {});
  expect(navigationService.currentRoute).toBe('Inbox');
  navigationService.setGameboardScreenMounted(false);
  await act(() => arrival);
  expect(navigationService.currentRoute).toBe('Gameboard');
});

/** The web pages that are open, from the bottom to the top. */
function pagesOf(navigationService: INavigationService) {
  const layers = navigationService.navigator!.getRootState()!.routes.slice(1);
  return layers.flatMap(({ state }) => (state?.routes ?? []) as { key: string; params: Record<string, unknown> }[]);
}

it('gives each web page a screen of its own, which leaves alone', async () => {
  const { goTo, navigationService } = await openSignedIn();
  const show = (webviewProps: object) => act(() => navigationService.showWebviewModal({ webviewProps }));
  const leave = async (page: { key: string }) => {
    await act(async () => navigationService.dismissWebviewModal(page.key));
    return pagesOf(navigationService).find(({ key }) => key === page.key)!.params.onAnimationFinished as () => void;
  };
  await goTo('Settings');
  navigationService.dismissWebviewModal();
  await show({ uri: 'https://lorimo.test/1', hideAdBanner: true });
  const [first] = pagesOf(navigationService);
  const onFirstGone = await leave(first!);
  await show({ uri: 'https://lorimo.test/2' });
  const [, second] = pagesOf(navigationService);
  expect(second!.params).toEqual({ uri: 'https://lorimo.test/2', shouldWrapInSafeAreaView: undefined });
  await act(async () => onFirstGone());
  expect(pagesOf(navigationService)).toEqual([second]);
  await act(async () => (await leave(second!))());
  expect(navigationService.currentRoute).toBe('Settings');
});

it('leaves nothing of a player over the sign-in', async () => {
  const { app, arrivesAt, goTo, navigationService, showDialog } = await openSignedIn();
  await goTo('Settings');
  await act(() => navigationService.showWebviewModal({ webviewProps: { uri: 'https://lorimo.test' } }));
  const dialogUIStore = app.get(ScreenStoreTypes.Dialog);
  const popupStore = app.get(ScreenStoreTypes.Popup);
  // At the start they are held until it is known whether the player is to be greeted first.
  await waitFor(() => expect(popupStore.arePopupsSuppressed).toBe(false));
  await showDialog();
  const shown: string[] = [];
  for (const uniqueKey of ['first', 'waiting']) {
    popupStore.queueDynamicPopup({
      group: PopupGroup.Owed,
      uniqueKey,
      show: () => (shown.push(uniqueKey), dialogUIStore.show(() => null)),
    });
  }
  // The dialogs are gone before the sign-out is through.
  vi.spyOn(app.get(DomainStoreTypes.Analytics), 'flush').mockImplementation(() => TimeUtils.sleep(500));
  await act(() => app.get(DomainStoreTypes.Login).attemptLogout());
  await arrivesAt('PreAuthLogin');
  await waitFor(() => expect(dialogUIStore.dialogsOnScreen).toEqual([]));
  expect([pagesOf(navigationService), shown]).toEqual([[], ['first']]);
});

it.each([
  ['lrm1', 'GameList'],
  ['lrm3', 'Leaderboard'],
])('knows whether the edition %s has a leaderboard', async (edition, destination) => {
  const { goTo, navigationService } = await openSignedIn(({ RNBuildConfig }) =>
    Object.assign(RNBuildConfig!, { edition }),
  );
  await goTo('Leaderboard');
  expect(navigationService.currentRoute).toBe(destination);
});

it('returns on a tablet to the home or the board, whichever was there last', async () => {
  const { announced, goTo, navigationService } = await openSignedIn(asTablet);
  await goTo('Gameboard');
  expect(announced.slice(3)).toEqual([['Gameboard']]);
  expect(navigationService.rootRoute).toBe('TabletRoot');
  await goTo('TabletGameboard');
  await goTo('Inbox');
  await act(async () => navigationService.navigateToRoot());
  expect(navigationService.currentRoute).toBe('TabletGameboard');
  for (const tab of ['GameList', 'Store'] as const) {
    await goTo('TabletGameboard');
    await goTo(tab);
    expect(navigationService.rootRoute).toBe('TabletRoot');
  }
});
