import type { LocaleCode } from '@/core/text/LocaleCode';

/** What the game server keeps for the signed-in player. Other features read more of it from `userStore.userData`. */
export interface UserData {
  readonly recent_opponents?: Readonly<Record<string, unknown>> | null;
  readonly blocked_by_users?: readonly number[] | null;
  readonly enabled_locales?: readonly LocaleCode[] | null;
  readonly badges?: unknown;
  readonly [field: string]: unknown;
}

/** Taken over by `CurrentUserModel` under their own names. A field that a feature needs is added here and there. */
export const copiedUserDataFields = [
  'accepted_eula',
  'blocked_by_users',
  'chat_push_notifications_enabled',
  'custom_tiles_inventory_ftue_completed',
  'daily_goals_milestone1_seen',
  'energies',
  'energy',
  'energy_last_update',
  'energy_regen_time',
  'guild_shared_goal_data',
  'leaderboard_show_user',
  'level_up_dates',
  'locale',
  'playing_now_opt_out',
  'recent_opponents',
  'redeemed_referrals',
  'referral_tier',
  'seen_guild_leaderboards',
  'suspicious',
  'word_rivals_ftue',
  'xp_for_current_level',
] as const;

/** Only ever replaced by another time. */
export const grantTimeFields = ['last_mercova_grant_time', 'last_tapjoy_grant_time'] as const;

/** An answer that was asked for them and lacks them says that the server has none. */
export const clearableUserDataFields = ['blocked_by_users', 'daily_calendar', 'suspicious'] as const;

/** Asked for at each sign-in. */
export const kDefaultUserDataFields: readonly string[] = [
  ...copiedUserDataFields,
  ...grantTimeFields,
  'badges',
  'daily_calendar',
  'enabled_locales',
];
