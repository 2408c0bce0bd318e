/*
 * Splits a collection's things into four lists that keep the given order; each thing lands in one,
 * and those of no listed kind in other.
 */
import { CoinProductType } from '@/features/economy';
import type { CollectionItemModel } from './CollectionItemModel';

/** What products of each kind are. */
export const typesOfItems = {
  stickers: CoinProductType.Sticker,
  tilesets: CoinProductType.Tileset,
  profileFrames: CoinProductType.ProfileFrame,
} as const;

/**
 * A kind added to typesOfItems becomes a required key here, so itemsByType does not compile until
 * it fills it.
 */
export type ItemsByType = Readonly<Record<keyof typeof typesOfItems | 'other', readonly CollectionItemModel[]>>;

export function itemsByType(items: readonly CollectionItemModel[]): ItemsByType {
  const of = (kind: keyof typeof typesOfItems) =>
    items.filter(({ product_type }) => product_type === typesOfItems[kind]);
  const isKnown = ({ product_type }: CollectionItemModel) =>
    Object.values<unknown>(typesOfItems).includes(product_type);
  return {
    stickers: of('stickers'),
    tilesets: of('tilesets'),
    profileFrames: of('profileFrames'),
    other: items.filter(item => !isKnown(item)),
  };
}
