import type { ConfigValues } from '@/core/config/ConfigDefaults';

export const configDefaults = {
  /** For how long at most the app waits at the end of a challenge: not all ask for the next one at once. 0: for none. */
  JitterExpiredChallengeFetchMaxDurationMillis: 5000,
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
