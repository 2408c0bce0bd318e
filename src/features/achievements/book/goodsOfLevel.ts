/*
 * Works out which reward a level's book shows, and puts a name to it. The level's grant leads to a
 * package, and the package's first product decides between frame, tile set and box. While profile
 * frames are switched off, only the level number and the genre count. Nothing is kept between
 * calls: the stores are read afresh each time.
 */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { type CoinProductModel, CoinProductType } from '@/features/economy';
import { getBoxTitle } from '@/features/rewards';
import type { GenreDefinition } from '../map/genres/GenreDefinition';

/** What a level gives, as its book shows it. */
export type LevelGoods =
  | { readonly kind: 'frame'; readonly product: CoinProductModel }
  | { readonly kind: 'tileset'; readonly tilesetId: string }
  /** Without a picture of its own as long as the server has not told of it. */
  | { readonly kind: 'box'; readonly assetName: string | undefined };

/** Observable: packages may come later than levels. */
export function goodsOfLevel(level: number, genre: Pick<GenreDefinition, 'maxLevel' | 'tilesetRewardId'>): LevelGoods {
  // The empty object lets a level that the store does not know pass with an undefined grant, where
  // destructuring would otherwise throw.
  const { grant } = DependencyContainer.get(DomainStoreTypes.Achievements).getLevel(level) ?? {};
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  const packageModel = economyStore.getPackageModel(grant?.level_up_reward_package_identifier);
  const assetName = packageModel?.thumbnail_image;
  // The package has no say here: with a `maxLevel` of 30, level 30 gives the genre's tile set and
  // level 29 a box without a picture.
  if (!DependencyContainer.get(ScreenStoreTypes.ProfileFrames).isProfileFrameAchievementsEnabled) {
    return level === genre.maxLevel
      ? { kind: 'tileset', tilesetId: genre.tilesetRewardId }
      : { kind: 'box', assetName: undefined };
  }
  const product = packageModel?.firstProduct;
  if (product?.product_type === CoinProductType.ProfileFrame) return { kind: 'frame', product };
  if (product?.product_type === CoinProductType.Tileset)
    return { kind: 'tileset', tilesetId: product.product_identifier };
  // Also the answer while the package or its first product is missing.
  return { kind: 'box', assetName };
}

/** “Gilded”, “Marble”, “Silver box” */
export function nameOfLevelGoods(goods: LevelGoods): string {
  if (goods.kind === 'frame') return goods.product.localizedProductName;
  if (goods.kind === 'box') return getBoxTitle(goods.assetName);
  const tilesets = DependencyContainer.get(DomainStoreTypes.CustomTiles);
  return tilesets.nameOfTileset(goods.tilesetId);
}
