import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { BadgeService } from './BadgeService';
import { BadgeStore } from './BadgeStore';
import { configDefaults } from './configDefaults';

export { BadgeModel, type BadgeRecord } from './models/BadgeModel';
export { BadgeType } from './models/BadgeType';

/** What players are given for challenges that they have won. */
export function registerBadges(): void {
  configRegistry.register(configDefaults);
  DependencyContainer.bind(ServiceTypes.Badge, BadgeService).bind(DomainStoreTypes.Badge, BadgeStore);
}
