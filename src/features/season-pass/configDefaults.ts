import type { ConfigValues } from '@/core/config/ConfigDefaults';

export const configDefaults = {
  /** For how long at most the app waits at the end of a season: not all ask for the next one at once. 0: not at all. */
  JitterExpiredPersonalChallengeFetchMaxDurationMillis: 30_000,
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
