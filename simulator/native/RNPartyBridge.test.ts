/*
 * Checks that going to a party match empties the tile set which an earlier game left in the
 * board's data cache.
 */
import { expect, it } from 'vitest';
import { dataCache } from './gameboard/dataCache';
import partyBridge from './RNPartyBridge';

it('begins a match without the tiles that were chosen for the last game', () => {
  dataCache.merge({ localUserTilesetModel: { id: 'tileset_walnut', rack_image_uri: 'racktile://tileset_walnut' } });
  partyBridge.navigateToPartyGame?.();
  expect(dataCache.now.localUserTilesetModel).toBeNull();
});
