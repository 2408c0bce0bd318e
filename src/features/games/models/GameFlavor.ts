import type { ConfigStore } from '@/core/config/ConfigStore';
import { kDayInSeconds, kHourInMillis, kHourInSeconds, kSecondInMillis } from '@/core/time/TimeConstants';

/** The times that hold for every game. */
export class GameFlavor {
  /** How long a player may take for a move, in seconds. */
  readonly classicGameDuration: number;
  readonly fastGameDuration: number;
  /** How long after the player's own move they may nudge, in milliseconds. */
  readonly nudgeCooldownTime: number;

  constructor(classicGameDuration: unknown, fastGameDuration: unknown, nudgeCooldownTime: unknown) {
    this.classicGameDuration = Number(classicGameDuration);
    this.fastGameDuration = Number(fastGameDuration);
    this.nudgeCooldownTime = Number(nudgeCooldownTime);
  }

  static from(configStore: ConfigStore): GameFlavor {
    return new GameFlavor(
      configStore.getNumber('ClassicModeExpirationTimeInSeconds'),
      configStore.getNumber('FastModeTimeBetweenMovesInSeconds'),
      configStore.getNumber('NudgeCooldownTimeInSec') * kSecondInMillis,
    );
  }
}

/** Until the store has read the configuration. */
export const kStandardFlavor = new GameFlavor(7 * kDayInSeconds, 3 * kHourInSeconds, 4 * kHourInMillis);
