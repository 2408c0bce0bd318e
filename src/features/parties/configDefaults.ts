import type { ConfigValues } from '@/core/config/ConfigDefaults';
import { clamped } from '@/core/config/ConfigRule';
import { kSecondInMillis } from '@/core/time/TimeConstants';

/** The configuration that matches between teams read. */
export const configDefaults = {
  /** How often the server is asked while players are looked for, during the match and near its end. */
  PartiesLobbyPollingIntervalInMs: clamped(2 * kSecondInMillis, kSecondInMillis),
  PartiesGamePollingIntervalInMs: clamped(5 * kSecondInMillis, kSecondInMillis),
  PartiesFinalPollingIntervalInMs: clamped(2 * kSecondInMillis, kSecondInMillis),
  /** The end is near when a team lacks no more than these points. */
  PartiesFinalPollingPointsRemaining: 50,
  /** In seconds: after a longer absence no duel is looked for at the launch. */
  PartiesActivePollingTime: 600,
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
