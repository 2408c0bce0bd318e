import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { configDefaults } from './configDefaults';
import { DeepLinkStore } from './DeepLinkStore';
import { DynamicLinkService } from './dynamic/DynamicLinkService';
import { DynamicLinkStore } from './dynamic/DynamicLinkStore';

/** The ways into the app from outside, and the links that players share. */
export function registerLinks(): void {
  configRegistry.register(configDefaults);
  DependencyContainer.bind(ServiceTypes.DynamicLink, DynamicLinkService)
    .bind(DomainStoreTypes.DynamicLink, DynamicLinkStore)
    .bind(ScreenStoreTypes.DeepLink, DeepLinkStore);
}
