import type { ConfigValues } from '@/core/config/ConfigDefaults';
import { clamped } from '@/core/config/ConfigRule';

/** The configuration that this room reads. */
export const configDefaults = {
  ShouldShowFacebookFriendInvite: true,
  WhirraMaxSocketRetryAttempts: clamped(8, 0, 20),
  /** A dead line is noticed some seconds after the next ping. */
  WhirraPingIntervalInSec: clamped(10, 5),
  /** The waits grow by this factor. */
  WhirraReconnectDelayFactorInSec: clamped(2, 1.5, 10),
  WhirraWebSocketHostname: 'wss://realtime.lorimo.example/',
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
