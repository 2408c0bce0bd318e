import { kStoreHeatMapProductId, kStoreWordFinderProductId } from '@/core/catalogue/productIds';
import type { Game } from './games';

const fields: Readonly<Record<string, string>> = {
  [kStoreHeatMapProductId]: 'last_heat_map_move_index',
  [kStoreWordFinderProductId]: 'last_vision_move_index',
};

/** So that all devices of the player know, also where the use has waited for the network. */
export function noteUse(game: Game, productId: string): void {
  const field = fields[productId];
  if (field) game.game_data = { ...game.game_data, [field]: game.moves.length };
}
