import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { CustomizationSection } from '@/features/economy';
import { DetailedInventorySection, InventorySection, itemRowHeight } from '@/features/inventory';
import { SettingsButton } from '@/ui/controls/SettingsButton';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { InteractionManager } from '@/ui/platform/InteractionManager';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import type { CustomTileUserDataModel } from '../models/CustomTileUserDataModel';
import { inventoryVersion } from './inventoryVersion';
import { openTileSettings } from './openTileSettings';
import { OwnedTilesetCell } from './OwnedTilesetCell';

const keyOf = ({ tileset_id }: CustomTileUserDataModel) => tileset_id;

/** All sets of the player: a grid, or one long row in the first version. */
const TilesetsOfPlayer = observer(function TilesetsOfPlayer() {
  const { ownedTilesets } = DependencyContainer.get(DomainStoreTypes.CustomTiles);
  const title = loc('inventory_view_owned_tilesets');
  const renderItem = (userData: CustomTileUserDataModel, place: number) => (
    <OwnedTilesetCell userData={userData} place={place} />
  );
  return inventoryVersion.hasProfileFrames() ? (
    <DetailedInventorySection
      section={CustomizationSection.Owned}
      title={title}
      data={ownedTilesets}
      rowHeight={itemRowHeight({ hasType: true })}
      renderItem={renderItem}
      keyExtractor={keyOf}
    />
  ) : (
    <InventorySection
      title={title}
      headerControl={<SettingsButton onPress={openTileSettings} />}
      items={ownedTilesets}
      ownedItemsLength={ownedTilesets.length}
      renderItem={renderItem}
      keyExtractor={keyOf}
    />
  );
});

const TilesetsWithTooltip = withTooltip(TilesetsOfPlayer);

/** The player's sets, and once a word about wearing another one in each game. */
export function OwnedTilesetsSection() {
  const customTilesUIStore = DependencyContainer.get(ScreenStoreTypes.CustomTiles);
  const inventory = DependencyContainer.get(ScreenStoreTypes.CustomTilesInventory);
  const explain = () => {
    // One explanation at a time: the other one comes with the next visit.
    if (!inventory.showTutorialTooltip) customTilesUIStore.showCustomTilesPerGameInventoryTooltipIfNeeded();
  };
  useMountEffect(() => InteractionManager.runAfterInteractions(() => requestAnimationFrame(explain)));
  return (
    <TilesetsWithTooltip
      event={AppEvents.ShowCustomTilesPerGameTooltip}
      onTooltipShown={() => customTilesUIStore.markCustomTilesPerGameInventoryTooltipSeen()}
      tooltipText={loc('lrm3_custom_tiles_per_game_inventory_tooltip')}
      tooltipPosition="above"
      arrowAlignment="none"
      tooltipPillRounding="right"
      tooltipStyle={{ width: 256 }}
      verticalDistanceBetweenTooltipAndComponent={-5}
    />
  );
}
