import { compareStructural, computed } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { type BoardData, createEquippableTilesetData, hasOwnTiles } from '@/features/board';

const board = () => DependencyContainer.get(ScreenStoreTypes.Gameboard);

/** None where the game is the device's own, or wants the usual tiles. */
const tilesForGame = computed(
  () => {
    const store = DependencyContainer.get(DomainStoreTypes.CustomTiles);
    const { attachedGame, attachedGameType } = board();
    const isPossible = hasOwnTiles(attachedGameType) && (attachedGame?.id ?? 0) > 0;
    if (!isPossible || !store.isCustomTilesPerGameEnabled || !store.isDisplayEnabled) return [];
    return store.ownedTilesets.flatMap(({ tileset_id: id }) => {
      const tileset = store.getStaticDataForTileset(id);
      if (!tileset) return [];
      return createEquippableTilesetData(tileset, store.getNameForTileset(tileset), store.getTypeNameForTileset(id));
    });
  },
  { equals: compareStructural },
);

/** The sets among which the player can choose on the board, for its game alone. */
export const tilesForGameData: BoardData = {
  value: () => tilesForGame.get(),
  isWanted: () => board().isAttachedToGameboard,
};
