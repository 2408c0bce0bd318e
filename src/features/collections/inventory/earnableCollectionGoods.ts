/*
 * Tells the inventory which goods of a given type can still be earned from active collections. The
 * source asks for one cached list per type, and each list gathers the locked goods of every active
 * collection. Time left and dialog are functions on each entry, used only when somebody needs
 * them.
 */
import { computed, type IComputedValue } from 'mobx';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import type { CoinProductType } from '@/features/economy';
import { EarnableCategory, type EarnableGoods, type EarnableSource } from '@/features/inventory';
import type { CollectionModel } from '../models/CollectionModel';

/**
 * May find no store, so callers use optional chaining and end up with an empty list.
 */
const store = () => DependencyContainer.find(DomainStoreTypes.Collections);

/**
 * Things come cheapest first, the prize last. An entry drops out if its type differs, it is
 * unlocked, or Economy does not know its product. With stickers at 10 (unlocked) and 20 and a
 * sticker as prize, the result is the one at 20, then the prize.
 */
function goodsOf(collection: CollectionModel, type: CoinProductType): readonly EarnableGoods[] {
  const { productMap } = DependencyContainer.get(DomainStoreTypes.Economy);
  const { capstone, sortedItems } = collection;
  return [...sortedItems, ...(capstone ? [capstone] : [])].flatMap(({ product_identifier, product_type, unlocked }) => {
    const product = product_type === type && !unlocked ? productMap.get(product_identifier) : undefined;
    if (!product) return [];
    return {
      product,
      // Read on demand, which keeps the clock out of the cached list. The remaining time turns
      // negative after the end, hence the floor of 0.
      timeLeft: () => Math.max(0, collection.timeRemainingInMillis),
      show: async picture => {
        const { showGoodsToUnlock } = await loadedWithTexts(import('./collectionGoodsDialogs'));
        await showGoodsToUnlock(collection, product, picture);
      },
    };
  });
}

/** By kind: counts of what is new ask all the time. */
const lists = new Map<CoinProductType, IComputedValue<readonly EarnableGoods[]>>();

/**
 * The computed value itself is kept in the map: a new one at each call would have no cache to
 * share between observers.
 */
function listOf(type: CoinProductType): IComputedValue<readonly EarnableGoods[]> {
  const goods = () => [...(store()?.activeCollections.values() ?? [])].flatMap(each => goodsOf(each, type));
  const list = lists.get(type) ?? computed(goods);
  lists.set(type, list);
  return list;
}

/** What the running collections give, until they end. */
export const earnableCollectionGoods: EarnableSource = {
  name: 'collections',
  category: EarnableCategory.LimitedTime,
  goods: type => (store()?.enabled ? listOf(type).get() : []),
};
