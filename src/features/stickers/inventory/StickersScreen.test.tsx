// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterAll, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { phone } from '../../../../tools/test/player';
import { pass, turn } from '../../../../tools/test/playInMemory';
import { play } from '../../../../tools/test/players';

phone.addFeatures('personal-goals', 'season-pass');
afterAll(phone.server.close);

const navigation = { isFocused: () => true, addListener: () => () => {} };

it('counts each look at a sticker and at its dialog, with where it is from', async () => {
  await phone.reset();
  turn('Goals', 'Maya’s progress', 'season');
  const { app } = await play();
  await pass(10 * kSecondInMillis);
  const { NavigationContext } = await import('@react-navigation/native');
  const { default: StickersScreen } = await import('./StickersScreen');
  render(
    <NavigationContext.Provider value={navigation as never}>
      <StickersScreen />
    </NavigationContext.Provider>,
  );
  const count = vi.spyOn(app.get(DomainStoreTypes.Analytics), 'count');
  const press = async (name: RegExp) => {
    count.mockClear();
    await act(async () => void fireEvent.click(screen.getAllByRole('button', { name })[0]!));
    await act(() => pass(kSecondInMillis));
    void app.get(ScreenStoreTypes.Dialog).dismissAll();
    return count.mock.calls.map(([{ attribute, family, genus, phylum }]) => [phylum, family, genus, attribute].join());
  };
  const looks = (what: string) => [`inventory_item_icon,${what}`, `inventory_icon_dialog,${what}`];
  expect(await press(/^View: On the wave/)).toEqual(looks('sticker_wave,locked,season_pass'));
  expect(await press(/^Splash/)).toEqual(looks('sticker_splash,owned,season_pass'));
  expect(await press(/^Hello/)).toEqual(looks('sticker_hi,owned,core'));
});
