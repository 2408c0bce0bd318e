import { AppInfoService } from '@/core/build/AppInfoService';
import { NavigationRouteName } from '../navigation/NavigationRouteName';

/** Where the inventory is: a tab of home in the first edition, a page of the player's profile in the others. */
export const findInventory = (inventorySection?: string) =>
  AppInfoService.isLorimo1()
    ? { routeName: NavigationRouteName.Inventory, params: { inventorySection } }
    : { routeName: NavigationRouteName.TabbedProfile, params: { initialTab: 'inventory', inventorySection } };
