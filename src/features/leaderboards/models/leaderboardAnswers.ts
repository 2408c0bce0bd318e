import type { ReceivedProduct } from '@/features/economy';

type WonProduct = Partial<ReceivedProduct> & Pick<ReceivedProduct, 'product_identifier' | 'quantity'>;

/** A row of a weekly board. Ranks begin with 0 here. */
export interface ILeaderboardsUserData {
  readonly id: number | string;
  readonly rank: number;
  readonly score?: number;
}

/** One period. Times are in seconds. */
interface LeaderboardPeriod {
  readonly period_number?: number;
  readonly is_active?: boolean;
  readonly start_time?: number;
  readonly end_time?: number;
}

/** What the leaderboard service answers. */
export interface LeaderboardAnswer {
  /** 0 for success. */
  readonly status_code: number;
  readonly data?: {
    /** By the board's name. */
    readonly metadata?: Readonly<Record<string, LeaderboardPeriod>>;
    readonly users?: readonly ILeaderboardsUserData[];
    readonly tier?: string;
    readonly bucket?: string;
  };
  /** By the board's name, then by the id that was asked for. */
  readonly error_data?: Readonly<Record<string, Readonly<Record<string, { readonly code?: number }>>>>;
}

/** The player stands on no board of that period. */
export const kNoLeaderboard = 303;

/** Nothing for success. */
export const errorCodeOf = (
  { error_data, status_code }: LeaderboardAnswer,
  name: string,
  id: number | string,
): number | undefined => (Number(status_code ?? 0) === 0 ? undefined : (error_data?.[name]?.[id]?.code ?? -1));

/** What a claim has brought: nothing for a rank without a reward. */
export interface LeaderboardReward {
  readonly reward_package?: string;
  readonly package_products?: readonly WonProduct[];
  readonly coin_products?: readonly WonProduct[];
}

/** All of it, each product once. */
export function productsIn({ coin_products = [], package_products = [] }: LeaderboardReward): Record<string, number> {
  const sums: Record<string, number> = {};
  for (const { product_identifier: id, quantity } of [...package_products, ...coin_products])
    sums[id] = (sums[id] ?? 0) + quantity;
  return sums;
}

/** A row of a board among friends. Ranks begin with 0 here, too. */
export interface IHubixLeaderboardUserResponse {
  readonly member: number | string;
  readonly score?: number | null;
  readonly rank?: number | null;
}
