// @vitest-environment jsdom
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterAll, afterEach, beforeEach, expect, it, vi } from 'vitest';
import { ScreenStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { phone } from '../../../../tools/test/player';
import { pass, turn } from '../../../../tools/test/playInMemory';
import { play } from '../../../../tools/test/players';

phone.addFeatures('achievements', 'collections', 'personal-goals', 'season-pass', 'store');
beforeEach(() => phone.reset());
afterEach(cleanup);
afterAll(phone.server.close);

const navigation = { isFocused: () => true, addListener: () => () => {}, setParams: () => {} };
const ofLevels = ['View: Gilded', 'View: Feather', 'View: Crown'];

/** Opens the screen for players with these variables of the inventory's experiment. */
async function open(Variables: object) {
  turn('Experiments', 'Name', { name: 'Inventory', fields: { Variables } });
  const { app } = await play();
  await pass(10 * kSecondInMillis);
  const { NavigationContext } = await import('@react-navigation/native');
  const { default: ProfileFramesScreen } = await import('./ProfileFramesScreen');
  render(
    <NavigationContext.Provider value={navigation as never}>
      <ProfileFramesScreen />
    </NavigationContext.Provider>,
  );
  return app;
}

it.each([
  [true, ['View: Orbit', 'Claim: Tide', 'View: Ember', 'View: Otto’s hug', ...ofLevels]],
  [false, ofLevels],
])('lists the frames to earn, and only those of levels without the season’s: %s', async (hasSeason, expected) => {
  turn('Goals', 'Maya’s progress', 'season');
  await open({ profile_frame_season_pass: hasSeason });
  const names = screen.getAllByRole('button', { name: /^(View|Claim)/ }).map(each => each.getAttribute('aria-label'));
  expect(names).toEqual(expected);
});

it('counts the frames that the old screen sells as sold on the profile', async () => {
  const app = await open({ enabled: false });
  const purchase = vi.spyOn(app.get(ScreenStoreTypes.Store), 'purchasePackage').mockResolvedValue(false as never);
  await act(() => pass(kSecondInMillis));
  fireEvent.click(screen.getAllByRole('button', { name: /300/ })[0]!);
  await act(() => pass(kSecondInMillis));
  expect(purchase.mock.calls.map(([, , place]) => place)).toEqual(['profile']);
});
