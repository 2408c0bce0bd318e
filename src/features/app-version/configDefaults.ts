import type { ConfigValues } from '@/core/config/ConfigDefaults';

/** By bundle name: a version for iOS, the number of a build for Android. Write versions as texts: as a number 5.10 is 5.1. */
type Versions = Readonly<Record<string, string | number>>;

export const configDefaults = {
  /** Older apps do nothing more until they are updated. */
  NeededAppVersion: {} as Versions,
  /** Players with older apps are told of the new one. */
  OfferedAppVersion: {} as Versions,
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
