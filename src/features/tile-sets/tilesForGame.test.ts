import { afterAll, beforeEach, expect, it } from 'vitest';
import { DomainStoreTypes } from '@/core/container';
import { pass, playInMemory } from '../../../tools/test/playInMemory';
import { phone } from '../../../tools/test/player';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

it('offers the player’s own sets to the board, where they want to see any and the game has room for them', async () => {
  const { app, signIn } = await playInMemory();
  void signIn('Maya');
  await pass(5000);
  const { gameboard } = await import('@simulator/native/gameboard/theBoard');
  const { dataCache } = await import('@simulator/native/gameboard/dataCache');
  const offered = () => dataCache.now.equippableTilesets?.map(({ name }) => name);
  gameboard.open(5001);
  await pass(1000);
  expect(offered()).toEqual(['Classic', 'Coral', 'Night', 'Candy', 'Walnut', 'Lagoon', 'Moon rock']);
  void app.get(DomainStoreTypes.CustomTiles).setDisplayToggle(false);
  await pass(1000);
  expect(offered()).toEqual([]);
});
