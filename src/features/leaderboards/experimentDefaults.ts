import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

export const experimentDefaults = {
  [ColdLaunchOptimizations.RewardedLeaderboards]: {
    master_switch: true,
    /** The server's name for the board of the week's points. */
    leaderboard_name: 'weekly_points',
    /** Rows up to here are always there, also before anybody has come for them. */
    waiting_for_player_count: 10,
    /** Which boards among friends stand beside that of the week. There is room for one: the second one comes first. */
    aws_tab_surfacing: true,
    friends_total_points_tab: true,
    rewards_enabled: true,
    /** What the first places bring: a package, and for how many places in a row. */
    rank_rewards: [
      'lrm3_mystery_box_platinum_07:1',
      'lrm3_mystery_box_gold_06:2',
      'lrm3_mystery_box_silver_05:2',
      'lrm3_mystery_box_bronze_02:1',
    ] as readonly string[],
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
