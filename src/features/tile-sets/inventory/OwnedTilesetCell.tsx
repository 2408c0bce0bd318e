import { observer } from 'mobx-react-lite';
import { useContext } from 'react';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { DateUtils } from '@/core/time/DateUtils';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { kDefaultTilesetId } from '@/features/board';
import { FeatureSource, InventoryTaxonomy } from '@/features/economy';
import {
  CtaType,
  CustomizationSectionContext,
  findGoodsDialog,
  InventoryItemCell,
  isNewInInventory,
  kDialogPictureSize,
} from '@/features/inventory';
import { useComputed } from '@/ui/hooks/useComputed';
import { TilePicture } from '../controls/TilePicture';
import type { CustomTileModel } from '../models/CustomTileModel';
import type { CustomTileUserDataModel } from '../models/CustomTileUserDataModel';
import { inventoryVersion } from './inventoryVersion';
import { showTileset } from './showTileset';

const completionOf = ({ completed_at }: CustomTileUserDataModel) => ({
  created_at: DateUtils.isoText(completed_at * kSecondInMillis),
});

const { Achievements, Clubs, SeasonPass } = FeatureSource;

/** Where a set is from, as the analytics call it. */
function sourceOf(tileset: CustomTileModel | undefined): string {
  const feature = [Achievements, Clubs, SeasonPass].find(source => source === tileset?.featureSource);
  return feature ?? (tileset?.isFromStore ? InventoryTaxonomy.iapStore : Taxonomy.default);
}

const equip = (tilesetId: string, place: string): void =>
  DependencyContainer.get(ScreenStoreTypes.CustomTiles).onTurnOnPressed(tilesetId, place);

/** The feature that the set is from may have a dialog of its own. */
async function showOwned(userData: CustomTileUserDataModel): Promise<void> {
  const { tileset_id: id } = userData;
  const tileset = DependencyContainer.get(DomainStoreTypes.CustomTiles).getStaticDataForTileset(id);
  InventoryTaxonomy.trackTilesetIconClicked(id, Taxonomy.owned, sourceOf(tileset));
  const product = DependencyContainer.get(DomainStoreTypes.Economy).productMap.get(id);
  const draw = tileset && findGoodsDialog(tileset.featureSource);
  if (!draw || !product) return showTileset(userData);
  const picture = <TilePicture tilesetId={id} size={kDialogPictureSize} />;
  const onPress = () => equip(id, InventoryTaxonomy.inventoryIconDialog);
  const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  return dialogUIStore.show(() => draw({ product, picture, onPress })).whenDismissed;
}

interface OwnedTilesetCellProps {
  userData: CustomTileUserDataModel;
  /** Among the sets that are shown with it. */
  place: number;
  showType?: boolean;
}

/** A set that the player has. */
export const OwnedTilesetCell = observer(function OwnedTilesetCell({
  userData,
  place,
  showType = true,
}: OwnedTilesetCellProps) {
  const { tileset_id: id } = userData;
  const section = useContext(CustomizationSectionContext);
  const customTilesStore = DependencyContainer.get(DomainStoreTypes.CustomTiles);
  const isEquipped = useComputed(id, () => customTilesStore.equippedTilesetId === id);
  const isNew =
    id !== kDefaultTilesetId && isNewInInventory(completionOf(userData)) && !userData.hasBeenViewed(section);
  const turnOn = () => equip(id, InventoryTaxonomy.inventorySection);
  const show = () => void showOwned(userData).then(() => userData.markViewed(section));
  const onImagePress = inventoryVersion.hasSeasonPass() ? show : undefined;
  return (
    <InventoryItemCell
      name={customTilesStore.nameOfTileset(id)}
      itemType={showType ? customTilesStore.getTypeNameForTileset(id) : undefined}
      ctaType={CtaType.Equip}
      isEquipped={isEquipped}
      showNewBadge={isNew}
      onPress={turnOn}
      onImagePress={inventoryVersion.isSecond() ? onImagePress : turnOn}
    >
      <TilePicture tilesetId={id} place={place} />
    </InventoryItemCell>
  );
});
