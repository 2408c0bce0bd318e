import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { SettingsStore } from './stores/SettingsStore';

export { SettingsListItem } from './models/SettingsListItem';
export { SettingsSection } from './models/SettingsSection';
export * from './settingsRows';

/** What players choose for themselves. */
export function registerSettings(): void {
  DependencyContainer.bind(DomainStoreTypes.Settings, SettingsStore);
}
