import { registerConfigDefaults } from '@/core/config/ConfigDefaults';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { configDefaults } from './configDefaults';
import { InstallTrackerStore } from './stores/InstallTrackerStore';

/** Tells campaigns which installations they have won. */
export function registerInstallAttribution(): void {
  registerConfigDefaults(configDefaults);
  DependencyContainer.bind(DomainStoreTypes.InstallTracker, InstallTrackerStore);
}
