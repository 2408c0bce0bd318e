// @vitest-environment jsdom
import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react';
import { observable, runInAction } from 'mobx';
import { expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import GuildsTab from './GuildsTab';
import './texts/clubTexts';

// Vitest lifts this above the imports, so the tab already gets the stub. The list of clubs plays
// no part here, only the tabs above it.
vi.mock('./discover/GuildsDiscover', () => ({ GuildsDiscover: () => null }));

/**
 * Just enough for the navigation hooks. The route below has no params, so no tab is chosen from
 * outside.
 */
const navigation = { isFocused: () => true, addListener: () => () => {}, setParams: () => {} };

it('offers other clubs only once it is known that the player has none', () => {
  const membership = { told: { isAwaited: true } };
  // It has to be observable: the change to hasNoGuild further down renders the tab again only
  // because its observers read it from here.
  const guilds = observable({ currentGuild: undefined, hasNoGuild: false, membership });
  DependencyContainer.override(DomainStoreTypes.Guilds, guilds as never);
  DependencyContainer.override(DomainStoreTypes.User, { loggedInUser: {} } as never);
  DependencyContainer.override(DomainStoreTypes.Connectivity, { isOnline: true });
  DependencyContainer.override(ScreenStoreTypes.NotificationBadge, { initialized: false } as never);
  render(
    <NavigationContext.Provider value={navigation as never}>
      <NavigationRouteContext.Provider value={{ key: 'clubs', name: 'Guilds' }}>
        <GuildsTab />
      </NavigationRouteContext.Provider>
    </NavigationContext.Provider>,
  );
  const tabs = () => screen.queryAllByRole('tab').map(({ textContent }) => textContent);
  // No club and hasNoGuild still false means that the answer is awaited, which must not look like
  // having none.
  expect(tabs()).toEqual([]);
  // The braces of void keep the assignment's value from being returned, and act lets React finish
  // rendering before the tabs are read.
  act(() => runInAction(() => void (guilds.hasNoGuild = true)));
  expect(tabs()).toEqual(['Find one', 'Start one']);
});
