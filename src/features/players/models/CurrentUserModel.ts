import { lazyObservable, list, raw, serialisable, takeFields } from '@/core/model';
import { fieldsOf } from '@/core/model/serialisable';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { CurrentUserType } from './CurrentUserType';
import type { ProfileModel } from './ProfileModel';
import { UserModel } from './UserModel';

/** A switch that the server keeps for the player: mostly "1" or "0". Read it with `isFlagSet`. */
export type Flag = string | number | boolean | null | undefined;
export const isFlagSet = (flag: Flag): boolean => ['1', 'true'].includes(String(flag));

/** What a player spends on solo games; the energy feature knows the rest. */
const kEnergyFields = ['energy', 'energy_regen_time', 'energy_last_update', 'energies'] as const;

interface GuildSharedGoalData {
  /** In seconds. */
  readonly last_claimed_milestone_completion_timestamp?: number;
}

/** The signed-in player. It stays the same object when another player signs in. */
export class CurrentUserModel extends UserModel {
  @serialisable() @lazyObservable accessor leaderboard_show_user = true;
  @serialisable(raw()) @lazyObservable accessor level_up_dates: Readonly<Record<string, unknown>> = {};
  /** By the opponents' user ids. */
  @serialisable(raw()) @lazyObservable accessor recent_opponents: Readonly<Record<string, unknown>> = {};
  /** The user ids of those who have blocked this player. */
  @serialisable(list()) @lazyObservable accessor blocked_by_users: readonly number[] | undefined;
  /** What the player has agreed to. */
  @serialisable(raw()) @lazyObservable accessor accepted_eula: Readonly<Record<string, unknown>> = {};
  /** When the server flagged the player, in seconds; it then restricts their chat. */
  @serialisable() @lazyObservable accessor suspicious: number | boolean | null | undefined;
  @serialisable() @lazyObservable accessor last_tapjoy_grant_time: string | number | undefined;
  @serialisable() @lazyObservable accessor last_mercova_grant_time: string | number | undefined;
  @serialisable() @lazyObservable accessor referral_tier: number | undefined;
  @serialisable(raw()) @lazyObservable accessor redeemed_referrals: unknown;
  @serialisable() @lazyObservable accessor playing_now_opt_out: Flag;
  @serialisable() @lazyObservable accessor chat_push_notifications_enabled: Flag;
  @serialisable() @lazyObservable accessor seen_guild_leaderboards: Flag;
  @serialisable() @lazyObservable accessor daily_goals_milestone1_seen: Flag;
  @serialisable() @lazyObservable accessor word_rivals_ftue: Flag;
  @serialisable() @lazyObservable accessor custom_tiles_inventory_ftue_completed: Flag;
  @serialisable(raw()) @lazyObservable accessor guild_shared_goal_data: GuildSharedGoalData | undefined;
  @serialisable() @lazyObservable accessor energy: number | undefined;
  @serialisable() @lazyObservable accessor energy_regen_time: number | undefined;
  @serialisable() @lazyObservable accessor energy_last_update: number | undefined;
  @serialisable(raw()) @lazyObservable accessor energies: unknown;
  /** As the games tell it. */
  @lazyObservable private accessor typeByGames: CurrentUserType = CurrentUserType.Unknown;

  override get isCurrentUser(): boolean {
    return true;
  }

  /** The games have told. What lasts must wait for that. */
  get isTypeKnown(): boolean {
    return this.typeByGames !== CurrentUserType.Unknown;
  }

  /** Until the games tell, an account is new on its first day: home does not greet twice. */
  get type(): CurrentUserType {
    if (this.isTypeKnown || !this.created_at) return this.typeByGames;
    return this.isOnFirstDay ? CurrentUserType.New : CurrentUserType.Current;
  }

  /** The game comes first: what the app would like of its players waits until this day is over. */
  get isOnFirstDay(): boolean {
    return TimeUtils.serverTime - Date.parse(this.created_at) < kDayInMillis;
  }

  get playingNowOptOut(): boolean {
    return isFlagSet(this.playing_now_opt_out);
  }

  get hasSeenCustomTilesInventoryFtue(): boolean {
    return isFlagSet(this.custom_tiles_inventory_ftue_completed);
  }

  /** Badges may have come before the profile to which they belong. */
  override updateProfile(profile: ProfileModel): void {
    const badges = this.profile === profile ? undefined : this.profile?.badgeUserData;
    if (badges?.size) profile.badgeUserData = new Map([...badges, ...profile.badgeUserData]);
    super.updateProfile(profile);
  }

  /** Called once the games are here. A player whose last action is older than `lapserDays` has lapsed. */
  updateCurrentUserType(lastActionDate: Date | null | undefined, lapserDays: number, hasMadeMove: boolean): void {
    const cutOff = TimeUtils.serverDate;
    cutOff.setDate(cutOff.getDate() - lapserDays);
    const hasLapsed = lastActionDate != null && lastActionDate < cutOff;
    const type = hasLapsed ? CurrentUserType.Lapser : CurrentUserType.Current;
    this.typeByGames = hasMadeMove ? type : CurrentUserType.New;
  }

  /** What the answer lacks is unknown from then on. */
  updateEnergy(response: object): void {
    const unknown = Object.fromEntries(kEnergyFields.map(name => [name, null]));
    takeFields(this, { ...unknown, ...response }, kEnergyFields);
  }

  /** Another player takes over the device. */
  forget(): void {
    const fresh = new CurrentUserModel();
    for (const { name } of fieldsOf(CurrentUserModel)) {
      (this as Record<string, unknown>)[name] = (fresh as unknown as Record<string, unknown>)[name];
    }
    this.typeByGames = CurrentUserType.Unknown;
  }
}
