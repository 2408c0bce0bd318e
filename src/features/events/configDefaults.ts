import type { ConfigValues } from '@/core/config/ConfigDefaults';

export const configDefaults = {
  /** The tab's badge counts new events. Otherwise it only reminds players who have stayed away for a day. */
  EventsTabCountsNewEvents: true,
  /** How long after its start an event still counts. */
  EventsTabBadgeTTLInHours: 168,
  /** How old an account must be for the badge. */
  EventsTabNewUserBadgeCoolDownInHours: 24,
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
