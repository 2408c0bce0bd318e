import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { TileLetter } from './TileLetter';

const kUsualSize = 70;

interface TilePictureProps {
  tilesetId: string;
  /** Tiles that stand in a row spell a word. One that stands alone has the first letter of its set's name. */
  place?: number | undefined;
  size?: number | undefined;
}

/** A tile of a set, as the inventory shows it. */
export const TilePicture = observer(function TilePicture({ tilesetId, place, size = kUsualSize }: TilePictureProps) {
  const customTilesStore = DependencyContainer.get(DomainStoreTypes.CustomTiles);
  const name = customTilesStore.nameOfTileset(tilesetId);
  const [letter, value = 1] = place === undefined ? [name.charAt(0)] : tileAt(place);
  return <TileLetter customTilesetId={tilesetId} letter={letter} value={value} tileSize={size} />;
});

/** The word begins again where there are more tiles than letters. */
function tileAt(place: number): readonly [letter: string, value: number] {
  const tiles = loc('tile_styles_word').split(' ');
  const tile = tiles[place % tiles.length]!;
  return [tile.charAt(0), Number(tile.slice(1))];
}
