import type { CoinProductType, CustomizationSection } from '@/features/economy';
import { type EarnableCategory, type EarnableGoods, earnableSources } from '../slots';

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

/** What the player can still get of a kind, in one category: from all features, or from the one that is named. Observable. */
export const findEarnable = (
  type: CoinProductType,
  category: EarnableCategory,
  isOwned: (productId: string) => boolean,
  from?: string,
): readonly EarnableItem[] =>
  earnableSources
    .all()
    .filter(source => source.category === category && (from ?? source.name) === source.name)
    .flatMap(({ name, goods }) => goods(type).map(each => new EarnableItem(each, name)))
    .filter(({ goods }) => !isOwned(goods.product.product_identifier));
