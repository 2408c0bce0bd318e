/*
 * Picks the singular text for exactly 1 and the plural for any other count, 0 included, from pairs
 * of text keys held by kind.
 */
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import '../texts/collectionTexts';

export type ItemKind = 'frame' | 'sticker' | 'tileset';

/**
 * Singular first, plural second; countText puts the number only into the plural.
 */
const counts = {
  frame: ['collection_item_frame_count_singular', 'collection_item_frame_count_plural'],
  sticker: ['collection_item_sticker_count_singular', 'collection_item_sticker_count_plural'],
  tileset: ['collection_item_tileset_count_singular', 'collection_item_tileset_count_plural'],
} as const;

const names = {
  frame: ['collection_item_frame_name_singular', 'collection_item_frame_name_plural'],
  sticker: ['collection_item_sticker_name_singular', 'collection_item_sticker_name_plural'],
  tileset: ['collection_item_tileset_name_singular', 'collection_item_tileset_name_plural'],
} as const;

/** "3 stickers". */
export const countText = (kind: ItemKind, count: number): string =>
  count === 1 ? loc(counts[kind][0]) : sprintf(loc(counts[kind][1]), count);

/**
 * The count only selects the form and is not shown: 0 gives the plural.
 */
export const nameText = (kind: ItemKind, count: number): string => loc(names[kind][count === 1 ? 0 : 1]);
