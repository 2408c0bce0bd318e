import type { ConfigValues } from '@/core/config/ConfigDefaults';

/** The configuration of features to come. */
export const configDefaults = {
  GuildsEnabled: true,
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
