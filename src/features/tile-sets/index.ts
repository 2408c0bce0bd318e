import { registerConfigDefaults } from '@/core/config/ConfigDefaults';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { registerExperimentDefaults } from '@/core/experiments/ExperimentDefaults';
import { MysteryBoxTileReward, registerRewardDescriptions, registerSpecialRewards } from '@/features/rewards';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { configDefaults } from './configDefaults';
import { experimentDefaults } from './experimentDefaults';
import { CustomTilesService } from './services/CustomTilesService';
import { CustomTilesStore } from './stores/CustomTilesStore';
import './texts/tileTexts';

export { kDefaultTilesetId } from '@/features/board';
export type { CustomTileModel } from './models/CustomTileModel';
export { CustomTileUserDataModel } from './models/CustomTileUserDataModel';
export { TilesTaxonomy } from './services/TilesTaxonomy';
export type { CustomTilesStore } from './stores/CustomTilesStore';

const isTileset = (productId: string) =>
  DependencyContainer.get(DomainStoreTypes.Economy).isProductCustomTile(productId);

/** Paint comes out of boxes, too. */
function registerPaint(): void {
  registerSpecialRewards({
    isKind: isTileset,
    create: (productId, count) => new MysteryBoxTileReward(productId, count),
    refresh: () => DependencyContainer.get(DomainStoreTypes.CustomTiles).fetchUserData(true),
  });
  registerRewardDescriptions({
    isKind: isTileset,
    describe: productId => {
      const store = DependencyContainer.get(DomainStoreTypes.CustomTiles);
      const tileset = store.getStaticDataForTileset(productId);
      const names = [store.getDooberNameForTileset(tileset), store.getNameForTileset(tileset)];
      return sprintf(loc('mystery_box_tooltip_description_tileset'), ...names);
    },
  });
}

/** How players' tiles look. */
export function registerTileSets(): void {
  registerConfigDefaults(configDefaults);
  registerExperimentDefaults(experimentDefaults);
  registerPaint();
  DependencyContainer.bind(ServiceTypes.CustomTiles, CustomTilesService).bind(
    DomainStoreTypes.CustomTiles,
    CustomTilesStore,
  );
}
