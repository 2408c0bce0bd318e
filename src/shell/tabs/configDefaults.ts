import type { ConfigValues } from '@/core/config/ConfigDefaults';

/** The configuration that the tabs read. */
export const configDefaults = {
  /** Members of `NotificationBadgeKey` whose badges stay away. The store's tab need not name the day's gift: it greets. */
  DisabledNotificationBadges: ['StoreText'] as readonly string[],
  /** Whether there are clubs. Their tab is there before they are. */
  GuildsEnabled: true,
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
