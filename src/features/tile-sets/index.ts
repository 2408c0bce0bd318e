import { registerConfigDefaults } from '@/core/config/ConfigDefaults';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { registerExperimentDefaults } from '@/core/experiments/ExperimentDefaults';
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

/** How players' tiles look. */
export function registerTileSets(): void {
  registerConfigDefaults(configDefaults);
  registerExperimentDefaults(experimentDefaults);
  DependencyContainer.bind(ServiceTypes.CustomTiles, CustomTilesService).bind(
    DomainStoreTypes.CustomTiles,
    CustomTilesStore,
  );
}
