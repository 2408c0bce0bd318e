import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { debugSections } from '@/debug/debugSections';
import { coinMinistoreExtras, storeExtras, StoreTabType } from '@/features/store';
import { featurePart } from '@/ui/featurePart';
import { configDefaults } from './configDefaults';
import { MercovaService } from './services/MercovaService';
import { MercovaStore } from './stores/MercovaStore';
import { MercovaUIStore } from './stores/MercovaUIStore';

const WebShopCard = featurePart('WebShopCard', () => import('./controls/WebShopCard'));
const WebShopInMiniStore = featurePart('WebShopInMiniStore', () => import('./controls/WebShopInMiniStore'));

/** What players buy in their browser. */
export function registerWebShop(): void {
  configRegistry.register(configDefaults);
  debugSections.register(() => import('./debug'));
  DependencyContainer.bind(ServiceTypes.Mercova, MercovaService)
    .bind(DomainStoreTypes.Mercova, MercovaStore)
    .bind(ScreenStoreTypes.Mercova, MercovaUIStore);
  storeExtras.register({
    id: 'mercova',
    tab: StoreTabType.Premiums,
    isShown: () => DependencyContainer.get(ScreenStoreTypes.Mercova).shouldShowStoreCard,
    Content: WebShopCard,
  });
  coinMinistoreExtras.register({
    id: 'mercova',
    isShown: () => DependencyContainer.get(ScreenStoreTypes.Mercova).shouldShowMiniStoreCard,
    Content: WebShopInMiniStore,
  });
}
