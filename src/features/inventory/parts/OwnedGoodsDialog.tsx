import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { type CoinProductModel, CoinProductType } from '@/features/economy';
import type { GoodsDialog } from '../slots';
import { BasicInventoryDialog } from './BasicInventoryDialog';

/** Also of tile styles, whose products are named after their paint. */
export function nameOfGoods({ localizedProductName, product_identifier, product_type }: CoinProductModel): string {
  if (product_type !== CoinProductType.Tileset) return localizedProductName;
  const tilesets = DependencyContainer.get(DomainStoreTypes.CustomTiles);
  return tilesets.nameOfTileset(product_identifier);
}

function isInUse({ product_identifier: id, product_type }: CoinProductModel): boolean {
  if (product_type === CoinProductType.ProfileFrame)
    return DependencyContainer.get(ScreenStoreTypes.ProfileFrames).isWorn(id);
  if (product_type !== CoinProductType.Tileset) return false;
  return DependencyContainer.get(DomainStoreTypes.CustomTiles).equippedTilesetId === id;
}

type OwnedGoodsDialogProps = Parameters<GoodsDialog['draw']>[0] & {
  /** Where players have them from. */
  subtitle: string;
};

/** Goods that the player has from a feature. */
export const OwnedGoodsDialog = observer(function OwnedGoodsDialog(props: OwnedGoodsDialogProps) {
  const { onPress, picture, product, subtitle } = props;
  const { inventoryItemMap } = DependencyContainer.get(DomainStoreTypes.Economy);
  return (
    <BasicInventoryDialog
      title={nameOfGoods(product)}
      subtitle={subtitle}
      ownedSince={inventoryItemMap.get(product.product_identifier)?.created_at}
      middleContent={picture}
      isEquipped={isInUse(product)}
      buttonText={product.product_type === CoinProductType.Sticker ? loc('dialog_ok') : undefined}
      onPress={onPress}
    />
  );
});
