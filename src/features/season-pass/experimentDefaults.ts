import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

/** What the servers can change about seasons. */
export const experimentDefaults = {
  [ColdLaunchOptimizations.SeasonPass]: {
    enabled: true,
    /** Home tells of the season's end when fewer are left. */
    days_before_ending_soon: [3, 1] as readonly number[],
    /** Rewards that wait for longer give way to goals on home's card. 0 for never. */
    seconds_until_override_hud_state: 86_400,
    /** For seasons whose records do not say which rewards are exclusive: the levels of both tracks, from 0. */
    exclusive_rewards: [] as readonly {
      readonly challenge_id: number;
      readonly free: readonly number[];
      readonly vip: readonly number[];
    }[],
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
