import type { ConfigValues } from '@/core/config/ConfigDefaults';

/** Seconds after which the page of an event is given up: where it has come by itself, and elsewhere. */
export const configDefaults = {
  CasualGameEventsAutoPopDialogTimeoutInSec: 10,
  CasualGameEventsDialogTimeoutInSec: 20,
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
