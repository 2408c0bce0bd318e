import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { debugSections } from '@/debug/debugSections';
import { boardDialogs, boardTips, RNDialogName } from '@/features/board';
import { StickersButton } from '@/features/chat';
import { earnableSources, inventoryRows } from '@/features/inventory';
import { rewardDescriptions } from '@/features/rewards';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import { featurePart } from '@/ui/featurePart';
import { PopupContentKey } from '@/ui/popups/first-use/PopupContentKey';
import type { StickersDrawerProps } from './drawers/StickersDrawer';
import { experimentDefaults } from './experimentDefaults';
import { earnableStickers } from './inventory/earnableStickers';
import { StickersStore } from './stores/StickersStore';
import { StickersUIStore } from './stores/StickersUIStore';
import './texts/stickerTexts';

export { Sticker } from './controls/Sticker';
export type { StickerModel } from './models/StickerModel';
export { StickersUtils } from './models/StickersUtils';
export type { StickersStore } from './stores/StickersStore';

const StickersInventoryRow = featurePart('StickersInventoryRow', () => import('./inventory/StickersInventorySection'));

/** Where players choose a sticker. */
function registerDrawers(): void {
  StickersButton.register(() => import('./controls/StickersButton'));
  boardDialogs.register<StickersDrawerProps>({
    name: RNDialogName.RNStickersDrawer,
    load: () => import('./drawers/StickersDrawer'),
    takes: ['flow', 'selectedStickerId', 'wordHighlightProps'],
    blockerType: BlockerType.Gameboard,
  });
  boardDialogs.register<Pick<StickersDrawerProps, 'wordHighlightProps'>>({
    name: RNDialogName.RNStickersReminderDrawer,
    load: () => import('./drawers/StickersReminderDrawer'),
    takes: ['wordHighlightProps'],
    blockerType: BlockerType.Gameboard,
  });
  const stickers = () => DependencyContainer.get(DomainStoreTypes.Stickers);
  boardTips.register({
    key: PopupContentKey.StickersFtue,
    tool: 'stickers',
    isOffered: () => stickers().enabled,
    fits: () => stickers().shouldShowFtue,
  });
}

/** A line of text in place of stickers. */
const kEmptyRow = 96;

/** Pictures that players send each other, in chats and with a move. */
export function registerStickers(): void {
  experimentRegistry.register(experimentDefaults);
  DependencyContainer.bind(DomainStoreTypes.Stickers, StickersStore).bind(ScreenStoreTypes.Stickers, StickersUIStore);
  registerDrawers();
  inventoryRows.register({
    type: 'stickers',
    isShown: () => DependencyContainer.get(ScreenStoreTypes.Stickers).shouldShowInInventory,
    newCount: () => DependencyContainer.get(ScreenStoreTypes.Stickers).newStickersCount,
    explanation: 'Sticker(s) from stickers section',
    get height() {
      return DependencyContainer.get(ScreenStoreTypes.Stickers).newestStickers.length > 0 ? 182 : kEmptyRow;
    },
    Row: StickersInventoryRow,
  });
  earnableSources.register(earnableStickers);
  rewardDescriptions.register({
    isKind: productId => DependencyContainer.get(DomainStoreTypes.Economy).isProductSticker(productId),
    describe: productId => {
      const { localizedProductName } = DependencyContainer.get(DomainStoreTypes.Economy).getOrAddCoinProduct(productId);
      return sprintf(loc('season_pass_rewards_sticker_normal'), localizedProductName);
    },
  });
  routes.register(NavigationRouteName.LoggedIn, {
    [NavigationRouteName.Stickers]: {
      load: () => import('./inventory/StickersScreen'),
      options: () => ({ title: loc('inventory_stickers_header_title') }),
    },
  });
  debugSections.register(() => import('./debug'));
}
