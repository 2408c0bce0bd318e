import type { ConfigValues } from '@/core/config/ConfigDefaults';

/** The configuration that links read. */
export const configDefaults = {
  /** Where the links begin that players share. */
  DeeplinkDomain: 'https://www.lorimo.example/',
  /** Followed by an edition's short name, it leads to its page in the shop of the player's platform. */
  AppPagesURL: 'https://apps.lorimo.example/',
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
