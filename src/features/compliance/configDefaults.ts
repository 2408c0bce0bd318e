import type { ConfigValues } from '@/core/config/ConfigDefaults';

const kPages = 'https://account.lorimo.example';

/**
 * The configuration that this feature reads. The places in each address are for the master app id, the account id, the PIN
 * and the language, in this order; the general page has only the first and the last.
 */
export const configDefaults = {
  /** The service, then the method with the master app id and the account id. */
  RNCoreVantrelCompliancePinPath: 'compliance/apps/%s/accounts/%s/pin',
  RNCoreVantrelCompliancePortalURL: `${kPages}/data?app=%s&account=%s&pin=%s&lang=%s`,
  RNCoreVantrelComplianceDefaultPortalURL: `${kPages}/data?app=%s&lang=%s`,
  DeleteMyAccountUrl: `${kPages}/delete?app=%s&account=%s&pin=%s&lang=%s`,
  /** The language of this one names the country, too. */
  RNCoreVantrelComplianceCCPAPortalUrl: `${kPages}/california?app=%s&account=%s&pin=%s&lang=%s`,
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
