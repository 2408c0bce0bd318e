/*
 * Offers the profile frames and tile sets that levels bring as goods for the inventory. A request
 * for a type picks the packages from the achievements store, sorts them there and turns each into
 * one entry or none. The dialog's module is loaded only when an entry is shown.
 */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import { CoinProductType, type PackageModel } from '@/features/economy';
import { EarnableCategory, type EarnableGoods, type EarnableSource } from '@/features/inventory';

/**
 * Looked up at each call and possibly undefined, so callers use `?.` and fall back to an empty
 * list.
 */
const store = () => DependencyContainer.find(DomainStoreTypes.Achievements);

function goodsOf(pack: PackageModel): readonly EarnableGoods[] {
  const product = pack.firstProduct;
  const level = store()?.toLevel(pack.package_identifier);
  // A level of 0 is dropped like a missing one.
  if (!product || !level) return [];
  // Rewards of levels are claimed on the map.
  const hasMap = Boolean(DependencyContainer.find(ScreenStoreTypes.LevelMap)?.flavor?.enableMap);
  return [
    {
      product,
      isClaimable: hasMap && store()?.isLevelRewardClaimable(level) === true,
      // Waits for the dialog's module and its texts first, then until the dialog is dismissed.
      show: async picture => {
        const { showGoodsOfLevel } = await loadedWithTexts(import('./levelGoodsDialogs'));
        await showGoodsOfLevel(pack, level, picture);
      },
    },
  ];
}

/**
 * Types other than frames and tile sets give an empty list.
 */
function packagesWith(type: CoinProductType): readonly PackageModel[] {
  if (type === CoinProductType.ProfileFrame) return [...(store()?.profileFrameRewards.values() ?? [])];
  return type === CoinProductType.Tileset ? [...(store()?.tileSetRewards.values() ?? [])] : [];
}

/** What levels give to wear, whenever the player reaches them. */
export const earnableLevelGoods: EarnableSource = {
  name: 'achievements',
  category: EarnableCategory.Permanent,
  // Sorting comes before `flatMap`, while there are still packages to compare; dropped ones leave
  // no gap.
  goods: type => store()?.sort(packagesWith(type)).flatMap(goodsOf) ?? [],
};
