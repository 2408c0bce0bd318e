import type { ConfigValues } from '@/core/config/ConfigDefaults';

export const configDefaults = {
  /** The game platform gives accounts without an address one of this domain: it is nobody's. */
  PlaceholderEmailDomain: 'players.lorimo.example',
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
