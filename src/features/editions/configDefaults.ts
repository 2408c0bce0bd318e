import type { ConfigValues } from '@/core/config/ConfigDefaults';

/** Where the older editions lead. Pictures lie on a server: each address is how the names of several begin. */
export const configDefaults = {
  /** The day from which on the server refuses sign-ins to `lrm2`: a date in ISO form, or nothing. */
  Lrm2FinalSunsetDate: '',
  Lorimo2StoreAdjustURL: 'https://apps.lorimo.example/lorimo',
  MigrationCellBackground: '',
  MigrationCellLogo: '',
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
