import { ColdLaunchOptimizations, WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { kDayInSeconds } from '@/core/time/TimeConstants';

/** How tickets grow back and what they cost. */
const energy = {
  max_energy_balance: 5,
  /** In seconds. */
  energy_recharge_rate: 7200,
  energy_recharge_amount: 1,
  /** For one ticket. */
  coin_cost: 10,
  /** The most that gifts can bring. */
  invisible_max_energy_balance: 20,
};

export type SoloSeriesEnergyRules = Readonly<typeof energy>;

/** What each kind of ladders sets for itself. */
const ladders = {
  /** After so many wins in a row, some of the player's tiles bring more points in the next game. None: no streaks. */
  streaks: { wins: 5, tiles: 2, points: 3 },
  /** Waits are bought without a question: on the ladder, in lists of games and after a game. */
  no_confirm_ladder: false,
  no_confirm_games_list: false,
  no_confirm_eog: false,
  /** Once every bot is beaten, players are invited to one that has stars left: 'fewest_stars' or 'lowest_bot' first. */
  mastery_autostart: true,
  mastery_autostart_sort: 'fewest_stars',
  /** Home invites with cards of its own, not with a row below the player's games. */
  home_cards: true,
  /** Players hear when the next bot is ready again, and when new ladders stand. */
  notifications: true,
};

export const experimentDefaults = {
  [ColdLaunchOptimizations.SoloChallenge]: {
    ...ladders,
    enabled: true,
    /** Players whose language is another one play it only where the app speaks English. */
    enabled_locales: ['en', 'de', 'es', 'fr', 'it', 'pt'] as readonly string[],
    /** Ladders come in sequences, of which the app shows this type; with tabs all ladders of one, else the first. */
    sequence_enabled: true,
    sequence_type: 'standard',
    show_tabs: true,
    /** Games cost tickets, where their goal says so. */
    energy_enabled: true,
    energy,
    /** How often the season pass fills tickets up for free, in seconds. */
    premium_energy_refill_cooldown: 86_400,
    /** Tickets for a film: none while it is 0. */
    energy_refill_w2e_amount: 1,
    /** Cards after a move name the price in tickets only to players who lack them. */
    energy_friction: false,
    /** Another layout among home's features. */
    carousel_optimization: false,
    /** Players who have gone on with so many games find the first bot waiting; after a while it goes, in seconds. */
    surfacing_previous_game_required: false,
    surfacing_minimum_engaged_games: 3,
    autostart_time_before_hiding: kDayInSeconds,
  },
  /** The ladders of a few days, beside the others. */
  [WarmLaunchOptimizations.MultipleSoloChallenge]: {
    ...ladders,
    enabled: true,
    sequence_type: 'flash',
    show_tabs: true,
    /** A dialog on home introduces each of them once. */
    event_start_dialog: true,
    /** Else players wait between games, or pay. */
    energy_enabled: false,
    /** In place of the rules above, where it names any. */
    energy: {} as Partial<SoloSeriesEnergyRules>,
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
