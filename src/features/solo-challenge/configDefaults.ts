import type { ConfigValues } from '@/core/config/ConfigDefaults';

export const configDefaults = {
  /** Where the pictures and films lie that all ladders share. */
  SoloSeriesSharedBaseImageUrl: 'https://assets.lorimo.example/solo-series/',
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
