import type { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import type { PyxoEvent } from '@/core/events/PyxoEvent';
import type { UserRecord } from '@/features/players';
import type { ClaimableData, ClaimableRecord } from './ClaimableItemModel';
import type { CoinProductType } from './CoinProductType';
import type { InventoryItemRecord } from './InventoryItemModel';

/** All that the player has: what a list leaves out is gone. */
export interface InventoryRecord {
  readonly coins?: number;
  readonly claimable_items?: readonly ClaimableRecord[];
  /** By product identifier. */
  readonly inventory_items?: Readonly<Record<string, InventoryItemRecord>>;
}

/** A product that the player has just been given. */
export interface ReceivedProduct {
  readonly product_identifier: string;
  readonly product_type: CoinProductType;
  readonly quantity: number;
}

export interface PurchaseAnswer {
  readonly coin_balance?: number;
  readonly package_identifier?: string;
  /** A product once for each piece of it. */
  readonly purchased?: readonly string[];
  readonly extra_data?: unknown;
}

export interface GrantAnswer {
  readonly reward_package?: string;
  readonly package_products?: readonly ReceivedProduct[];
}

/** What the club store has sold, and what is left of the currency that paid for it. */
export interface CoinProductPurchase extends ReceivedProduct {
  readonly package_products?: readonly ReceivedProduct[];
  readonly currency_product_identifier: string;
  readonly currency_balance: number;
  readonly thumbnail?: string;
}

/** Prizes of leaderboards and of the clubs' puzzle. */
export interface RewardAnswer {
  readonly coin_balance?: number;
  readonly package_products?: readonly ReceivedProduct[];
  readonly coin_products?: readonly ReceivedProduct[];
}

export interface DailyBonusAnswer {
  readonly coin_balance: number;
  readonly data?: { readonly coin_products_granted?: readonly Omit<ReceivedProduct, 'product_type'>[] };
}

/** The board adds what it knows of the move. */
export interface UseParameters {
  readonly product_identifier: string;
  readonly game_id?: number | string;
  readonly offline_game?: boolean;
  readonly [detail: string]: unknown;
}

export interface UseRequest {
  readonly params: UseParameters;
  /** Take the piece off at once, before the server has answered. */
  readonly locallyDecrement?: boolean;
  /** Keep the use until there is a network. */
  readonly queueIfNoNetwork?: boolean;
  /** The id with which the board waits for the answer. */
  readonly callbackId?: string | number;
}

export interface UseAnswer {
  readonly product_identifier?: string;
  readonly game_data?: { readonly game_id: number | string };
}

/** One thing that a claim has brought. */
export interface ClaimedEntry {
  readonly data?: ClaimableData;
  /** The contents of the package, and under `claimed_package` its identifier. */
  readonly package?: Readonly<Record<string, number | string>>;
}

/** By claimable id. */
export type ClaimAnswer = Readonly<Record<string, readonly ClaimedEntry[]>>;

export interface ExtendedClaimAnswer {
  readonly claimable_items?: ClaimAnswer;
  /** The player, with their level. */
  readonly user?: UserRecord;
}

/** The coins for the next rewarded videos. */
export interface VaryingRewards {
  readonly next_reward_index?: number;
  readonly all_rewards?: readonly number[];
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.LocallyDecrementCoins]: [price: { readonly amount: number }];
    [HybridAppEvents.LocallyDecrementInventoryItem]: [used: { readonly product_identifier: string }];
    [HybridAppEvents.CoinAmountUpdated]: [balance: number];
    [PyxoEvent.GetHubixInventoryItems]: [record: InventoryRecord];
    [PyxoEvent.PostHubixInventoryItemsClaim]: [answer: ClaimAnswer];
    [PyxoEvent.PostHubixInventoryItemsExtendedClaim]: [answer: ExtendedClaimAnswer];
    [PyxoEvent.PostHubixInventoryItemsUse]: [answer: UseAnswer];
    [PyxoEvent.PostHubixCoinTransactions]: [answer: PurchaseAnswer];
    [PyxoEvent.PostHubixPackagesGrant]: [answer: GrantAnswer];
    [PyxoEvent.PostHubixLeaderboardReward]: [answer: RewardAnswer];
    [PyxoEvent.PostHubixCoinProductPurchase]: [purchase: CoinProductPurchase];
    [PyxoEvent.PostGuildsDailyPuzzleMove]: [answer: RewardAnswer];
    [HybridAppEvents.UseInventoryItem]: [request: UseRequest];
  }
}
