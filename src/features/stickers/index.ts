import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { registerRoutes } from '@/shell/navigation/registerRoutes';
import { featurePart } from '@/ui/featurePart';
import { loc } from '@/core/text/loc';
import { inventoryRows } from '@/features/economy';
import './texts/stickerTexts';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { registerExperimentDefaults } from '@/core/experiments/ExperimentDefaults';
import { experimentDefaults } from './experimentDefaults';
import { StickersStore } from './stores/StickersStore';
import { StickersUIStore } from './stores/StickersUIStore';

export { Sticker } from './controls/Sticker';
export type { StickerModel } from './models/StickerModel';
export { StickersUtils } from './models/StickersUtils';
export type { StickersStore } from './stores/StickersStore';

const StickersInventoryRow = featurePart('StickersInventoryRow');

/** Pictures that players send each other, in chats and with a move. */
export function registerStickers(): void {
  registerExperimentDefaults(experimentDefaults);
  DependencyContainer.bind(DomainStoreTypes.Stickers, StickersStore).bind(ScreenStoreTypes.Stickers, StickersUIStore);
  StickersInventoryRow.register(() => import('./inventory/StickersInventorySection'));
  inventoryRows.register({
    type: 'stickers',
    isShown: () => DependencyContainer.get(ScreenStoreTypes.Stickers).shouldShowInInventory,
    newCount: () => DependencyContainer.get(ScreenStoreTypes.Stickers).newStickersCount,
    explanation: 'Sticker(s) from stickers section',
    Row: StickersInventoryRow,
  });
  registerRoutes(NavigationRouteName.LoggedIn, {
    [NavigationRouteName.Stickers]: {
      load: () => import('./inventory/StickersScreen'),
      options: () => ({ title: loc('inventory_stickers_header_title') }),
    },
  });
}
