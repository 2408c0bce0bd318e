import { observer } from 'mobx-react-lite';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { InventoryTaxonomy } from '@/features/economy';
import { InventorySection, kInventoryItemLimit } from '@/features/inventory';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { NotificationBadgeKey } from '@/shell/tabs/badges/NotificationBadgeKey';
import '../texts/stickerTexts';
import { OwnedStickersCell } from './OwnedStickersCell';

function openStickers(): void {
  InventoryTaxonomy.trackInventoryHeaderPress(InventoryTaxonomy.allStickers);
  void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: NavigationRouteName.Stickers });
}

/** The player's newest stickers, in the inventory. */
export default observer(function StickersInventorySection() {
  const { newestStickers, newStickersCount } = DependencyContainer.get(ScreenStoreTypes.Stickers);
  return (
    <InventorySection
      title={loc('inventory_stickers_header_title')}
      items={newestStickers.slice(0, kInventoryItemLimit)}
      ownedItemsLength={newestStickers.length}
      badgeNumber={newStickersCount}
      badgeKey={NotificationBadgeKey.GamesListProfileInventoryStickers}
      onHeaderPress={openStickers}
      renderItem={sticker => <OwnedStickersCell sticker={sticker} />}
      keyExtractor={({ stickerId }) => stickerId}
      emptyText={loc('inventory_stickers_none')}
    />
  );
});
