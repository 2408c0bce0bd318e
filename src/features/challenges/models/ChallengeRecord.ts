import type { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';
import type { ChallengeType } from '@/core/catalogue/ChallengeType';
import type { ChallengeStatus } from './challengeKinds';

/** What the server sends of challenges. Dates are in ISO form, and any member may be missing. */

interface Named {
  readonly id: string;
}

export interface RewardsRecord {
  readonly badges?: readonly { readonly badge_id: number }[];
  readonly packages?: readonly Named[];
  readonly claimables?: readonly Named[];
  readonly personal_points?: number;
  /** By product, how much of it. */
  readonly collection_coins?: Readonly<Record<string, number>>;
}

export interface GoalRecord {
  readonly index: number;
  readonly type?: ChallengeGoalType;
  readonly subtype?: string | number;
  readonly progress?: number;
  readonly goal_value?: number;
  readonly completed?: boolean;
  readonly rewards?: RewardsRecord;
  /** JSON text. */
  readonly goal_config_data?: string | null;
  readonly [field: string]: unknown;
}

export interface IChallengeResponse {
  readonly id: number;
  readonly name?: string;
  readonly type: ChallengeType;
  readonly status?: ChallengeStatus;
  readonly started_at?: string;
  readonly ended_at?: string;
  readonly updated_at?: string;
  readonly progress?: readonly GoalRecord[];
  readonly rewards?: RewardsRecord;
  /** JSON text. */
  readonly challenge_config_data?: string | null;
  /** By bundle, the lowest version of the app that may take this record over. */
  readonly min_versions?: Readonly<Record<string, string | number>>;
  readonly [field: string]: unknown;
}

export interface IChallengesResponse {
  readonly challenges: readonly IChallengeResponse[];
  readonly challenge_types?: object;
  readonly coin_balance?: number;
}

/** What a player's devices hear when a goal moves on. */
export interface ChallengeMessage {
  readonly event?: string;
  readonly challenge?: Partial<IChallengeResponse>;
  readonly coin_balance?: number;
  readonly award?: { readonly badges?: readonly object[] };
}
