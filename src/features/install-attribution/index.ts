/*
 * Registers the feature's configuration defaults and binds its store class in the container, so
 * this has to run before anything asks for either.
 */
import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { configDefaults } from './configDefaults';
import { InstallTrackerStore } from './stores/InstallTrackerStore';

/** Tells campaigns which installations they have won. */
export function registerInstallAttribution(): void {
  configRegistry.register(configDefaults);
  DependencyContainer.bind(DomainStoreTypes.InstallTracker, InstallTrackerStore);
}
