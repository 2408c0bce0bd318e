// @vitest-environment jsdom
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes } from '@/core/container';
import { showApp } from '../../../tools/test/showApp';
import { type TestApp, TestPhone } from '../../../tools/test/TestPhone';

const phone = await TestPhone.create();
beforeEach(() => phone.reset());

async function openHome(prepare: Parameters<typeof showApp>[1]) {
  const shown = await showApp(phone, prepare);
  await shown.arrivesAt('PreAuthLogin');
  await shown.signIn();
  await shown.arrivesAt('GameList');
  return shown;
}

const tabs = () => screen.getAllByRole('tab').map(tab => tab.getAttribute('aria-label'));
function withClubs(isEnabled: boolean) {
  return (app: TestApp) => {
    const configStore = app.get(DomainStoreTypes.Config);
    const getBoolean = configStore.getBoolean.bind(configStore);
    vi.spyOn(configStore, 'getBoolean').mockImplementation(key =>
      key === 'GuildsEnabled' ? isEnabled : getBoolean(key),
    );
  };
}

it.each([
  ['lrm1', true, ['Games', 'Friends', 'Store', 'Inventory', 'Events']],
  ['lrm2', true, ['Games', 'Leaderboard', 'Friends', 'Store', 'Events']],
  ['lrm3', true, ['Games', 'Store', 'Events', 'Leaderboard', 'Clubs']],
  ['lrm3', false, ['Games', 'Store', 'Events', 'Leaderboard', 'Friends']],
])('gives the edition %s its tabs, with clubs: %s', async (edition, hasClubs, expected) => {
  await openHome({
    native: ({ RNBuildConfig }) => Object.assign(RNBuildConfig!, { edition }),
    app: withClubs(hasClubs),
  });
  expect(tabs()).toEqual(expected);
});

it.each([
  [true, 'Games'],
  [false, 'Friends'],
])(
  'shows a screen that is registered as a tab and for the stack where the edition has it: %s',
  async (hasClubs, tab) => {
    const { arrivesAt, navigationService } = await openHome({
      app: async app => {
        withClubs(hasClubs)(app);
        const { routes } = await import('../navigation/routes');
        const load = async () => ({ default: () => null });
        routes.register('Home', { Social: { load } });
        routes.register('LoggedIn', { Social: { load } });
      },
    });
    await act(() => navigationService.navigate({ routeName: 'Social' }));
    await arrivesAt('Social');
    const options = { selected: true, hidden: true };
    expect(screen.getByRole('tab', options).getAttribute('aria-label')).toBe(tab);
  },
);

it('builds a tab on its first visit, keeps it, and leads back to the games', async () => {
  const load = vi.fn(async () => ({ default: () => <input aria-label="Look for a bundle" /> }));
  const { navigationService } = await openHome({
    app: async () => (await import('../navigation/routes')).routes.register('Home', { Store: { load } }),
  });
  expect(load).not.toHaveBeenCalled();

  // Right after the sign-in a press waits until it is known whether the player has something to answer first.
  const openTab = async (name: string) => {
    await act(async () => void fireEvent.click(screen.getByRole('tab', { name })));
    await screen.findByRole('tab', { name, selected: true });
  };
  await openTab('Store');
  fireEvent.change(await screen.findByRole('textbox'), { target: { value: 'coins' } });
  await openTab('Events');
  await openTab('Store');
  expect(screen.getByRole<HTMLInputElement>('textbox').value).toBe('coins');
  expect(load).toHaveBeenCalledOnce();

  expect(navigationService.isOnHomeScreen()).toBe(true);
  await act(async () => void fireEvent.keyDown(document, { key: 'Escape' }));
  expect(navigationService.currentRoute).toBe('GameList');
});

it('keeps clear of the system’s bars wherever they move', async () => {
  let bars = { top: 24, bottom: 0 };
  await openHome({ native: ({ RNDeviceInfo }) => Object.assign(RNDeviceInfo!, { getSafeArea: () => bars }) });
  const roomBelow = () => screen.getByRole('tablist').parentElement!.style.paddingBottom;
  expect(roomBelow()).toBe('0px');
  bars = { top: 47, bottom: 34 };
  act(() => void window.dispatchEvent(new Event('resize')));
  expect(roomBelow()).toBe('24px');
});
