// @vitest-environment jsdom
import { cleanup, render, screen } from '@testing-library/react';
import { afterAll, afterEach, beforeEach, expect, it } from 'vitest';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { phone } from '../../../../tools/test/player';
import { pass, turn } from '../../../../tools/test/playInMemory';
import { play } from '../../../../tools/test/players';

phone.addFeatures('achievements', 'collections', 'personal-goals', 'season-pass');
beforeEach(() => phone.reset());
afterEach(cleanup);
afterAll(phone.server.close);

const navigation = { isFocused: () => true, addListener: () => () => {}, setParams: () => {} };
const ofLevels = ['View: Gilded', 'View: Feather', 'View: Crown'];

it.each([
  [true, ['View: Orbit', 'Claim: Tide', 'View: Ember', 'View: Otto’s hug', ...ofLevels]],
  [false, ofLevels],
])('lists the frames to earn, and only those of levels without the season’s: %s', async (hasSeason, expected) => {
  turn('Goals', 'Maya’s progress', 'season');
  const fields = { Variables: { profile_frame_season_pass: hasSeason } };
  turn('Experiments', 'Name', { name: 'Inventory', fields });
  await play();
  await pass(10 * kSecondInMillis);
  const { NavigationContext } = await import('@react-navigation/native');
  const { default: ProfileFramesScreen } = await import('./ProfileFramesScreen');
  render(
    <NavigationContext.Provider value={navigation as never}>
      <ProfileFramesScreen />
    </NavigationContext.Provider>,
  );
  const names = screen.getAllByRole('button', { name: /^(View|Claim)/ }).map(each => each.getAttribute('aria-label'));
  expect(names).toEqual(expected);
});
