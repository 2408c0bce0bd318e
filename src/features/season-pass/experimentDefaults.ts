import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

/** What the servers can change about seasons. */
export const experimentDefaults = {
  [ColdLaunchOptimizations.SeasonPass]: {
    enabled: true,
    /** Home tells of the season's end when fewer are left. */
    days_before_ending_soon: [3, 1] as readonly number[],
    /** Rewards that wait for longer give way to goals on home's card. 0 for never. */
    seconds_until_override_hud_state: 14_400,
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
