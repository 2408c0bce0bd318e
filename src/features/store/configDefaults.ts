import type { ConfigValues } from '@/core/config/ConfigDefaults';

export const configDefaults = {
  /** Only these packages can be offers. */
  OffersPackageWhiteList: [] as readonly string[],
  OffersBaseIconsUrl: 'https://images.lorimo.example/offers/',
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
