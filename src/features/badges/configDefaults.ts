/*
 * Gives the badges' config values their defaults, and merges their types into ConfigDefaults.
 */
import type { ConfigValues } from '@/core/config/ConfigDefaults';

export const configDefaults = {
  BadgesFreshnessIntervalInSec: 60,
  BadgeBaseImageUrl: 'https://pictures.lorimo.example/badges/',
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
