import type { ConfigValues } from '@/core/config/ConfigDefaults';
import { clamped } from '@/core/config/ConfigRule';

/** The configuration that tile sets read. */
export const configDefaults = {
  /** In seconds: how long what the server tells of the sets counts as new, and where a screen asks. */
  CustomTilesStaticFreshnessIntervalInSec: 3600,
  CustomTilesStaticForceFreshnessIntervalInSec: 30,
  /** Where the pictures of tiles and their paint lie. */
  CustomTilesBaseImageUrl: 'https://pictures.lorimo.example/tiles/',
  /** Coins for one unit of paint. */
  CustomTilesPaintPrice: clamped(5, 1),
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
