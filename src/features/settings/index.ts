import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { configDefaults } from './configDefaults';
import { settingsRows } from './settingsRows';
import { HapticsStore } from './stores/HapticsStore';
import { SettingsStore } from './stores/SettingsStore';

export { SettingsListItem } from './models/SettingsListItem';
export { SettingsSection } from './models/SettingsSection';
export type { RNDebugMenu } from './RNDebugMenu';
export * from './settingsRows';
export type { RNNotificationPermission } from './stores/AlertPermission';
export type { RNHaptics } from './stores/HapticsStore';
export { SettingsTaxonomy } from './SettingsTaxonomy';

/** What players choose for themselves. */
export function registerSettings(): void {
  configRegistry.register(configDefaults);
  DependencyContainer.bind(DomainStoreTypes.Settings, SettingsStore).bind(DomainStoreTypes.Haptics, HapticsStore);
  settingsRows.register(() => import('./rows'));
  routes.register(NavigationRouteName.LoggedIn, {
    [NavigationRouteName.Settings]: {
      load: async () => (await import('./screens/loadSettingsScreen')).loadSettingsScreen(),
      isPreloaded: true,
      options: () => ({ title: loc('header_settings') }),
    },
  });
}
