/*
 * Turns the tileset that the data cache holds for either side into a class name and style for
 * tiles. The two hooks differ only in the side they read, and both draw again when that tileset
 * changes.
 */
import { useSyncExternalStore, type CSSProperties } from 'react';
import { dataCache, tilePicture, type Tileset } from '../dataCache';

/** How a player's tiles look: nothing for the usual ones. */
export interface TileLook {
  readonly className: string;
  readonly style: CSSProperties;
}

const usual: TileLook = { className: '', style: {} };

function lookOf(tileset: Tileset | null | undefined): TileLook {
  const picture = tilePicture(tileset?.rack_image_uri);
  // Without a picture the tileset's text colour is left out too.
  if (!picture) return usual;
  // The cast is needed because React's style type does not know custom properties.
  const style = { '--picture': `url(${picture})`, '--letter': tileset?.text_color } as CSSProperties;
  return { className: 'styled', style };
}

type Side = 'localUserTilesetModel' | 'opponentTilesetModel';

const useTileset = (side: Side) => useSyncExternalStore(dataCache.subscribe, () => dataCache.now[side]);

/** The player's own tiles, and those of everybody else. */
export const useOwnTileLook = (): TileLook => lookOf(useTileset('localUserTilesetModel'));
export const useOpponentTileLook = (): TileLook => lookOf(useTileset('opponentTilesetModel'));
