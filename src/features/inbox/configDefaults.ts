import type { ConfigValues } from '@/core/config/ConfigDefaults';

/** The configuration that the inbox reads. */
export const configDefaults = {
  InboxEnabled: true,
  /** Who may write into the inbox, by account id. */
  InboxSystemPlids: [9000] as readonly number[],
  /** Pages of the carousel on home that the inbox shows, too, and those that home gives up for it. */
  InboxSections: ['WOTD', 'CasualGameEvents', 'CommsChannel'] as readonly string[],
  InboxSectionsOutsideCarousel: ['WOTD'] as readonly string[],
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
