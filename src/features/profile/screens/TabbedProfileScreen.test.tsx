// @vitest-environment jsdom
import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { profileTabs } from '../slots';
import { tabbedProfileOptions } from '../tabbedProfileOptions';
import { TabbedProfileScreenTab } from '../TabbedProfileScreenTab';
import TabbedProfileScreen from './TabbedProfileScreen';

vi.mock('./MyProfileScreen', () => ({ MyProfileScreen: () => <p>Who I am</p> }));
DependencyContainer.override(DomainStoreTypes.Analytics, { count: () => {} }).override(DomainStoreTypes.Connectivity, {
  isOnline: true,
});

/** Draws the screen, and under it the title of its header. */
function open(params?: object) {
  const { headerTitle } = tabbedProfileOptions({ route: {} });
  const Title = observer(headerTitle as () => ReactNode);
  const { unmount } = render(
    <NavigationContext.Provider value={{ setOptions() {} } as never}>
      <NavigationRouteContext.Provider value={{ key: 'profile', name: 'TabbedProfile', params }}>
        <TabbedProfileScreen />
        <Title />
      </NavigationRouteContext.Provider>
    </NavigationContext.Provider>,
  );
  return { hasTabs: () => screen.queryByRole('tab') !== null, unmount };
}

it('has tabs only where there is more than the profile, and opens the one that a link or its opener names', async () => {
  const alone = open({ initialTab: TabbedProfileScreenTab.Inventory });
  expect([alone.hasTabs(), screen.queryByText('Who I am') !== null]).toEqual([false, true]);
  alone.unmount();

  const { Inventory, Profile } = TabbedProfileScreenTab;
  const Page = () => <p>What I have</p>;
  runInAction(() => profileTabs.register({ tab: Inventory, title: () => 'Things', isShown: () => true, Page }));
  open({ tabKey: Profile, initialTab: Inventory }).unmount();
  open({ initialTab: Inventory });
  screen.getByText('What I have');
  await waitFor(() => screen.getByRole('tab', { name: 'Profile' }));
  act(() => void fireEvent.click(screen.getByRole('tab', { name: 'Profile' })));
  screen.getByText('Who I am');
});
