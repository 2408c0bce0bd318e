import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { experimentDefaults } from './experimentDefaults';
import { EnergyService } from './services/EnergyService';
import { EnergyStore } from './stores/EnergyStore';

export { EnergyModel } from './models/EnergyModel';
export { EnergyPurchaseType, EnergyType } from './models/EnergyType';
export type { EnergyStore };

/** The tickets with which players pay for games. */
export function registerEnergy(): void {
  experimentRegistry.register(experimentDefaults);
  DependencyContainer.bind(ServiceTypes.Energy, EnergyService).bind(DomainStoreTypes.Energy, EnergyStore);
}
