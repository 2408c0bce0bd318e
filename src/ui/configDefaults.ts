import type { ConfigValues } from '@/core/config/ConfigDefaults';

/** The configuration that this room reads. */
export const configDefaults = {
  /** Whether error dialogs show developers what went wrong. */
  DetailedErrorDialogEnabled: false,
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
