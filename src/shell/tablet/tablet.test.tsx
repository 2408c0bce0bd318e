// @vitest-environment jsdom
import { act, fireEvent, screen } from '@testing-library/react';
import { runInAction } from 'mobx';
import { beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { fakeBoard, kAwaitedGame } from '../../../tools/test/fakeBoard';
import { showApp } from '../../../tools/test/showApp';
import { TestPhone } from '../../../tools/test/TestPhone';
import type { NavigationRouteName } from '../navigation/NavigationRouteName';

/** In a test the page has no size of its own. */
Object.defineProperties(document.documentElement, {
  clientWidth: { value: 1024, writable: true },
  clientHeight: { value: 768, writable: true },
});
const resize = (clientWidth: number, clientHeight: number) => {
  Object.assign(document.documentElement, { clientWidth, clientHeight });
  window.dispatchEvent(new Event('resize'));
};

const phone = await TestPhone.create();
beforeEach(() => phone.reset());

async function openTablet() {
  const shown = await showApp(phone, {
    native: ({ RNDeviceInfo }) => Object.assign(RNDeviceInfo!, { isTablet: true }),
    app: async () => {
      const { routes } = await import('../navigation/routes');
      const load = async () => ({ default: () => null });
      routes.register('LoggedIn', { Inbox: { load }, Settings: { load, isWide: true }, TabletGameboard: { load } });
    },
  });
  await shown.arrivesAt('PreAuthLogin');
  await shown.signIn();
  await shown.arrivesAt('GameList');
  const { app, navigationService } = shown;
  const tabletUIStore = app.get(ScreenStoreTypes.Tablet);
  const setBoard = fakeBoard(app, kAwaitedGame);
  return {
    ...shown,
    tabletUIStore,
    closeBoard: () => act(async () => setBoard()),
    goTo: (routeName: NavigationRouteName) => act(() => navigationService.navigate({ routeName })),
    push: (routeName: NavigationRouteName) => act(async () => navigationService.push({ routeName })),
    goBack: () => act(async () => navigationService.navigateBack()),
    /** The screens in the column, from the bottom to the top; nothing while it is closed. */
    column: () => {
      type Route = { readonly name: string; readonly state?: { readonly routes: readonly Route[] } };
      const find = (routes: readonly Route[] = []): Route | undefined =>
        routes.find(({ name }) => name === 'TabletSecondariesStack') ??
        routes.map(({ state }) => find(state?.routes)).find(Boolean);
      const column = find(navigationService.navigator!.getRootState()!.routes as readonly Route[]);
      expect(tabletUIStore.isShowingSecondaryStack).toBe(column !== undefined);
      return column?.state?.routes.map(({ name }) => name);
    },
  };
}

it('opens the column with the asked screen alone, and closes it on the way back from there', async () => {
  const { column, goBack, goTo, navigationService, push } = await openTablet();
  expect(column()).toBeUndefined();
  await push('Inbox');
  expect(column()).toEqual(['Inbox']);
  await goTo('Settings');
  expect(column()).toEqual(['Inbox', 'Settings']);
  await goBack();
  expect(column()).toEqual(['Inbox']);
  await goBack();
  expect(column()).toBeUndefined();
  expect(navigationService.currentRoute).toBe('GameList');
});

it('makes the column wider for a screen that asks for it, and only for that', async () => {
  const { goBack, goTo } = await openTablet();
  const width = () => {
    const column = screen.getByRole('button', { name: 'Close' }).nextElementSibling!;
    return getComputedStyle(column).width;
  };
  await goTo('Inbox');
  expect(width()).toBe('375px');
  await goTo('Settings');
  expect(width()).toBe('738px');
  await goBack();
  expect(width()).toBe('375px');
});

it('closes the column by a tap beside it, over home and over the board, and without a network', async () => {
  const { app, column, goTo, navigationService } = await openTablet();
  const tapBeside = () => act(async () => void fireEvent.click(screen.getByRole('button', { name: 'Close' })));
  await goTo('Inbox');
  await tapBeside();
  expect([column(), navigationService.currentRoute]).toEqual([undefined, 'GameList']);

  await goTo('TabletGameboard');
  await goTo('Inbox');
  await tapBeside();
  expect([column(), navigationService.currentRoute]).toEqual([undefined, 'TabletGameboard']);

  await goTo('Inbox');
  await act(async () => runInAction(() => (app.get(DomainStoreTypes.Connectivity).isOnline = false)));
  expect([column(), navigationService.currentRoute]).toEqual([undefined, 'TabletGameboard']);
});

it('leaves a board that has closed under the column as soon as the column closes', async () => {
  const { closeBoard, column, goBack, goTo, navigationService } = await openTablet();
  await goTo('TabletGameboard');
  await goTo('Inbox');
  await closeBoard();
  expect(column()).toEqual(['Inbox']);
  await goBack();
  await vi.waitFor(() => expect(navigationService.currentRoute).toBe('GameList'));
});

it('closes the column for a game that is asked for there, and lies on the board already', async () => {
  const { column, goTo, navigationService } = await openTablet();
  await goTo('Inbox');
  await act(async () => navigationService.uncoverGameboard());
  expect(column()).toEqual(['Inbox']);
  await goTo('TabletGameboard');
  await goTo('Inbox');
  expect(column()).toEqual(['Inbox']);
  await act(async () => navigationService.uncoverGameboard());
  expect([column(), navigationService.currentRoute]).toEqual([undefined, 'TabletGameboard']);
});

it('still opens screens in the column when the device is folded', async () => {
  const { column, goTo } = await openTablet();
  act(() => resize(411, 900));
  await goTo('Inbox');
  expect(column()).toEqual(['Inbox']);
  act(() => resize(1024, 768));
});

it('shares out the screen as it is held', async () => {
  const { tabletUIStore } = await openTablet();
  const hold = (width: number, height: number) => {
    tabletUIStore.setFullScreenDimensions({ width, height });
    const { homeWidth, homeHeight, sidePanelLeftMargin, shouldShowFab, shouldShowSidePanel } = tabletUIStore;
    const { gamesBesideBoardWidth } = tabletUIStore;
    return [homeWidth, homeHeight, sidePanelLeftMargin, shouldShowFab, shouldShowSidePanel, gamesBesideBoardWidth];
  };
  expect(hold(1024, 768)).toEqual([649, 768, 649, false, true, 375]);
  expect(hold(768, 1024)).toEqual([768, 1024, 393, true, false, 0]);
  expect(hold(800, 800)).toEqual([425, 800, 425, false, true, 0]);
});
