/*
 * Renders a short row of owned tile styles for the general inventory, with a header that leads to
 * the full screen. The list is cut to the item limit first and then reordered around the set in
 * use, while the count in the header covers all owned sets.
 */
import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { kDefaultTilesetId } from '@/features/board';
import { InventoryTaxonomy } from '@/features/economy';
import { InventorySection, kInventoryItemLimit, useFirstOnFocus } from '@/features/inventory';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { NotificationBadgeKey } from '@/shell/tabs/badges/NotificationBadgeKey';
import { inventoryVersion } from './inventoryVersion';
import { OwnedTilesetCell } from './OwnedTilesetCell';

function openTiles(): void {
  InventoryTaxonomy.trackInventoryHeaderPress(InventoryTaxonomy.allTiles);
  void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: NavigationRouteName.CustomTiles });
}

/** The player's tile styles, in the inventory: the one in use first, the usual tiles last. */
export default observer(function CustomTilesInventorySection() {
  const customTilesStore = DependencyContainer.get(DomainStoreTypes.CustomTiles);
  const { defaultUserData, inventoryBadgeCount, ownedTilesets } = customTilesStore;
  // The usual tiles are taken out here because they are added back at the end; otherwise they
  // could appear twice, under one key.
  const others = ownedTilesets.filter(({ tileset_id }) => tileset_id !== kDefaultTilesetId);
  // One place is kept free for the usual tiles, so the row stays within the limit. Were the limit
  // 5, four other sets and the usual one would fit.
  const listed = [...others.slice(0, kInventoryItemLimit - 1), defaultUserData];
  const items = useFirstOnFocus(listed, ({ tileset_id }) => tileset_id === customTilesStore.equippedTilesetId);
  return (
    <InventorySection
      title={loc('inventory_tile_styles_header_title')}
      items={items}
      ownedItemsLength={ownedTilesets.length}
      badgeNumber={inventoryBadgeCount}
      badgeKey={NotificationBadgeKey.GamesListProfileInventoryCustomTiles}
      onHeaderPress={openTiles}
      renderItem={(userData, place) => <OwnedTilesetCell userData={userData} place={place} showType={false} />}
      enableFlatListFooter={inventoryVersion.hasSeasonPass()}
      keyExtractor={({ tileset_id }) => tileset_id}
    />
  );
});
