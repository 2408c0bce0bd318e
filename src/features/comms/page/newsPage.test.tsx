// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterAll, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { phone } from '../../../../tools/test/player';
import { pass, turn } from '../../../../tools/test/playInMemory';
import { play } from '../../../../tools/test/players';
import { CommsModuleType as Type } from '../models/CommsModule';

// The simulated phone's server is shared by these tests and is closed once, after the last of
// them.
afterAll(phone.server.close);

const kSorry = 'This page won’t open right now. Please try again later.';
/**
 * Moves the test's clock inside act, so that the React updates set off by timers are done before
 * the next check.
 */
const seconds = (count: number) => act(() => pass(count * kSecondInMillis));

/**
 * Starts the whole app, waits for the game list, and opens a news page from the given
 * configuration. The page has had one second when this returns, well within the three-second load
 * limit set here.
 */
async function open(configuration: object) {
  await phone.reset();
  turn('News', 'Dialogs', false);
  // Has to be set before the game starts below, so that the app begins with the short limit.
  turn('Configuration', 'Key', { name: 'CommsScreenLoadTimeoutSeconds', fields: { Value: 3 } });
  const { app } = await play();
  const { App } = await import('@/app/App');
  await act(async () => void render(<App />));
  await seconds(5);
  const route = () => app.get(ServiceTypes.Navigation).currentRoute;
  expect(route()).toBe('GameList');
  // The spy is in place before the page opens, so a loaded report that comes at once is not
  // missed.
  const counted = vi.spyOn(app.get(DomainStoreTypes.Analytics), 'count');
  void app.get(ScreenStoreTypes.Comms).showCommsScreenFromJSON(JSON.stringify(configuration), 'debug');
  await seconds(1);
  expect(route()).toBe('CommsChannel');
  return {
    route,
    // Counts the reports so far, so it can be asked again after more time has passed.
    timesLoaded: () =>
      counted.mock.calls.filter(([{ kingdom, phylum }]) => kingdom === 'comms_channel' && phylum === 'loaded').length,
  };
}

it('is whole when each of its parts and the room between them are there, and stays', async () => {
  // The modules are given as JSON text here and as a plain array in the next test; the page has to
  // take both.
  const modules = JSON.stringify([
    { moduleType: Type.Text, text: 'Hello', de: { text: 'Hallo' } },
    { moduleType: Type.Button, buttonText: 'dialog_ok' },
  ]);
  // With a margin and two modules there are five parts to wait for: two modules and three spacers.
  const { timesLoaded } = await open({ modules, unjustifiedVerticalMargin: 12 });
  // The second round ends six seconds after opening, past the limit of three. The page must still
  // stand, and must have been reported once, not again.
  for (const wait of [1, 4]) {
    await seconds(wait);
    expect([screen.queryByText(kSorry), timesLoaded()]).toEqual([null, 1]);
    expect(screen.getByText('Hello')).toBeTruthy();
    expect(screen.getByText('OK')).toBeTruthy();
  }
});

// The unknown kind is not drawn but still counted among the parts, so the page never becomes
// whole. After five seconds the limit has passed: the player is back on the game list with the
// message, and no load was reported.
it('leads home with a word when a part never comes', async () => {
  const { route, timesLoaded } = await open({
    modules: [{ moduleType: Type.Text, text: 'Hello' }, { moduleType: 'CommsHologramModule' }],
  });
  await seconds(4);
  expect(screen.getByText(kSorry)).toBeTruthy();
  expect([route(), timesLoaded()]).toEqual(['GameList', 0]);
});

it('can be left at any time, and is not missed then', async () => {
  const { route } = await open({ modules: [{ moduleType: Type.Video, source: '' }] });
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  await seconds(1);
  expect(route()).toBe('GameList');
  // These seconds carry the clock past the load limit, to show that a page already closed does not
  // bring up the message later.
  await seconds(4);
  expect(screen.queryByText(kSorry)).toBeNull();
});
