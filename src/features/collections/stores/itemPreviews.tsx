import { observable, runInAction } from 'mobx';
import type { ReactElement } from 'react';
import { CoinProductType } from '@/features/economy';
import { CollectionItemPreview } from '../cards/CollectionItemPreview';
import type { CollectionItemModel } from '../models/CollectionItemModel';
import type { CollectionModel } from '../models/CollectionModel';

const { ProfileFrame, Sticker, Tileset } = CoinProductType;
/** What the inventory's card shows, from left to right. */
const kSlots = [ProfileFrame, Sticker, Tileset] as const;

interface PreviewOptions {
  readonly collection: CollectionModel;
  readonly numStickers?: number;
  readonly numTilesets?: number;
  readonly numProfileFrames?: number;
  /** Where a kind has too few, others stand in. */
  readonly fillEmpty?: boolean;
  readonly previewSize?: number;
  /** For the inventory: one of each kind, three in any case. */
  readonly inventoryPreviewConfig?: object;
}

const priceOf = ({ cost }: CollectionItemModel): number => cost?.cost ?? 0;
const dearestFirst = (items: readonly CollectionItemModel[]): CollectionItemModel[] =>
  items.toSorted((a, b) => priceOf(b) - priceOf(a));

/** Pictures of what a collection gives. */
export class ItemPreviews {
  private readonly previewItemsLoaded = observable.set<string>();

  readonly collectionItemPreview = (item: CollectionItemModel, size: number): ReactElement => (
    <CollectionItemPreview item={item} size={size} />
  );

  readonly onPreviewItemLoaded = (productIdentifier: string): void =>
    runInAction(() => void this.previewItemsLoaded.add(productIdentifier));

  readonly arePreviewItemsLoaded = (ids: readonly string[]): boolean =>
    ids.every(id => this.previewItemsLoaded.has(id));

  /** Previews of the dearest things of each kind. */
  readonly collectionItemPreviews = (options: PreviewOptions) => {
    const picks = pickItems(options);
    return {
      elements: picks.map(item => this.collectionItemPreview(item, options.previewSize ?? 50)),
      ids: picks.map(({ product_identifier }) => product_identifier),
    };
  };
}

export function pickItems({
  collection: { allItemsByType },
  fillEmpty = false,
  inventoryPreviewConfig,
  numProfileFrames = 0,
  numStickers = 0,
  numTilesets = 0,
}: PreviewOptions): readonly CollectionItemModel[] {
  const { other, profileFrames, stickers, tilesets } = allItemsByType;
  const isForInventory = inventoryPreviewConfig !== undefined;
  const wanted = [
    [profileFrames, isForInventory ? 1 : numProfileFrames],
    [stickers, isForInventory ? 1 : numStickers],
    [tilesets, isForInventory ? 1 : numTilesets],
  ] as const;
  const picks = wanted.flatMap(([items, count]) => dearestFirst(items).slice(0, count));
  const target = isForInventory ? kSlots.length : numProfileFrames + numStickers + numTilesets;
  const isShort = picks.length < target;
  if (isShort && (fillEmpty || isForInventory)) {
    const rest = wanted.flatMap(([items, count]) => (count > 0 ? dearestFirst(items).slice(count) : []));
    picks.push(...dearestFirst([...other, ...rest]).slice(0, target - picks.length));
  }
  if (!isForInventory) return dearestFirst(picks);
  return isShort ? arranged(picks) : picks;
}

/** Puts each kind of thing into its own place. Places whose kind is missing show other things. */
function arranged(picks: readonly CollectionItemModel[]): readonly CollectionItemModel[] {
  const slots = [...picks];
  let cursor = 0;
  for (const [place, type] of kSlots.entries()) {
    for (const pick of picks) {
      if (pick.product_type !== type || cursor >= kSlots.length) continue;
      slots[cursor] = pick;
      cursor += 1;
    }
    cursor = Math.min(cursor, place + 1);
  }
  return slots;
}
