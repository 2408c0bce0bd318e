import { compareStructural } from 'mobx';
import { identifier, lazyObservable, map, Model, object, ownName, raw, serialisable, takeFields } from '@/core/model';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isObject } from '@/core/utils/isObject';
import { BadgeUserDataModel, type PlayerBadge } from './BadgeUserDataModel';

export interface Location {
  readonly city?: string;
  readonly countryCode?: string;
  readonly state?: string;
  readonly zip?: string;
}

/** What the account service answers when a player has changed their profile. */
export interface SavedProfile {
  readonly profile?: {
    readonly city?: string;
    readonly country_code?: string;
    readonly state?: string;
    readonly zip?: string;
    readonly [field: string]: unknown;
  };
}

/** A profile record of the servers; each field may be missing. */
export type ProfileRecord = Readonly<Record<string, unknown>> & { readonly plid?: number };

/** Taken over as they come. */
const kCopied = [
  'plid',
  'hubixId',
  'username',
  'email',
  'image',
  'gender',
  'phone',
  'creationTime',
  'school',
  'privacy',
  'badge_count',
  'profile_frame_id',
  'age',
  'consent_for_ads',
] as const;

/** A player's profile across the maker's games. */
export class ProfileModel extends Model {
  /** The account id. */
  @serialisable(identifier()) @lazyObservable accessor plid = 0;
  /** The player's id on the game server. */
  @serialisable() @lazyObservable accessor hubixId = 0;
  @serialisable(ownName()) @lazyObservable accessor username = '';
  /** Private, and so not kept on the device. */
  @lazyObservable accessor email = '';
  @serialisable(ownName()) @lazyObservable accessor firstName = '';
  @serialisable(ownName()) @lazyObservable accessor lastName = '';
  /** The address of their picture: shown through `getProfilePicUrl` only. */
  @serialisable() @lazyObservable accessor image = '';
  @serialisable(raw()) @lazyObservable accessor location: Location = {};
  @lazyObservable accessor gender = '';
  @lazyObservable accessor phone = '';
  /** In any form that a `Date` takes. */
  @serialisable() @lazyObservable accessor creationTime: string | number | undefined;
  @lazyObservable accessor school: unknown;
  @lazyObservable accessor privacy: unknown;
  @serialisable(raw()) @lazyObservable accessor profile_frame_id: string | number | null | undefined;
  @lazyObservable accessor age: number | undefined;
  @serialisable() @lazyObservable accessor consent_for_ads: boolean | undefined;
  @serialisable() @lazyObservable accessor badge_count = 0;
  /** By badge id. */
  @serialisable(map(object(BadgeUserDataModel)))
  @lazyObservable
  accessor badgeUserData: ReadonlyMap<string, BadgeUserDataModel> = new Map();

  /** Takes over what the record has. */
  update(record: ProfileRecord): void {
    this.updateLocation(record.location);
    takeFields(this, record, kCopied);
    const names = only({ firstName: record.firstName, lastName: record.lastName }, Boolean);
    takeFields(this, names, ['firstName', 'lastName']);
  }

  /** Takes over what the player has typed. */
  updateWithFields(fields: ProfileRecord): void {
    this.updateLocation(fields.location);
    takeFields(this, fields, [...kCopied, 'firstName', 'lastName']);
  }

  /** Takes over what the account service has made of it. */
  updateWithPutResponse({ profile }: SavedProfile): void {
    if (!profile) return;
    const { city, country_code: countryCode, state, zip, first_name, last_name, gender, age } = profile;
    this.updateLocation(only({ city, countryCode, state, zip }, value => value !== undefined));
    const fields = only({ firstName: first_name, lastName: last_name, gender, age }, Boolean);
    takeFields(this, fields, ['firstName', 'lastName', 'gender', 'age']);
  }

  /** Keeps what the new location does not mention, or has in no text. */
  updateLocation(location: unknown): void {
    if (!isObject(location)) return;
    const merged = { ...this.location, ...only(location, value => value == null || typeof value === 'string') };
    if (!compareStructural(merged, this.location)) this.location = merged;
  }

  updateBadgeUserData(badge: PlayerBadge, awardedAt: string): void {
    const id = String(badge.badge_id);
    const record = this.badgeUserData.get(id) ?? new BadgeUserDataModel();
    record.badge_id = badge.badge_id;
    record.awarded_at = awardedAt;
    this.badgeUserData = new Map(this.badgeUserData).set(id, record);
  }

  hasBadge(badgeId: number | string): boolean {
    return this.badgeUserData.has(String(badgeId));
  }

  /** The years since the account was made, on the day itself; else 0. */
  get anniversary(): number {
    const created = new Date(this.creationTime ?? Number.NaN);
    const today = TimeUtils.serverDate;
    const isTheDay = created.getDate() === today.getDate() && created.getMonth() === today.getMonth();
    return isTheDay ? today.getFullYear() - created.getFullYear() : 0;
  }

  /** The newest first. */
  get allBadges(): readonly BadgeUserDataModel[] {
    const time = ({ awarded_at }: BadgeUserDataModel) => Date.parse(awarded_at) || 0;
    return [...this.badgeUserData.values()].sort((a, b) => time(b) - time(a));
  }
}

const only = (fields: object, isWanted: (value: unknown) => boolean): object =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => isWanted(value)));
