// @vitest-environment jsdom
import { act, waitFor } from '@testing-library/react';
import { observable, runInAction } from 'mobx';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { HudWithRewardDrawerEvent } from '@/core/events/HudWithRewardDrawerEvent';
import { NavigationEvent } from '@/core/events/NavigationEvent';
import { showApp } from '../../../tools/test/showApp';
import { TestPhone } from '../../../tools/test/TestPhone';
import type { NavigationRouteName } from '../navigation/NavigationRouteName';
import { getDeepLinkInfo } from './DeepLinkInfo';

const phone = await TestPhone.create();
phone.addFeatures('chat');
afterAll(phone.server.close);
beforeEach(() => phone.reset());

/** Settings and the solo ladder stand in for screens that lie over the tabs. */
async function addScreens() {
  const { routes } = await import('../navigation/routes');
  const load = async () => ({ default: () => null });
  routes.register('LoggedIn', { Settings: { load }, SoloChallengeLadder: { load } });
}

async function openSignedIn() {
  const { app, arrivesAt, navigationService, signIn } = await showApp(phone, { app: addScreens });
  await arrivesAt('PreAuthLogin');
  await signIn();
  await arrivesAt('GameList');
  const announced: unknown[] = [];
  const listener = (route: unknown) => void announced.push(route);
  return {
    app,
    navigationService,
    /** Follows a link from a screen. Answers all that the player sees on the way. */
    follow: async (from: NavigationRouteName, query: string) => {
      await act(() => navigationService.navigate({ routeName: from }));
      const eventEmitterService = app.get(ServiceTypes.EventEmitter);
      eventEmitterService.addListener(NavigationEvent.Navigate, listener);
      const link = `https://www.lorimo.example/?qv_action=navigate&${query}`;
      const followed = vi.fn();
      void app.get(ScreenStoreTypes.DeepLink).handleLink(link).then(followed);
      await waitFor(() => expect(followed).toHaveBeenCalled());
      return announced;
    },
  };
}

it.each<[NavigationRouteName, string, NavigationRouteName[]]>([
  ['Settings', 'qv_screen=solo_series_ladder', ['GameList', 'SoloChallengeLadder']],
  ['Settings', 'qv_screen=solo_series_ladder&qv_disable_dismiss=true', ['GameList', 'SoloChallengeLadder']],
  ['Settings', 'qv_screen=solo_series_ladder&qv_disable_dismiss=true&qv_present_modal=true', ['SoloChallengeLadder']],
  ['Settings', 'qv_screen=solo_series_ladder&qv_stay_on_current_screen=true', ['SoloChallengeLadder']],
  ['Settings', 'qv_screen=leaderboard', ['GameList', 'Leaderboard']],
  ['Store', 'qv_screen=leaderboard', ['Leaderboard']],
  ['Leaderboard', 'qv_screen=leaderboard&qv_tab=global&qv_disable_dismiss=true', []],
  ['Settings', 'qv_screen=games_list', ['GameList']],
  // It is there before the sign-in too.
  ['DebugMenu', 'qv_screen=leaderboard', ['GameList', 'Leaderboard']],
])('leads from %s by %s over %j', async (from, query, way) => {
  const { follow, navigationService } = await openSignedIn();
  expect(await follow(from, query)).toEqual(way);
  const { info } = getDeepLinkInfo(navigationService.navigator!.getCurrentRoute());
  expect(info.link).toContain(query);
});

it('opens the chat that it names over another one', async () => {
  const { app, navigationService } = await openSignedIn();
  const params = () => navigationService.navigator!.getCurrentRoute()?.params;
  const opponent = () => app.get(DomainStoreTypes.Game).getGame(5003)?.opponent;
  await waitFor(() => expect(opponent()).toBeDefined());
  await act(() => navigationService.navigate({ routeName: 'Conversation', params: { gameId: 5001, userId: 102 } }));
  await waitFor(() => expect(params()).toMatchObject({ gameId: 5001 }));
  const link = 'https://www.lorimo.example/?qv_action=chat&qv_game_id=5003&qv_stay_on_current_screen=true';
  await act(() => app.get(ScreenStoreTypes.DeepLink).handleLink(link));
  await waitFor(() => expect(params()).toMatchObject({ gameId: 5003, userId: opponent()!.id }));
});

it('leads where the last link leads, of all that have waited for the sign-in', async () => {
  const { app, arrivesAt, navigationService, signIn } = await showApp(phone, { app: addScreens });
  await arrivesAt('PreAuthLogin');
  const followed = vi.fn();
  for (const screen of ['solo_series_ladder', 'leaderboard']) {
    const link = `https://www.lorimo.example/?qv_action=navigate&qv_screen=${screen}`;
    void app.get(ScreenStoreTypes.DeepLink).handleLink(link).then(followed);
  }
  await signIn();
  await waitFor(() => expect(followed).toHaveBeenCalledTimes(2));
  expect(navigationService.currentRoute).toBe('Leaderboard');
});

it.each([
  ['your_turn', ['closed']],
  ['rewards_drawer', []],
])('closes the reward drawer unless the link is meant for it: %s', async (section, expected) => {
  const { app, follow } = await openSignedIn();
  const drawer = observable({ drawerState: 'Open' });
  const heard: string[] = [];
  const { DependencyContainer } = await import('@/core/container/DependencyContainer');
  DependencyContainer.override(ScreenStoreTypes.RewardDrawer, drawer as never);
  app.get(ServiceTypes.EventEmitter).addListener(HudWithRewardDrawerEvent.CloseDrawer, () => {
    heard.push('closed');
    runInAction(() => (drawer.drawerState = 'Closed'));
  });
  await follow('GameList', `qv_screen=games_list&qv_games_list_section=${section}`);
  expect(heard).toEqual(expected);
});
