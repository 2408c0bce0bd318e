import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { CoinProductType } from '@/features/economy';
import { EarnableCategory, type EarnableSource } from '@/features/inventory';
import { CustomTileUserDataModel, kUsualTarget } from '../models/CustomTileUserDataModel';
import { showTileset } from './showTileset';

const tiles = () => DependencyContainer.get(DomainStoreTypes.CustomTiles);

/** Sets of live events that the player has not begun. The others are told by their features. */
export const earnableTilesets: EarnableSource = {
  name: 'tile_events',
  category: EarnableCategory.LimitedTime,
  goods: type => {
    if (type !== CoinProductType.Tileset) return [];
    const { productMap } = DependencyContainer.get(DomainStoreTypes.Economy);
    return tiles().allTilesetStaticData.flatMap(tileset => {
      const { tileset_id } = tileset;
      const product = productMap.get(tileset_id);
      const isOffered = tileset.isFeatureEarnedTile && !tileset.isExpired && !tiles().hasBegunTileset(tileset_id);
      if (!product || !isOffered) return [];
      return { product, timeLeft: () => tileset.timeRemaining, show: () => showTileset(recordOf(tileset_id)) };
    });
  },
};

/** As the dialog of a set wants it: of what is not begun there is no record. */
const recordOf = (tileset_id: string): CustomTileUserDataModel =>
  tiles().getUserDataForTileset(tileset_id) ??
  CustomTileUserDataModel.create({
    tileset_id,
    collection_progress: 0,
    collection_target: tiles().getStaticDataForTileset(tileset_id)?.collection_target ?? kUsualTarget,
    completed_at: -1,
  });
