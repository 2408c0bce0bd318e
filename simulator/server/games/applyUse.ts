import {
  kStoreHeatMapProductId,
  kStoreSwapPlusProductId,
  kStoreWordFinderProductId,
} from '@/core/catalogue/productIds';
import type { ExtraSwap } from '../../rules/extraSwaps';
import { isOnRack } from '../../rules/letters';
import type { Player } from '../players';
import { purseOf } from '../purses';
import { memory } from '../service';
import { isOfRivals, isOver, moverOf, positionOf, type Game } from './games';

type Use = {
  readonly product_identifier: string;
  /** The move that it is for. */
  readonly move_index?: number;
  readonly swap?: ExtraSwap;
  readonly swap_index?: number;
};

const fields: Readonly<Record<string, string>> = {
  [kStoreHeatMapProductId]: 'last_heat_map_move_index',
  [kStoreWordFinderProductId]: 'last_vision_move_index',
};

const swapsOf = ({ game_data }: Game) => (game_data.extra_swaps ?? []) as readonly ExtraSwap[];

/** The moves that a power-up was paid for. With other tiles it is another one. */
const paidMoves = memory(() => new Set<string>());
const indexOf = (game: Game, { move_index }: Use): number => move_index ?? game.moves.length;
const moveOf = (game: Game, player: Player, use: Use): string =>
  [use.product_identifier, player.id, game.id, indexOf(game, use), swapsOf(game).length].join();

/** Whether it was done before: networks repeat a request whose answer they have lost, and players have two devices. */
export const isKnownUse = (game: Game, player: Player, use: Use): boolean =>
  use.swap ? swapsOf(game).length > (use.swap_index ?? 0) : paidMoves.now.has(moveOf(game, player, use));

/** What a power-up changes in the game that it is used in; the fault of one that cannot be used there now. */
export function applyUse(game: Game, player: Player, use: Use): string | undefined {
  const { product_identifier, swap } = use;
  if (product_identifier === kStoreSwapPlusProductId && swap) return swapIn(game, player, swap);
  paidMoves.now.add(moveOf(game, player, use));
  const field = fields[product_identifier];
  // So that all devices of the player know, also where the use has waited for the network.
  if (field) game.game_data = { ...game.game_data, [field]: indexOf(game, use) };
  return undefined;
}

const supercharges = ['lrm3_swap_supercharge_classic', 'lrm3_swap_supercharge_sochal'];

function swapIn(game: Game, player: Player, { move_index, tiles, is_supercharged }: ExtraSwap): string | undefined {
  const { racks, turn, bag } = positionOf(game);
  const letters = String(tiles).split('');
  if (isOfRivals(game)) return 'Their players choose their tiles';
  if (isOver(game) || moverOf(game) !== player.id || move_index !== game.moves.length) return 'It is not their turn';
  if (letters.length > bag.length || !isOnRack(racks[turn], letters)) return 'These tiles cannot be swapped';
  const { bought } = purseOf(player);
  const paid = supercharges.find(id => bought.has(id));
  if (is_supercharged && !paid) return 'The supercharge is not paid';
  if (is_supercharged) bought.delete(paid!);
  const extra_swaps = [...swapsOf(game), { move_index, tiles, is_supercharged }];
  game.game_data = { ...game.game_data, extra_swaps };
  // What follows from the moves has changed with the tiles.
  game.moves = [...game.moves];
  return undefined;
}
