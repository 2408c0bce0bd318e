import type { ConfigValues } from '@/core/config/ConfigDefaults';

export const configDefaults = {
  /** The most practice games at once. A number below 0 means no limit. */
  OfflineSoloPlayMaxGames: 5,
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
