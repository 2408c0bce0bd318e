/** What players can still get, told by the features that give it. */
import type { ReactElement } from 'react';
import { registry } from '@/core/slots/registry';
import type { CoinProductModel } from '../models/CoinProductModel';
import type { CoinProductType } from '../models/CoinProductType';
import type { CustomizationSection } from '../models/CustomizationSection';

export const EarnableCategory = { LimitedTime: 'limitedTime', Permanent: 'permanent' } as const;
export type EarnableCategory = (typeof EarnableCategory)[keyof typeof EarnableCategory];

export interface EarnableGoods {
  readonly product: CoinProductModel;
  /** The player has earned it and has only to claim it. */
  readonly isClaimable?: boolean;
  /** Milliseconds until it can no longer be earned. Observable. */
  readonly timeLeft?: () => number;
  /** Tells how to get it, with its large picture, and settles when the player has read that. */
  readonly show: (picture: ReactElement) => Promise<unknown>;
}

export interface EarnableSource {
  readonly name: string;
  readonly category: EarnableCategory;
  /** All of a kind that the feature gives, in its order. What the player has is left out later. Observable. */
  readonly goods: (type: CoinProductType) => readonly EarnableGoods[];
}

export const earnableSources = registry<EarnableSource>('earnableSources');

/** One of the goods in a list. The player has seen it where its product was seen. */
export class EarnableItem {
  readonly key: string;

  constructor(
    readonly goods: EarnableGoods,
    /** Two features may give the same thing. */
    source: string,
  ) {
    this.key = `${source}:${goods.product.product_identifier}`;
  }

  markViewed(section: CustomizationSection): void {
    this.goods.product.markViewed(section);
  }

  hasBeenViewed(section: CustomizationSection): boolean {
    return this.goods.product.hasBeenViewed(section);
  }
}

/** What the player can still get of a kind, in one category. Observable. */
export const findEarnable = (
  type: CoinProductType,
  category: EarnableCategory,
  isOwned: (productId: string) => boolean,
): readonly EarnableItem[] =>
  earnableSources
    .all()
    .filter(source => source.category === category)
    .flatMap(({ name, goods }) => goods(type).map(each => new EarnableItem(each, name)))
    .filter(({ goods }) => !isOwned(goods.product.product_identifier));
