import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { SettingsStore } from './stores/SettingsStore';

/** What players choose for themselves. */
export function registerSettings(): void {
  DependencyContainer.bind(DomainStoreTypes.Settings, SettingsStore);
}
