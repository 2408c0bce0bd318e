import type { ConfigValues } from '@/core/config/ConfigDefaults';
import { clamped } from '@/core/config/ConfigRule';
import { numberMap } from '@/core/config/configMaps';
import { kDayInSeconds, kHourInSeconds, kMinuteInSeconds } from '@/core/time/TimeConstants';

/** The configuration that the games read. */
export const configDefaults = {
  /** How long a player may take for a move. */
  ClassicModeExpirationTimeInSeconds: 7 * kDayInSeconds,
  FastModeTimeBetweenMovesInSeconds: 3 * kHourInSeconds,
  /** How long after the player's own move they may nudge. */
  NudgeCooldownTimeInSec: 4 * kHourInSeconds,

  /** How often the games are fetched: while a bot owes a move, while an opponent is looked for, and otherwise. */
  ConfigGamesVeryShortPollingInterval: clamped(5, 1),
  ConfigGamesShortPollingInterval: clamped(15, 1),
  ConfigGamesLongPollingInterval: clamped(kMinuteInSeconds, 5),
  /** A fetch for which there is no new reason is left out when the last one is no older than this. */
  GameListFreshnessIntervalInSec: 10,
  /** Reasons for which the games come without the player's inventory. */
  FetchGamesNoInventoryPollSubType: ['timer'] as readonly string[],

  /** As many running games as the server allows a player. */
  MaxActiveGames: 40,
  /** By the first version of the app's bundle that knows it, each version of games. */
  SupportedGameVersions: numberMap({ 1: 1 }),
  /** The number of days without a move after which a player has lapsed. */
  UsersLapserDays: 28,
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
