import { observer } from 'mobx-react-lite';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { useDependency } from '@/ui/hooks/useDependency';
import { TileLetter } from './TileLetter';

const kUsualSize = 70;

/** A tile of a set with the first letter of its name, as the inventory shows it. */
export const TilePicture = observer(function TilePicture({
  tilesetId,
  size = kUsualSize,
}: {
  tilesetId: string;
  size?: number | undefined;
}) {
  const customTilesStore = useDependency(DomainStoreTypes.CustomTiles);
  const name = customTilesStore.getNameForTileset(customTilesStore.getStaticDataForTileset(tilesetId));
  return <TileLetter customTilesetId={tilesetId} letter={name.charAt(0)} value={1} tileSize={size} />;
});
