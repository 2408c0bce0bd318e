import type { LocaleCode } from '@/core/text/LocaleCode';

/** What differs from game to game, by game type. */
export type ByGame<Value> = Readonly<Record<string, Value>>;

/**
 * A player as the game server sends them, in every answer that holds players. Each field may be missing, and none is
 * checked yet.
 */
export interface UserRecord {
  readonly id: number;
  readonly vantrel_account_id?: number | null;
  readonly name?: string;
  readonly created_at?: string;
  readonly user_locales?: ByGame<LocaleCode> | null;
  readonly user_enabled_locales?: ByGame<readonly LocaleCode[]> | null;
  readonly last_active_at_times?: ByGame<string> | null;
  readonly reactivated_times?: ByGame<string> | null;
  readonly achievement_level?: ByGame<number> | null;
  readonly mutual_opponents?: readonly number[] | null;
  /** In seconds. */
  readonly last_played_time?: number | null;
  readonly fb_uid_string?: string | null;
  readonly fb_id?: string | number | null;
  readonly first_name?: string | null;
  readonly last_name?: string | null;
  readonly image?: string | null;
  readonly [field: string]: unknown;
}

/** Taken over under their own names. A field that a feature needs is added here and to `UserModel`. */
export const copiedUserFields = [
  'name',
  'created_at',
  'custom_tileset_id',
  'source_set',
  'xp_for_current_level',
] as const;

/** What the app asks for when it looks players up. */
export const userFields: readonly string[] = [
  'id',
  'vantrel_account_id',
  'user_locales',
  'user_enabled_locales',
  'last_active_at_times',
  'reactivated_times',
  'achievement_level',
  'mutual_opponents',
  'last_played_time',
  'fb_uid_string',
  'first_name',
  'last_name',
  'image',
  ...copiedUserFields,
];
