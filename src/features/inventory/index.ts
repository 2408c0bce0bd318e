import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { registerDebugSections } from '@/debug/debugSections';
import { profileTabs, TabbedProfileScreenTab } from '@/features/profile';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { registerRoutes } from '@/shell/navigation/registerRoutes';
import { findInventory } from '@/shell/tabs/findInventory';
import { featurePart } from '@/ui/featurePart';
import { InventoryUIStore } from './stores/InventoryUIStore';

const load = () => import('./screens/InventoryScreen');
const InventoryPage = featurePart('InventoryPage');

/** Everything that players have to show. */
export function registerInventory(): void {
  DependencyContainer.bind(ScreenStoreTypes.Inventory, InventoryUIStore);
  registerRoutes(NavigationRouteName.Home, { [NavigationRouteName.Inventory]: { load } });
  InventoryPage.register(load);
  profileTabs.register({
    tab: TabbedProfileScreenTab.Inventory,
    title: () => loc('tab_inventory'),
    isShown: () => findInventory().routeName === NavigationRouteName.TabbedProfile,
    Page: InventoryPage,
  });
  registerDebugSections(() => import('./debug'));
}
