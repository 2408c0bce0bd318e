import type { ConfigValues } from '@/core/config/ConfigDefaults';

/** The configuration that this feature reads. */
export const configDefaults = { MarketingMessagesEnabled: true };

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
