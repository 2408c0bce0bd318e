import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { debugSections } from '@/debug/debugSections';
import { configDefaults } from './configDefaults';
import { BrazeStore } from './stores/BrazeStore';

export { CustomUserAttributes } from './services/RNBraze';

/** What the service behind the maker's messages to players must know. */
export function registerMarketingMessages(): void {
  configRegistry.register(configDefaults);
  debugSections.register(() => import('./debug'));
  DependencyContainer.bind(DomainStoreTypes.Braze, BrazeStore);
}
