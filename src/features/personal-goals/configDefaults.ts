import type { ConfigValues } from '@/core/config/ConfigDefaults';

export const configDefaults = {
  /** For how long the goals that the server has told are good enough. */
  ChallengeGetPersonalChallengesStalenessIntervalInSec: 300,
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
