import type { ConfigValues } from '@/core/config/ConfigDefaults';

export const configDefaults = {
  /** Stands beside an invitation's link where it is shared. */
  LorimoInviteImageURL: 'https://images.lorimo.example/invite.webp',
  /** For old friends whose game has no link of its own. */
  LapserInviteSMSInviteURL: 'https://www.lorimo.example/?qv_action=navigate&qv_screen=games_list',
  LapserInviteFBMessengerInviteURL: 'https://www.lorimo.example/?qv_action=navigate&qv_screen=games_list',
  MemoriesFreshnessIntervalInSec: 60,
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
