import { lazyObservable, Model, object, reference, serialisable } from '@/core/model';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { CoinProductModel, type CoinProductType } from '@/features/economy';
import { CollectionUtils } from './CollectionUtils';

/** What one thing of a collection costs. */
export class CollectionCoinCostModel extends Model {
  @serialisable(reference(CoinProductModel, CollectionUtils.findCoinProduct))
  @lazyObservable
  accessor collectionCoin: CoinProductModel | undefined;
  @serialisable() @lazyObservable accessor cost = 0;
}

/** Offered after all others. */
export const kLastPriority = 99;

/** A thing that a collection gives: for its coins, or as the prize for all others. */
export class CollectionItemModel extends Model {
  @serialisable() @lazyObservable accessor product_identifier = '';
  @serialisable() @lazyObservable accessor product_type: CoinProductType | undefined;
  @serialisable(object(CollectionCoinCostModel)) @lazyObservable accessor cost: CollectionCoinCostModel | undefined;
  @serialisable() @lazyObservable accessor unlocked = false;
  /** In seconds. */
  @serialisable() @lazyObservable accessor owned_since: number | null = null;
  /** Lower ones are offered first. */
  @serialisable() @lazyObservable accessor priority = kLastPriority;

  /** On the picture of a tile. The store finds them in the collection, in the player's language. */
  @lazyObservable accessor tilesetPreviewLetter = '';
  @lazyObservable accessor tilesetPreviewPointValue = 0;

  /** At a time in seconds, or now. */
  unlock(time: number | null = Math.floor(TimeUtils.serverTime / kSecondInMillis)): void {
    this.unlocked = true;
    this.owned_since = time;
  }

  setTilesetPreviewData(letter: string, pointValue: number): void {
    this.tilesetPreviewLetter = letter;
    this.tilesetPreviewPointValue = pointValue;
  }

  get collectionCoinImageSource(): string {
    return this.cost?.collectionCoin?.imageSource ?? '';
  }
}
