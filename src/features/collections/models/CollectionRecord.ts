import type { PyxoEvent } from '@/core/events/PyxoEvent';
import type { CoinProductRecord, CoinProductType } from '@/features/economy';

/** A thing as the server sends it. */
export interface CollectionItemRecord {
  readonly product_type?: CoinProductType;
  /** By coin. The first one is the price. */
  readonly cost?: Readonly<Record<string, number>>;
  readonly unlocked?: boolean;
  readonly owned_since?: number | null;
  readonly priority?: number;
}

/** A collection as the server sends it. Some settings come as text. */
export interface CollectionRecord {
  readonly collection_coins: Readonly<Record<string, CoinProductRecord>>;
  readonly items: Readonly<Record<string, CollectionItemRecord>>;
  readonly capstone: Readonly<Record<string, CollectionItemRecord>>;
  readonly client_configs?: object | string;
  readonly min_versions?: object | string;
  readonly started_at: number;
  readonly expiry_at: number;
}

/** Collections by their ids. */
export type CollectionPayload = Readonly<Record<string, CollectionRecord>>;

export type CollectionIds = readonly (number | string)[];

/** What the player now has; with the last thing the prize. */
export interface CollectionUnlockAnswer {
  readonly collection_id: number | string;
  readonly items_unlocked: readonly string[];
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [PyxoEvent.GetCollectionData]: [collections: CollectionPayload];
  }
}
