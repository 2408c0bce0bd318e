import type { IGuildSharedGoalData } from '@/features/clubs';
import type { RollPreview } from '@/features/economy';

/** By product. */
export type MilestoneRewards = Readonly<Record<string, { readonly quantity: number }>>;

export interface Milestone {
  /** The club's progress that completes the milestone. */
  readonly threshold: number;
  readonly rewards: MilestoneRewards;
}

/** A mystery box, whose contents the server rolls when it is claimed. */
export interface FinalReward {
  readonly quantity: number;
  /** The name of its picture. */
  readonly thumbnail?: string;
  readonly roll_definition?: {
    readonly roll_type: string;
    readonly roll_data: readonly {
      readonly package_identifier: string;
      readonly probability: number;
      readonly quantity: number;
    }[];
    readonly roll_preview: readonly RollPreview[];
  };
}

export interface MilestoneConfig {
  /** Their thresholds rise. */
  readonly milestones: readonly Milestone[];
  /** Comes with the last one. By package, of which there is one. */
  readonly final_reward?: Readonly<Record<string, FinalReward>>;
}

/** A box that can be drawn and opened. */
export function finalRewardIn({
  final_reward,
}: MilestoneConfig): readonly [productId: string, reward: FinalReward] | undefined {
  const [first] = Object.entries(final_reward ?? {});
  return first?.[1].thumbnail && first[1].roll_definition ? first : undefined;
}

/** How far a club is with its goal. Times are in seconds of the server's time. */
export interface SharedGoalData extends IGuildSharedGoalData {
  readonly milestoneConfig?: MilestoneConfig;
}

export interface GrantedProduct {
  readonly product_identifier: string;
  readonly product_name?: string;
  readonly product_type?: string;
  readonly quantity: number;
  readonly updated_at?: string;
}

/** What the claim of a milestone has brought. */
export interface MilestoneClaim {
  readonly coin_products: readonly GrantedProduct[];
  /** What was in the box of the last one. */
  readonly package_products: readonly GrantedProduct[];
  readonly package_thumbnail?: string;
  readonly reward_package?: string;
  /** When the milestone was reached, which also tells which one has been paid. */
  readonly last_claimed_milestone_completion_timestamp: number;
}
