import type { ConfigValues } from '@/core/config/ConfigDefaults';

export const configDefaults = {
  /** Practice games in play at once; any number where this is below 0. */
  OfflineSoloPlayMaxGames: 5,
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
