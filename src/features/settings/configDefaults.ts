import type { ConfigValues } from '@/core/config/ConfigDefaults';

export const configDefaults = {
  HapticFeedbackEnabled: true,
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
