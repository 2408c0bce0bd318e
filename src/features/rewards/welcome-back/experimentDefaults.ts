/*
 * Gives the values of the experiment for returning players, with its three features off, and adds
 * their types to the shared defaults.
 */
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { kDayInSeconds } from '@/core/time/TimeConstants';

/**
 * 30 * 86,400 = 2,592,000 seconds.
 */
const kMonth = 30 * kDayInSeconds;

/** For players who come back. Absences and pauses are in seconds. */
export const experimentDefaults = {
  [ColdLaunchOptimizations.ReturnUserExperience]: {
    gift_enabled: false,
    gift_lapsed_seconds: kMonth,
    gift_cooldown_seconds: kMonth,
    gameslist_reorder_enabled: false,
    gameslist_seconds_lapsed: kMonth,
    gameslist_reorder_end_pvpmoves: 3,
    motd_tooltip_enabled: false,
    motd_tooltip_seconds_lapsed: kMonth,
  },
};

/**
 * Merging the interface lets getVariable know these names and types.
 */
declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
