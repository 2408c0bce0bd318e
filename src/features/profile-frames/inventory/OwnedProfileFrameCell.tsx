/*
 * Draws one frame as an inventory cell, worn by the player's own avatar. The cell's button equips
 * the frame directly, while a press on the picture opens a dialog in which it can be toggled. Both
 * ways ask the ProfileFrames store what is worn, and both name the product's origin through
 * sourceOf.
 */
import { observer } from 'mobx-react-lite';
import { useContext } from 'react';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { type CoinProductModel, FeatureSource, InventoryTaxonomy, kDefaultProfileFrameId } from '@/features/economy';
import {
  BasicInventoryDialog,
  CtaType,
  CustomizationSectionContext,
  findGoodsDialog,
  InventoryItemCell,
  isNewInInventory,
  kDialogPictureSize,
} from '@/features/inventory';
import { useComputed } from '@/ui/hooks/useComputed';
import { FramedPlayer } from '../controls/FramedPlayer';

export const kAvatarSizeCell = 74;

const sources: ReadonlyMap<FeatureSource, string> = new Map([
  [FeatureSource.SeasonPass, Taxonomy.seasonPass],
  [FeatureSource.Achievements, Taxonomy.achievements],
]);

/**
 * The feature decides first, and the legacy mark counts only where the map has no entry. A season
 * pass frame marked legacy is therefore still reported as season pass.
 */
const sourceOf = ({ client_configs, featureSource }: CoinProductModel): string =>
  sources.get(featureSource) ?? (client_configs?.legacy ? InventoryTaxonomy.iapStore : Taxonomy.default);

async function showFrame(product: CoinProductModel): Promise<void> {
  const { product_identifier: id, featureSource } = product;
  const frames = DependencyContainer.get(ScreenStoreTypes.ProfileFrames);
  const onPress = () => void frames.toggleProfileFrame(id, sourceOf(product));
  const item = DependencyContainer.get(DomainStoreTypes.Economy).inventoryItemMap.get(id);
  // The default frame is reported as default, whatever feature its product names.
  const source = id === kDefaultProfileFrameId ? Taxonomy.default : featureSource;
  InventoryTaxonomy.trackProfileFrameIconClicked(id, Taxonomy.owned, source);
  const picture = <FramedPlayer goods={product} size={kDialogPictureSize} />;
  // There may be no special dialog for this feature, or it may decline to draw; in both cases the
  // basic one is shown.
  const draw = findGoodsDialog(featureSource);
  const dialog = DependencyContainer.get(ScreenStoreTypes.Dialog).show(
    () =>
      draw?.({ product, picture, onPress }) ?? (
        <BasicInventoryDialog
          title={product.localizedProductName}
          ownedSince={item?.created_at}
          middleContent={picture}
          isEquipped={frames.isWorn(id)}
          onPress={onPress}
        />
      ),
  );
  // The caller marks the product as viewed after this wait, so that happens only once the dialog
  // has closed.
  await dialog.whenDismissed;
}

/** A frame that the player has, or the way to wear none. */
export const OwnedProfileFrameCell = observer(function OwnedProfileFrameCell({
  product,
}: {
  product: CoinProductModel;
}) {
  const section = useContext(CustomizationSectionContext);
  const frames = DependencyContainer.get(ScreenStoreTypes.ProfileFrames);
  const { product_identifier: id } = product;
  const item = DependencyContainer.get(DomainStoreTypes.Economy).inventoryItemMap.get(id);
  const isWorn = useComputed(id, () => frames.isWorn(id));
  // isWorn is asked again after the wait, so the report tells the state after the attempt and not
  // the one last drawn.
  const wear = async () => {
    const { inventoryIconDialog: place } = InventoryTaxonomy;
    if (await frames.equipProfileFrameWithProductId(id))
      InventoryTaxonomy.trackEquipProfileFrame(id, frames.isWorn(id), place, sourceOf(product));
    else InventoryTaxonomy.trackEquipProfileFrameFailed(id, frames.isWorn(id));
  };
  // The badge needs a frame that is not worn, is new in the inventory and has not been viewed in
  // this section. The check and the marking must use the same section.
  return (
    <InventoryItemCell
      name={product.localizedProductName}
      ctaType={CtaType.Equip}
      isEquipped={isWorn}
      showNewBadge={!isWorn && isNewInInventory(item) && !product.hasBeenViewed(section)}
      onPress={() => void wear()}
      onImagePress={() => void showFrame(product).then(() => product.markViewed(section))}
    >
      <FramedPlayer goods={product} size={kAvatarSizeCell} />
    </InventoryItemCell>
  );
});
