/*
 * Presents what the club store sells to the inventory as a source of goods. For a product type it
 * collects the products, keeps those that the store still lists, and gives each a function that
 * opens its dialog. The list for each type is a shared computed value, kept for as long as the
 * module lives.
 */
import { computed, type IComputedValue } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import { type CoinProductModel, CoinProductType } from '@/features/economy';
import { EarnableCategory, type EarnableGoods, type EarnableSource } from '@/features/inventory';
import type { StoreItem } from '../models/storeItems';

/**
 * The store may be absent, so callers use optional access and fall back to empty lists.
 */
const goods = () => DependencyContainer.find(DomainStoreTypes.GuildsStore);

/** The thing as the store sells it. Nothing where it does so no more. Observable. */
export function findStoreItem(productId: string): StoreItem | undefined {
  const league = DependencyContainer.find(ScreenStoreTypes.GuildsStoreScreen)?.getLeagueForProductId(productId);
  const items = goods()?.getItemDataForLeague(league) ?? [];
  return items.find(({ itemData }) => itemData.product_identifier === productId);
}

function productsOf(type: CoinProductType): readonly CoinProductModel[] {
  const store = goods();
  if (type === CoinProductType.Sticker) return store?.guildsStickers ?? [];
  if (type === CoinProductType.ProfileFrame) return store?.guildsProfileFrames ?? [];
  if (type !== CoinProductType.Tileset) return [];
  const { productMap } = DependencyContainer.get(DomainStoreTypes.Economy);
  // Tilesets are looked up by id in the economy's products. An id without a product adds an empty
  // array, which `flatMap` drops.
  return (store?.guildsTilesets ?? []).flatMap(({ tileset_id }) => productMap.get(tileset_id) ?? []);
}

/**
 * Gives an empty array instead of undefined, so that `flatMap` in `listOf` leaves out what is no
 * longer sold.
 */
const goodsOf = (product: CoinProductModel): EarnableGoods | [] =>
  findStoreItem(product.product_identifier)
    ? {
        product,
        show: async () => {
          const { showStoreItem } = await loadedWithTexts(import('../dialogs/GuildsStoreItemDialog'));
          // Looked up again, because the store may have changed since the list was built or while
          // the dialog was loading.
          const item = findStoreItem(product.product_identifier);
          if (item) await showStoreItem(item, 'inventory').whenDismissed;
        },
      }
    : [];

/** By kind: counts of what is new ask all the time. */
const lists = new Map<CoinProductType, IComputedValue<readonly EarnableGoods[]>>();

function listOf(type: CoinProductType): IComputedValue<readonly EarnableGoods[]> {
  // The same computed must be reused for a type: a new one for each call would have nothing cached
  // to share between observers.
  const list = lists.get(type) ?? computed(() => productsOf(type).flatMap(goodsOf));
  lists.set(type, list);
  return list;
}

/** What the clubs' store sells, also in leagues to come. */
export const earnableClubGoods: EarnableSource = {
  name: 'clubs',
  category: EarnableCategory.Permanent,
  goods: type =>
    DependencyContainer.find(ScreenStoreTypes.GuildsStoreScreen)?.shouldShowStore ? listOf(type).get() : [],
};
