// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterAll, expect, it, vi } from 'vitest';
import { DomainStoreTypes } from '@/core/container';
import { phone } from '../../../../tools/test/player';
import { pass } from '../../../../tools/test/playInMemory';
import { play } from '../../../../tools/test/players';

afterAll(phone.server.close);

it('counts each look at a set with where it is from', async () => {
  const { app } = await play();
  const { ownedTilesets } = app.get(DomainStoreTypes.CustomTiles);
  const { OwnedTilesetCell } = await import('./OwnedTilesetCell');
  const { InventoryTaxonomy } = await import('@/features/economy');
  const count = vi.spyOn(InventoryTaxonomy, 'trackTilesetIconClicked');
  render(
    ownedTilesets.map((userData, place) => (
      <OwnedTilesetCell key={userData.tileset_id} userData={userData} place={place} />
    )),
  );
  for (const name of [/^Classic/, /^Coral/, /^Night/, /^Walnut/]) {
    await act(async () => void fireEvent.click(screen.getAllByRole('button', { name })[0]!));
    await act(() => pass(100));
  }
  expect(count.mock.calls).toEqual([
    ['default', 'owned', 'default'],
    ['tileset_coral', 'owned', 'iap_store'],
    ['tileset_night', 'owned', 'achievements'],
    ['tileset_walnut', 'owned', 'clubs'],
  ]);
});
