import { kStoreTileBoostPowerupProductId } from '@/core/catalogue/productIds';
import type { TileBoost } from '../../rules/boost';
import type { Player } from '../players';
import { purseOf, tellPurse } from '../purses';
import { configured } from '../services/config';
import { isSoloGame } from '../solo/soloGames';
import type { Draft, Game } from './games';

/** What a piece adds to the word that was sent with one. Nothing outside ladders, nor for players who own none. */
export function boostFor(player: Pick<Player, 'id'>, game: Game, { data }: Draft): TileBoost | undefined {
  if (!data?.tile_boost || !isSoloGame(game)) return undefined;
  if (!purseOf(player).items.get(kStoreTileBoostPowerupProductId)?.uses) return undefined;
  return { points: configured<number>('TileBoostPointsPerTile'), tiles: configured<number>('TileBoostNumTiles') };
}

/** It goes with the word: one that is sent again costs no second piece. */
export function takeBoost(player: Player): void {
  const item = purseOf(player).items.get(kStoreTileBoostPowerupProductId);
  if (item?.uses) item.uses -= 1;
  tellPurse(player);
}
