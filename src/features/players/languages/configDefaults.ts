import type { ConfigValues } from '@/core/config/ConfigDefaults';

export const configDefaults = {
  /** The version of the app that brought the newest language. */
  LastLanguageUpdateVersion: 1,
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
