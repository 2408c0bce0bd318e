import type { ConfigValues } from '@/core/config/ConfigDefaults';

export const configDefaults = {
  TileBoostEnabled: true,
  TileBoostShowInMainStore: true,
  TileBoostNumTiles: 2,
  TileBoostPointsPerTile: 5,
  TileBoostNumGamesReminderThrottle: 5,
  TileBoostNumMovesReminderThrottle: 10,
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
