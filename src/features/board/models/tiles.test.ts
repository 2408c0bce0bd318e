import { NativeModules } from 'react-native';
import { afterEach, expect, it } from 'vitest';
import { GameModel } from '@/features/games';
import {
  createEquippableTilesetData,
  createEquippedTilesetData,
  getCustomTileIdForGameType,
} from './GameboardCustomTilesUtils';
import { CustomTileRarity } from './tilesets';

const build = NativeModules.RNBuildConfig as { platform: string };
const { platform: usual } = build;
afterEach(() => void (build.platform = usual));

const tileset = {
  tileset_id: 'oak',
  rarity: CustomTileRarity.Premium,
  text_color: '#111111',
  tile_color_intervals: [],
  meld_texture: 'bark',
};

it.each([
  ['android', 'racktile://oak', 'meldtexture://bark'],
  ['ios', 'tileset::oak/CustomTileset32BitRGBAFormat', 'tileset::oak/CustomTilesetTexture32BitRGBAFormat'],
])('names the pictures as the native part of %s does', (platform, rack_image_uri, meld_image_uri) => {
  build.platform = platform;
  const data = { id: 'oak', rack_image_uri, text_color: '#111111', meld_image_uri };
  expect(JSON.parse(JSON.stringify(createEquippedTilesetData(tileset)))).toEqual(data);
  expect(createEquippableTilesetData(tileset, 'Oak', 'rare')).toMatchObject({ inventory_image_uri: rack_image_uri });
});

it.each([
  ['the game’s own tiles first', 'Classic', { localPlayerTileset: 'a', opponentTileset: 'b' }, ['a', 'b']],
  ['then the equipped ones', 'Classic', { users: [{ custom_tileset_id: 'c' }] }, ['mine', 'c']],
  ['the usual ones in a daily challenge', 'DailyChallenge', { localPlayerTileset: 'a' }, ['default', 'default']],
] as const)('plays with %s', (_, type, game, expected) => {
  const idOf = (isLocalPlayer: boolean) =>
    getCustomTileIdForGameType(type, Object.assign(new GameModel(), game), 'mine', isLocalPlayer);
  expect([idOf(true), idOf(false)]).toEqual(expected);
});
