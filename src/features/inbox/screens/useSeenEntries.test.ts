// @vitest-environment jsdom
import { renderHook } from '@testing-library/react';
import { afterAll, expect, it, vi } from 'vitest';
import { ServiceTypes } from '@/core/container';
import { phone } from '../../../../tools/test/player';

afterAll(phone.server.close);

it('marks for the player who has looked at them, not for the next one', async () => {
  const localStorageService = (await phone.launch()).get(ServiceTypes.LocalStorage);
  const { useSeenEntries } = await import('./useSeenEntries');
  const markAsSeen = vi.fn();
  // Mounts the hook, brings one entry into view and returns the unmount, so calling the result
  // means leaving the inbox.
  const look = (id: string) => {
    const { result, unmount } = renderHook(() =>
      useSeenEntries<string>({ idOf: each => each, onView: () => {}, markAsSeen }),
    );
    result.current({ viewableItems: [{ item: id }] });
    return unmount;
  };
  // Leaves at once, with the same player still there: this mark must arrive.
  look('mine')();
  const leave = look('the last player’s');
  // The player goes between the look and the unmount, so the second id must not be marked.
  localStorageService.letPlayerGo();
  leave();
  expect(markAsSeen.mock.calls).toEqual([['mine']]);
});
