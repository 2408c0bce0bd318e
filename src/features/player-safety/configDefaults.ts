import { localized, type ConfigValues } from '@/core/config/ConfigDefaults';

/** The configuration that player safety reads. */
export const configDefaults = {
  /** In the help desk. */
  HelpshiftPrivacyPolicySectionId: '12',
  /** Where players see whom they have blocked. */
  ...localized('BlockListWebsiteURL', 'https://web.lorimo.example/blocked'),
  /** The language follows. */
  ReportAbuseWebsiteURL: 'https://support.lorimo.example/report?lang=',
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
