import { ColdLaunchOptimizations, WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { QuickPlayGameType, QuickPlayNavigationTarget } from './models/quickPlayNames';

export const experimentDefaults = {
  [ColdLaunchOptimizations.QuickPlayEvents]: {
    enabled: true,
    /** Which games there are, from top to bottom. */
    minigame_order: [QuickPlayGameType.LightningDuel, QuickPlayGameType.WordRivals] as readonly string[],
    /** Where home's card leads: to the first of these that there is. */
    gamelist_cell_priority: [QuickPlayNavigationTarget.Lobby] as readonly string[],
    /** In tickets. */
    duels_energy_cost: 1,
    word_rivals_energy_cost: 1,
    duels_win_stars: 3,
    duels_lose_stars: 1,
    word_rivals_win_stars: 5,
    word_rivals_tie_stars: 3,
    word_rivals_lose_stars: 1,
    /** The server's name for the board of the week's stars. */
    leaderboard_name: 'quick_play_events',
    /** What the first places bring: a package, and for how many places in a row. */
    rank_rewards: [
      'lrm3_mystery_box_platinum_07:1',
      'lrm3_mystery_box_gold_06:2',
      'lrm3_mystery_box_silver_05:3',
      'lrm3_mystery_box_bronze_02:4',
    ] as readonly string[],
    /** Which texts, colours and pictures of the event take the place of its usual ones. */
    challenge_config_key: '',
    /** How tickets grow back; the rate is in seconds. */
    max_energy_balance: 5,
    energy_recharge_rate: 1800,
  },
  [WarmLaunchOptimizations.LightningDuel]: { enabled: true },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
