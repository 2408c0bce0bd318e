import { registerConfigDefaults } from '@/core/config/ConfigDefaults';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { registerExperimentDefaults } from '@/core/experiments/ExperimentDefaults';
import { AdsStore } from './banner/AdsStore';
import { configDefaults } from './configDefaults';
import { experimentDefaults } from './experimentDefaults';
import './texts/adTexts';
import { WatchToEarnUIStore } from './videos/WatchToEarnUIStore';

export { AdsBackgroundColor } from './banner/AdsBackgroundColor';
export { WatchToEarnSurfacingPoint } from './videos/WatchToEarnSurfacingPoint';
export { WatchToEarnTaxonomy } from './videos/WatchToEarnTaxonomy';
export type { AdsStore, WatchToEarnUIStore };

/** Banners, films for rewards and the offerwall. */
export function registerAds(): void {
  registerConfigDefaults(configDefaults);
  registerExperimentDefaults(experimentDefaults);
  DependencyContainer.bind(ScreenStoreTypes.Ads, AdsStore).bind(ScreenStoreTypes.WatchToEarn, WatchToEarnUIStore);
}
