import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';

/** A film in a list of prices. */
export const kWatchToEarnPrice = 'watch_to_earn';

export const experimentDefaults = {
  [WarmLaunchOptimizations.CasualGameEvent]: {
    enabled: true,
    /** After the last puzzle there are further ones, in sets. */
    bonus_puzzles_enabled: true,
    /** Puzzles can be had before their time. */
    advance_purchase_enabled: true,
    /** The app's own dialog tells of the event, else the event's page. */
    rn_dialog_enabled: true,
    /** The banner stays above the page. */
    banner_ads_enabled: false,
    ivra_puzzle_config: {
      /** Hours between two phases, and until the next free set. */
      phase_duration_hours: 5,
      puzzles_per_phase: 3,
      /** One for each puzzle of a set, from 0 to 3. */
      bonus_set_difficulty: [1, 2, 3] as readonly number[],
    },
    /** By phase, a package or a film. The first phase is free. */
    advance_puzzle_pricing: ['word_wheel_phase', 'word_wheel_phase', kWatchToEarnPrice] as readonly string[],
    /** By how many sets were bought in a row. Further ones cost as much as the last. */
    bonus_puzzle_pricing: [
      kWatchToEarnPrice,
      'word_wheel_bonus_20',
      'word_wheel_bonus_30',
      'word_wheel_bonus_40',
    ] as readonly string[],
    /** The price where no film can be had. */
    back_up_pricing: 'word_wheel_phase',
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
