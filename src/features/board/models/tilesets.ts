import { MainColors, tiles } from '@/ui/theme/tokens';

export enum CustomTileRarity {
  Common = 'common',
  Deluxe = 'deluxe',
  Premium = 'premium',
  Default = 'default',
}

/** How a player's tiles look, as the server describes it. */
export interface Tileset {
  readonly tileset_id: string;
  readonly rarity: CustomTileRarity;
  readonly text_color: string;
  readonly tile_colors?: unknown;
  readonly tile_color_intervals?: readonly unknown[] | undefined;
  readonly meld_texture?: string | undefined;
  readonly particle_texture?: string | undefined;
}

export const kDefaultTilesetId = 'default';

/** The usual tiles, with which everybody begins. */
export const kDefaultTileset: Tileset = {
  tileset_id: kDefaultTilesetId,
  rarity: CustomTileRarity.Default,
  text_color: MainColors.tileLetter,
  tile_colors: [tiles.own.top, tiles.own.bottom],
};
