import type { ConfigValues } from '@/core/config/ConfigDefaults';

export const configDefaults = {
  /** The most coins that a player can hold. */
  CoinCap: 1_000_000,
  CoinProductsFetchFreshnessIntervalInSec: 3600,
  /** In milliseconds: goods that players have got since then are marked as new. None are without it. */
  InventoryNewSince: 0,
  PackageFetchFreshnessIntervalInSec: 600,
  /** The older answer never says which packages are gone. */
  UseLegacyPackagesEndpoint: false,
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
