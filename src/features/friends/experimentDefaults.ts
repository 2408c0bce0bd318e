import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { kDayInSeconds } from '@/core/time/TimeConstants';

interface IncentivizedFbConnectVariables {
  readonly enabled: boolean;
  /** Picks texts and picture: "coins" or "friends". Servers may name another, which has neither. */
  readonly creative_type: string;
  /** The least time between two rewards. */
  readonly claim_cap_seconds: number;
  /** After so many moves the offer comes over the board; past the last it comes again each time as many. */
  readonly prompt_rate: readonly number[];
  /** What the texts promise. */
  readonly coin_amount: number;
  readonly store_surface: boolean;
  /** After so many launches the offer goes to the end of the suggested players. */
  readonly discover_sessions_last_location: number;
  readonly prompt_cooldown_seconds: number;
}

const incentivizedFbConnect: IncentivizedFbConnectVariables = {
  enabled: true,
  creative_type: 'coins',
  claim_cap_seconds: 30 * kDayInSeconds,
  prompt_rate: [3, 10],
  coin_amount: 50,
  store_surface: true,
  discover_sessions_last_location: 3,
  prompt_cooldown_seconds: 7 * kDayInSeconds,
};

export const experimentDefaults = {
  [ColdLaunchOptimizations.InviteFriendDialog]: { enabled: true },
  [ColdLaunchOptimizations.IncentivizedFbConnect]: incentivizedFbConnect,
  [ColdLaunchOptimizations.FacebookDataReauthorization]: { enabled: true },
  [ColdLaunchOptimizations.LapserCreateInvite]: {
    show_dialog: true,
    new_ui: true,
    /** Whole days since the opponent was last here. */
    lapser_eligibility_days: 14,
  },
  [ColdLaunchOptimizations.Memories]: {
    master: true,
    // Memories are about friends who were last here in between.
    last_played_date_start_seconds: 365 * kDayInSeconds,
    last_played_date_end_seconds: 28 * kDayInSeconds,
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
