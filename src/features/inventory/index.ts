import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { debugSections } from '@/debug/debugSections';
import { profileTabs, TabbedProfileScreenTab } from '@/features/profile';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { findInventory } from '@/shell/tabs/findInventory';
import '@/shell/tabs/texts/tabTexts';
import { featurePart } from '@/ui/featurePart';
import { InventoryUIStore } from './stores/InventoryUIStore';
import './texts/inventoryTexts';

export { BasicInventoryDialog } from './parts/BasicInventoryDialog';
export { DetailedInventoryScreen, type DetailedSections } from './parts/DetailedInventoryScreen';
export { DetailedInventorySection } from './parts/DetailedInventorySection';
export * from './parts/earnableGoods';
export { EarnableSectionList, hasEarnable, LockedPicture } from './parts/EarnableSectionList';
export { InventoryInfo } from './parts/InventoryInfo';
export { InUse, InventoryItemCell, itemRowHeight } from './parts/InventoryItemCell';
export * from './parts/inventoryItems';
export { InventorySection, SectionTitle } from './parts/InventorySection';
export { useFirstOnFocus } from './parts/useFirstOnFocus';
export { nameOfGoods, OwnedGoodsDialog } from './parts/OwnedGoodsDialog';
export * from './slots';

const load = () => import('./screens/InventoryScreen');
const InventoryPage = featurePart('InventoryPage', load);

/** Everything that players have to show. */
export function registerInventory(): void {
  DependencyContainer.bind(ScreenStoreTypes.Inventory, InventoryUIStore);
  routes.register(NavigationRouteName.Home, { [NavigationRouteName.Inventory]: { load } });
  profileTabs.register({
    tab: TabbedProfileScreenTab.Inventory,
    title: () => loc('tab_inventory'),
    isShown: () => findInventory().routeName === NavigationRouteName.TabbedProfile,
    Page: InventoryPage,
    isHeaderContinued: true,
  });
  debugSections.register(() => import('./debug'));
}
