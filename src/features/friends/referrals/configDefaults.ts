import type { ConfigValues } from '@/core/config/ConfigDefaults';

/** Pictures beside a link where it is shared: for an old friend, and for anybody. */
export const configDefaults = {
  TieredReferralsLapserInviteImageUrl: 'https://images.lorimo.example/invite_friend.webp',
  TieredReferralsGenericInviteImageUrl: 'https://images.lorimo.example/invite.webp',
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
