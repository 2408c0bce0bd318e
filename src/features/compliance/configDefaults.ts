import type { ConfigValues } from '@/core/config/ConfigDefaults';

/** The configuration that this feature reads. */
export const configDefaults = {
  /** The service, then the method with the master app id and the account id. */
  RNCoreVantrelCompliancePinPath: 'compliance/apps/%s/accounts/%s/pin',
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
