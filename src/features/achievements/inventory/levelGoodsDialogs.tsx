/*
 * Draws the dialogs for goods that levels bring. For goods not yet owned, one dialog names the
 * level or says that the reward is waiting, and its button leads to the map, or to the list of
 * achievements where the map is off. Owned goods get the standard dialog with a subtitle of their
 * own.
 */
import type { ReactElement } from 'react';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { type CoinProductModel, CoinProductType, InventoryTaxonomy, type PackageModel } from '@/features/economy';
import {
  BasicInventoryDialog,
  type GoodsDialog,
  LockedPicture,
  nameOfGoods,
  OwnedGoodsDialog,
} from '@/features/inventory';
import '../map/texts/mapTexts';
import '../texts/achievementTexts';

/**
 * Everything that isn't a profile frame counts as a tile set in tracking.
 */
const kingdomOf = ({ product_type }: CoinProductModel): string =>
  product_type === CoinProductType.ProfileFrame ? InventoryTaxonomy.inventoryFrames : InventoryTaxonomy.inventoryTiles;

/** Says which level brings the goods, and leads to what levels are made of. Settles when the player has read that. */
export async function showGoodsOfLevel(pack: PackageModel, level: number, picture: ReactElement): Promise<void> {
  // The id goes to tracking only; without a first product no dialog opens and the promise settles
  // at once.
  const { firstProduct: product, package_identifier: id } = pack;
  if (!product) return;
  // The two functions are taken off the store and called without it, so they must not depend on
  // `this`.
  const { flavor, handlePressOpenList, openMap } = DependencyContainer.get(ScreenStoreTypes.LevelMap);
  // Read once before the dialog opens, so message and picture agree with each other for as long as
  // it is up.
  const isWaiting = DependencyContainer.get(DomainStoreTypes.Achievements).isLevelRewardClaimable(level);
  const dialog = DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <BasicInventoryDialog
      title={nameOfGoods(product)}
      message={
        isWaiting
          ? loc('lrm3_achievement_goods_waiting')
          : sprintf(loc('lrm3_achievement_goods_of_level'), String(level))
      }
      middleContent={isWaiting ? picture : <LockedPicture>{picture}</LockedPicture>}
      buttonText={loc(flavor?.enableMap ? 'lrm3_achievement_go_to_map' : 'lrm3_achievements_open')}
      onPress={() => {
        // Returns before the tracking call, so that only presses that lead to the map are counted.
        if (!flavor?.enableMap) return handlePressOpenList();
        InventoryTaxonomy.trackViewProgressMapCTAClicked(id, kingdomOf(product));
        return openMap(level);
      }}
    />
  ));
  // Holds the caller until the dialog is gone, not just until it is on screen.
  await dialog.whenDismissed;
}

/** Goods that the player has from a level. */
const LevelGoodsDialog = (props: Parameters<GoodsDialog['draw']>[0]) => (
  <OwnedGoodsDialog {...props} subtitle={loc('lrm3_achievement_goods_owned')} />
);
/**
 * A default export, so that the module can be loaded lazily as a component.
 */
export default LevelGoodsDialog;
