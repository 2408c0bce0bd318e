import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, UtilTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { loc } from '@/core/text/loc';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { linkDialogs } from '@/shell/links/linkDialogs';
import { routes } from '@/shell/navigation/routes';
import { globalBoardData } from '@/features/board';
import { InventoryBalances } from '@/features/inventory';
import { FrameForSale } from '@/features/profile-frames';
import { DailyLoginCalendar } from '@/features/rewards';
import { GameboardStoreConfig } from './board/GameboardStoreConfig';
import { configDefaults } from './configDefaults';
import { experimentDefaults } from './experimentDefaults';
import { registerOffers } from './offers/registerOffers';
import { kPayments, PaymentsStore } from './payments/PaymentsStore';
import { storeExtras } from './slots';
import { BundleStore } from './stores/BundleStore';
import { OffersStore } from './stores/OffersStore';
import { StoreScreenStore } from './stores/StoreScreenStore';

export { kWebstoreNoAdsBundlePackageId } from './stores/BundleStore';
export { PurchaseFailureReason } from './models/PurchaseFailureReason';
export { type DrawnGoods, StoreCellOfferContent } from './cells/StoreCellOfferContent';
export { SeasonPassOfferOrigin } from './offers/seasonPass';
export { StoreTabType } from './models/StoreTabType';
export { StoreTaxonomy } from './StoreTaxonomy';
export * from './slots';
export type { StoreScreenStore };

/** The band with the player's goods goes on below the header. */
const secondaryOptions = () => ({ title: loc('store_title'), headerStyle: { boxShadow: 'none' } });

/** The calendar comes along: later it would push the goods away from under the player's finger. */
const load = async () => {
  const [screen] = await Promise.all([import('./screens/StoreScreen'), DailyLoginCalendar.load()]);
  return screen;
};

/** What is for sale, for coins and for money. */
export function registerStore(): void {
  configRegistry.register(configDefaults);
  experimentRegistry.register(experimentDefaults);
  DependencyContainer.bind(DomainStoreTypes.Bundles, BundleStore)
    .bind(DomainStoreTypes.Offers, OffersStore)
    .bind(kPayments, PaymentsStore)
    .bind(ScreenStoreTypes.Store, StoreScreenStore)
    .bind(UtilTypes.GameboardStoreConfig, GameboardStoreConfig);
  registerOffers();
  // The calendar lies below the store, which brings it along.
  storeExtras.register({
    id: 'DailyLoginCalendar',
    isShown: () => DependencyContainer.find(DomainStoreTypes.DailyLoginBonus)?.shouldDisplayFeature === true,
    Content: DailyLoginCalendar,
  });
  globalBoardData.register({
    GameboardStoreConfig: () => DependencyContainer.get(UtilTypes.GameboardStoreConfig).serializedModel,
  });
  FrameForSale.register(async () => ({
    default: (await import('./cells/StoreProfileFrameCell')).StoreProfileFrameCell,
  }));
  InventoryBalances.register(async () => ({
    default: (await import('./screens/StoreInventoryBar')).StoreInventoryBar,
  }));
  linkDialogs.register({ PurchaseDialog: () => import('./dialogs/PurchaseDialog') });
  routes.register(NavigationRouteName.Home, { [NavigationRouteName.Store]: { load } });
  routes.register(NavigationRouteName.LoggedIn, {
    [NavigationRouteName.SecondaryStore]: { load, options: secondaryOptions },
  });
}
