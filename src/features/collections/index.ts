/*
 * Hooks collections into the rest of the app when registerCollections is called. Defaults for
 * config and experiments go to their registries first, then the feature's parts and popups, then
 * routes, container bindings and debug pages. The screens and the debug section are handed over as
 * functions around dynamic imports, so their modules load when a loader runs and not at start-up.
 * The texts are different: their import stands for its side effect and takes effect as soon as
 * this module is loaded.
 */
import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { registerDebugPages } from '@/debug/debugRoutes';
import { debugSections } from '@/debug/debugSections';
import { configDefaults } from './configDefaults';
import { experimentDefaults } from './experimentDefaults';
import { registerParts } from './parts';
import { registerElsewhere } from './registerElsewhere';
import { CollectionService } from './services/CollectionService';
import { CollectionsScreenStore } from './stores/CollectionsScreenStore';
import { CollectionsStore } from './stores/CollectionsStore';
import { registerCollectionPopups } from './registerCollectionPopups';
import './texts/collectionTexts';

export type { CollectionItemModel } from './models/CollectionItemModel';
export type { CollectionModel } from './models/CollectionModel';
export { CollectionsUnlockAvailableOverlayActionSource } from './taxonomy/words';
export {
  CollectionItemUnlockableDialog,
  CollectionUnlockAvailableOverlay,
  MinigameEventsLandingScreenCollectionsBanner,
} from './parts';

/** Things to wear and to show that players unlock one by one, with coins of their own. */
export function registerCollections(): void {
  configRegistry.register(configDefaults);
  experimentRegistry.register(experimentDefaults);
  registerElsewhere();
  registerParts();
  registerCollectionPopups();
  debugSections.register(() => import('./debug'));
  routes.register(NavigationRouteName.LoggedIn, {
    [NavigationRouteName.Collections]: {
      load: () => import('./screen/CollectionScreen'),
      options: { headerShown: false },
    },
  });
  // The feature's cards, dialogs and coin flights ask the container for the stores by these keys.
  // Code that uses get for one of them has to run after this, so such calls belong inside
  // functions and not at the top level of a module.
  DependencyContainer.bind(ServiceTypes.Collection, CollectionService)
    .bind(DomainStoreTypes.Collections, CollectionsStore)
    .bind(ScreenStoreTypes.Collections, CollectionsScreenStore);
  registerDebugPages({
    [NavigationRouteName.DebugMenuCollections]: {
      load: () => import('./debug/DebugMenuCollectionScreen'),
      options: { title: 'Collection' },
    },
  });
}
