import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { debugSections } from '@/debug/debugSections';
import { configDefaults } from './configDefaults';
import { experimentDefaults } from './experimentDefaults';
import { RateMeUIStore } from './rating/RateMeUIStore';
import { registerRatingPopup } from './rating/registerRatingPopup';
import { ForceUpdateStore } from './update/ForceUpdateStore';

/** What the app asks of players for itself: a rating, and to be updated. */
export function registerAppVersion(): void {
  configRegistry.register(configDefaults);
  experimentRegistry.register(experimentDefaults);
  DependencyContainer.bind(ScreenStoreTypes.RateMe, RateMeUIStore).bind(ScreenStoreTypes.ForceUpdate, ForceUpdateStore);
  registerRatingPopup();
  debugSections.register(() => import('./debug'));
}
