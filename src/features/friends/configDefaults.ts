import type { ConfigValues } from '@/core/config/ConfigDefaults';

export const configDefaults = {
  /** Stands beside an invitation's link where it is shared. */
  LorimoInviteImageURL: 'https://images.lorimo.example/invite.webp',
  MemoriesFreshnessIntervalInSec: 60,
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
