import { GameType } from '@/core/bridge/GameType';
import { isAndroid } from '@/core/build/isAndroid';
import type { GameModel } from '@/features/games';
import { AccentColors, NeutralColors } from '@/ui/theme/tokens';
import { CustomTileRarity, kDefaultTilesetId, type Tileset } from './tilesets';

/** The pictures of a tileset. */
export enum CustomTileImageType {
  /** Lies over the tiles of a word. */
  Meld = 'meld',
  Particle = 'particle',
  Rack = 'rack',
}

type Address = (tileset: Tileset) => string;

const onAndroid: Readonly<Record<CustomTileImageType, Address>> = {
  [CustomTileImageType.Meld]: ({ meld_texture }) => `meldtexture://${meld_texture}`,
  [CustomTileImageType.Particle]: ({ particle_texture }) => `particletexture://${particle_texture}`,
  [CustomTileImageType.Rack]: ({ tileset_id }) => `racktile://${tileset_id}`,
};

const format =
  (name: string): Address =>
  ({ tileset_id }) =>
    `tileset::${tileset_id}/${name}`;

const onIOS: typeof onAndroid = {
  [CustomTileImageType.Meld]: format('CustomTilesetTexture32BitRGBAFormat'),
  [CustomTileImageType.Particle]: format('CustomTilesetParticle32BitRGBAFormat'),
  [CustomTileImageType.Rack]: format('CustomTileset32BitRGBAFormat'),
};

/** The address at which the native part finds a tileset's picture. */
export function createCustomTileImageURI(tileset: Tileset, type: CustomTileImageType): string {
  const address = (isAndroid() ? onAndroid : onIOS)[type];
  if (address) return address(tileset);
  const place = `GameboardCustomTilesUtils.createCustomTileImageURI (${isAndroid() ? 'Android' : 'iOS'})`;
  throw new Error(`${place}: ${String(type)} is not a valid CustomTileImageType`);
}

/** The tiles with which a player plays, for the board. */
export const createEquippedTilesetData = (tileset: Tileset) => ({
  id: tileset.tileset_id,
  rack_image_uri: createCustomTileImageURI(tileset, CustomTileImageType.Rack),
  text_color: tileset.text_color,
  ...(tileset.tile_color_intervals?.length && { tile_color_intervals: tileset.tile_color_intervals }),
  tile_colors: tileset.tile_colors,
  ...(tileset.meld_texture && { meld_image_uri: createCustomTileImageURI(tileset, CustomTileImageType.Meld) }),
  ...(tileset.particle_texture && {
    meld_particle_image_uri: createCustomTileImageURI(tileset, CustomTileImageType.Particle),
  }),
});

/** Tiles that the player may equip, for the board's inventory. */
export const createEquippableTilesetData = (tileset: Tileset, name: string, rarity: string) => ({
  id: tileset.tileset_id,
  inventory_image_uri: createCustomTileImageURI(tileset, CustomTileImageType.Rack),
  name,
  rarity,
  rarity_text_color: tileset.rarity === CustomTileRarity.Premium ? AccentColors.aubergine : NeutralColors.slateFeather,
});

const gamesWithOwnTiles: readonly (GameType | undefined)[] = [
  GameType.Classic,
  GameType.FastPlay,
  GameType.SoloSeries,
  GameType.WordRivals,
];

/** In the others everybody plays with the usual tiles. */
export const hasOwnTiles = (gameType: GameType | undefined): boolean => gamesWithOwnTiles.includes(gameType);

/** The tiles with which a player plays in a game. */
export function getCustomTileIdForGameType(
  gameType: GameType | undefined,
  game: GameModel | undefined,
  fallbackId: string,
  isLocalPlayer: boolean,
): string {
  if (!hasOwnTiles(gameType)) return kDefaultTilesetId;
  const own = isLocalPlayer ? game?.localPlayerTileset : game?.opponentTilesetId;
  return String(own || fallbackId);
}
