import { localized, type ConfigValues } from '@/core/config/ConfigDefaults';

/** The configuration that this feature reads. */
export const configDefaults = {
  ...localized('TermsOfServiceURL', 'https://www.lorimo.test/terms'),
  ...localized('PrivacyPolicyURL', 'https://www.lorimo.test/privacy'),
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
