import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { configDefaults } from './configDefaults';
import { Lrm2FinalSunsetStore } from './sunset/Lrm2FinalSunsetStore';

/** Whether anybody can sign in to this edition at all. */
export function registerFinalSunset(): void {
  configRegistry.register(configDefaults);
  DependencyContainer.bind(DomainStoreTypes.Lrm2Sunset, Lrm2FinalSunsetStore);
}
