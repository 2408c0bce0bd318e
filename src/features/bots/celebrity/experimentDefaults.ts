import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';

/** Who is here, for how long, and what for. Without a time nobody is. */
export const experimentDefaults = {
  [WarmLaunchOptimizations.Celebribots]: {
    enabled: true,
    /** One of `CelebribotIds`. */
    bot_id: 19,
    /** Both in seconds since the epoch. */
    start_time: 0,
    end_time: 0,
    required_wins: 3,
    /** The goods that these wins bring. */
    reward_product: 'profile_frame_lexicon',
    /** Until the bot asks a player again who has declined. In seconds. */
    first_move_cooldown: 24 * 3600,
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
