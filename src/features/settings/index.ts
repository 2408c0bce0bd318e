import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { SettingsStore } from './stores/SettingsStore';

/** What players choose for themselves. */
export function registerSettings(): void {
  DependencyContainer.bind(DomainStoreTypes.Settings, SettingsStore);
}
