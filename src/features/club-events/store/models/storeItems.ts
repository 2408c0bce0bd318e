import { isObject } from '@/core/utils/isObject';
import type { RollPreview } from '@/features/economy';

/** Something that the clubs' store sells, as its document has it. */
export interface StoreItemRecord {
  readonly product_identifier: string;
  readonly cost: number;
  /** `kGuildsCoin` or `kWordCoins`. */
  readonly currency_product_identifier: string;
  /** How many there are for the price. */
  readonly quantity?: number;
  /** The asset name of a box. */
  readonly thumbnail?: string;
  /** Only of a box. */
  readonly roll_definition?: { readonly roll_preview?: readonly RollPreview[] };
}

export interface StoreItem {
  /** The server's name for it, such as "gold-1". */
  readonly itemKey: string;
  readonly league: string;
  readonly itemData: StoreItemRecord;
}

/** What a league sells. */
export interface StoreSection {
  /** The league. */
  readonly title: string;
  readonly data: readonly StoreItem[];
}

/** "gold-1" belongs to "gold". */
export const leagueOfKey = (itemKey: string): string => itemKey.split('-')[0]!;

const isPreview = (row: unknown): row is RollPreview =>
  isObject(row) && typeof row.name === 'string' && Number.isFinite(row.min) && Number.isFinite(row.max);

const isPrice = (cost: unknown): cost is number => Number.isFinite(cost) && Number(cost) >= 0;

/** The record, or nothing where it lacks what a purchase needs. */
export function readStoreItem(record: unknown): StoreItemRecord | undefined {
  if (!isObject(record)) return undefined;
  const { cost, currency_product_identifier, product_identifier, quantity, roll_definition, thumbnail } = record;
  if (typeof product_identifier !== 'string' || typeof currency_product_identifier !== 'string') return undefined;
  if (!product_identifier || !isPrice(cost)) return undefined;
  const rows = isObject(roll_definition) ? roll_definition.roll_preview : undefined;
  return {
    product_identifier,
    cost,
    currency_product_identifier,
    ...(isPrice(quantity) && { quantity }),
    ...(typeof thumbnail === 'string' && { thumbnail }),
    ...(isObject(roll_definition) && {
      roll_definition: { roll_preview: Array.isArray(rows) ? rows.filter(isPreview) : [] },
    }),
  };
}
