import { ColdLaunchOptimizations, WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';

const ids = (...botIds: readonly number[]): readonly number[] => botIds;

/** How the bots of one kind play. Times are seconds. */
const partners = {
  enabled: true,
  /** Games against them at once. */
  active_game_limit: 3,
  /** How long they think. */
  playback_seconds: 10,
  /** Bots begin games by themselves while the player has fewer than this many against them, */
  autostart_game_cap: 2,
  /** and at most so many games against people wait for the player. */
  pvp_moves_minimum: 3,
  autostart_cooldown: 3600,
  /** The pauses between such games, by how many in a row the player has not answered. */
  autostart_cooldown_array: ids(3600, 4 * 3600, 24 * 3600),
  /** For a new player. */
  first_autostart_delay: 600,
  /** Players may tell the bots to leave them alone. */
  allow_opt_out: true,
};

/** In seconds from the sign-in. An empty list plans no games. */
const kNoDelays = ids();

export const experimentDefaults = {
  [ColdLaunchOptimizations.PracticePartners]: { ...partners, bot_ids: ids(13, 14, 15, 21) },
  [ColdLaunchOptimizations.OpenPracticePartners]: {
    ...partners,
    /** These bots begin no games by themselves: players choose them. */
    autostart_game_cap: 0,
    bot_ids: ids(16, 17, 22, 23),
    gamelist_icon_enabled: true,
    /** They take the place of practice among the ways to play. */
    opp_create_game_enabled: false,
  },
  /** Games against bots that are planned once for each player, and announced. */
  [WarmLaunchOptimizations.ForcedPracticePartnersAutoStart]: {
    practice_partners_seconds: kNoDelays,
    open_practice_partners_seconds: kNoDelays,
    extra_autostarts: 0,
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
