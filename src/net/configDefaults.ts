import type { ConfigValues } from '@/core/config/ConfigDefaults';

/** The configuration that this room reads. */
export const configDefaults = {
  ShouldShowFacebookFriendInvite: true,
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
