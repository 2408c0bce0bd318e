// @vitest-environment jsdom
import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { runInAction } from 'mobx';
import type { ReactNode } from 'react';
import { expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { profileTabs } from '../slots';
import { TabbedProfileScreenTab } from '../TabbedProfileScreenTab';
import TabbedProfileScreen from './TabbedProfileScreen';

vi.mock('./MyProfileScreen', () => ({ MyProfileScreen: () => <p>Who I am</p> }));
DependencyContainer.override(DomainStoreTypes.Analytics, { count: () => {} }).override(DomainStoreTypes.Connectivity, {
  isOnline: true,
});

/** Draws the screen, and under it what it puts into its header. */
function open(params?: object) {
  let header: (() => ReactNode) | undefined;
  const setOptions = ({ headerTitle }: { headerTitle?: () => ReactNode }) => (header = headerTitle ?? header);
  const draw = () => (
    <NavigationContext.Provider value={{ setOptions } as never}>
      <NavigationRouteContext.Provider value={{ key: 'profile', name: 'TabbedProfile', params }}>
        <TabbedProfileScreen />
        {header?.()}
      </NavigationRouteContext.Provider>
    </NavigationContext.Provider>
  );
  const { rerender, unmount } = render(draw());
  rerender(draw());
  return { hasTabs: () => header !== undefined, refresh: () => rerender(draw()), unmount };
}

it('has tabs only where there is more than the profile, and opens the one that a link or its opener names', () => {
  const alone = open({ initialTab: TabbedProfileScreenTab.Inventory });
  expect([alone.hasTabs(), screen.queryByText('Who I am') !== null]).toEqual([false, true]);
  alone.unmount();

  const { Inventory, Profile } = TabbedProfileScreenTab;
  const Page = () => <p>What I have</p>;
  runInAction(() => profileTabs.register({ tab: Inventory, title: () => 'Things', isShown: () => true, Page }));
  open({ tabKey: Profile, initialTab: Inventory }).unmount();
  const { refresh } = open({ initialTab: Inventory });
  screen.getByText('What I have');
  act(() => void fireEvent.click(screen.getByRole('tab', { name: 'Profile' })));
  refresh();
  screen.getByText('Who I am');
});
