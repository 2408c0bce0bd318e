/*
 * Shows the dialog for goods that the player has, and works out its name, date and state from the
 * product's type. Tile styles take all three from the CustomTiles store, where other goods use the
 * product itself and the inventory map. The dialog is an observer, so it redraws when observable
 * state read by these helpers changes while it is open.
 */
import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { DateUtils } from '@/core/time/DateUtils';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { type CoinProductModel, CoinProductType } from '@/features/economy';
import type { GoodsDialog } from '../slots';
import { BasicInventoryDialog } from './BasicInventoryDialog';

/** Also of tile styles, whose products are named after their paint. */
export function nameOfGoods({ localizedProductName, product_identifier, product_type }: CoinProductModel): string {
  if (product_type !== CoinProductType.Tileset) return localizedProductName;
  const tilesets = DependencyContainer.get(DomainStoreTypes.CustomTiles);
  return tilesets.nameOfTileset(product_identifier);
}

/**
 * Only profile frames and tile styles can be in use here; for other types, stickers among them,
 * the answer is false.
 */
function isInUse({ product_identifier: id, product_type }: CoinProductModel): boolean {
  if (product_type === CoinProductType.ProfileFrame)
    return DependencyContainer.get(ScreenStoreTypes.ProfileFrames).isWorn(id);
  if (product_type !== CoinProductType.Tileset) return false;
  return DependencyContainer.get(DomainStoreTypes.CustomTiles).equippedTilesetId === id;
}

/** Tile styles are begun long before they are the player's. */
function ownedSince({ product_identifier: id, product_type }: CoinProductModel): string | undefined {
  // Other goods count from the created_at of their inventory entry, and without an entry there is
  // no date.
  if (product_type !== CoinProductType.Tileset) {
    return DependencyContainer.get(DomainStoreTypes.Economy).inventoryItemMap.get(id)?.created_at;
  }
  const tileset = DependencyContainer.get(DomainStoreTypes.CustomTiles).getUserDataForTileset(id);
  // An unfinished tile style yields no date. completed_at counts seconds and is scaled to
  // milliseconds first: 1,700,000,000 becomes 1,700,000,000,000.
  return tileset?.completed ? DateUtils.isoText(tileset.completed_at * kSecondInMillis) : undefined;
}

type OwnedGoodsDialogProps = Parameters<GoodsDialog['draw']>[0] & {
  /** Where players have them from. */
  subtitle: string;
};

/** Goods that the player has from a feature. */
export const OwnedGoodsDialog = observer(function OwnedGoodsDialog(props: OwnedGoodsDialogProps) {
  const { onPress, picture, product, subtitle } = props;
  const isSticker = product.product_type === CoinProductType.Sticker;
  // Becomes false for anything but a sticker. The `|| undefined` below turns that, and an empty
  // set name, into no subtitle at all.
  const setName =
    isSticker && DependencyContainer.get(ScreenStoreTypes.Stickers).getSetName(product.product_identifier);
  // The caller's subtitle goes in as the message, because the dialog's own subtitle is kept for
  // the sticker set.
  return (
    <BasicInventoryDialog
      title={nameOfGoods(product)}
      subtitle={setName || undefined}
      message={subtitle}
      ownedSince={ownedSince(product)}
      middleContent={picture}
      isEquipped={isInUse(product)}
      buttonText={isSticker ? loc('dialog_ok') : undefined}
      onPress={onPress}
    />
  );
});
