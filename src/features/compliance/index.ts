import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { ComplianceService } from './ComplianceService';
import { ComplianceStore } from './ComplianceStore';
import { configDefaults } from './configDefaults';

/** What players may ask of those who keep their data. */
export function registerCompliance(): void {
  configRegistry.register(configDefaults);
  DependencyContainer.bind(ServiceTypes.Compliance, ComplianceService).bind(
    DomainStoreTypes.Compliance,
    ComplianceStore,
  );
}
