import { observer } from 'mobx-react-lite';
import { useContext } from 'react';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { kDefaultTilesetId } from '@/features/board';
import {
  CtaType,
  CustomizationSectionContext,
  InventoryItemCell,
  InventoryTaxonomy,
  isNewInInventory,
} from '@/features/economy';
import { useDependency } from '@/ui/hooks/useDependency';
import { TileLetter } from '../controls/TileLetter';
import type { CustomTileUserDataModel } from '../models/CustomTileUserDataModel';

const kTile = 70;

const completionOf = ({ completed_at }: CustomTileUserDataModel) => ({
  created_at: new Date(completed_at * kSecondInMillis).toISOString(),
});

/** Everything about a set. */
export async function showTileset(userData: CustomTileUserDataModel): Promise<void> {
  const { CustomTilesInfoDialog } = await loadedWithTexts(import('../dialogs/CustomTilesInfoDialog'));
  const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  await dialogUIStore.show(() => <CustomTilesInfoDialog userData={userData} />).whenDismissed;
}

interface OwnedTilesetCellProps {
  userData: CustomTileUserDataModel;
  showType?: boolean;
}

/** A set that the player has. */
export const OwnedTilesetCell = observer(function OwnedTilesetCell({
  userData,
  showType = true,
}: OwnedTilesetCellProps) {
  const { tileset_id: id } = userData;
  const section = useContext(CustomizationSectionContext);
  const customTilesStore = useDependency(DomainStoreTypes.CustomTiles);
  const customTilesUIStore = useDependency(ScreenStoreTypes.CustomTiles);
  const name = customTilesStore.getNameForTileset(customTilesStore.getStaticDataForTileset(id));
  const isNew =
    id !== kDefaultTilesetId && isNewInInventory(completionOf(userData)) && !userData.hasBeenViewed(section);
  return (
    <InventoryItemCell
      name={name}
      itemType={showType ? customTilesStore.getTypeNameForTileset(id) : undefined}
      ctaType={CtaType.Equip}
      isEquipped={customTilesStore.equippedTilesetId === id}
      showNewBadge={isNew}
      onPress={() => customTilesUIStore.onTurnOnPressed(id, InventoryTaxonomy.inventorySection)}
      onImagePress={() => void showTileset(userData).then(() => userData.markViewed(section))}
    >
      <TileLetter customTilesetId={id} letter={name.charAt(0)} value={1} tileSize={kTile} />
    </InventoryItemCell>
  );
});
