import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

/** The packages that both sides of an invitation get. */
export const kSenderPackage = 'lrm3_mystery_box_bronze_02';
export const kRecipientPackage = 'lrm3_mystery_box_bronze_02';
/** A whole tile style. */
export const kTilesPackage = 'tiered_referrals_tiles';

interface TieredReferralsVariables {
  readonly enabled: boolean;
  /** Whether the game itself can write to old friends. */
  readonly lrm_send_enabled: boolean;
  readonly lapsed_threshold_in_day: number;
  /** The package that is won, by how many friends it takes. */
  readonly tier_goal_reward: Readonly<Record<string, string>>;
}

const tieredReferrals: TieredReferralsVariables = {
  enabled: true,
  lrm_send_enabled: true,
  lapsed_threshold_in_day: 14,
  tier_goal_reward: {
    1: 'lrm3_mystery_box_bronze_01',
    3: 'lrm3_mystery_box_bronze_03',
    5: 'lrm3_mystery_box_silver_05',
    10: 'lrm3_mystery_box_gold_06',
    20: kTilesPackage,
  },
};

export const experimentDefaults = {
  [ColdLaunchOptimizations.ReferralsSender]: {
    master_on: true,
    /** Whether links look as the two texts below say where they are shared. */
    use_custom_branch_content: false,
    branch_invite_title: 'Come and play words with me!',
    branch_invite_description: 'Your first game is a tap away.',
  },
  [ColdLaunchOptimizations.ReferralsRecipient]: {
    master_on: true,
    /** The number of moves after which an invitation counts. */
    moves_threshold: 3,
  },
  [ColdLaunchOptimizations.TieredReferrals]: tieredReferrals,
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
