import { Images } from '@/assets/images';
import { kDefaultProfileFrameId } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { custom, identifier, lazyObservable, list, Model, object, ownName, serialisable, set } from '@/core/model';
import { loc } from '@/core/text/loc';
import { isLocaleCode, LocaleCode } from '@/core/text/LocaleCode';
import { sprintf } from '@/core/text/sprintf';
import { kHourInMillis, kWeekInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { FacebookUserRecord } from '@/net/login/FacebookUser';
import { getProfilePicUrl } from '@/ui/pictures/getProfilePicUrl';
import { getBucketedImageSize } from '@/ui/pictures/pictureSizes';
import type { AvatarUser } from '@/ui/players/avatarParts';
import '../texts/playerTexts';
import { FacebookUserModel } from './FacebookUserModel';
import type { ProfileModel } from './ProfileModel';
import type { SourceType } from './SourceType';
import type { UserFlavor } from './UserFlavor';
import { UserGroup } from './UserGroup';

/** What the restore needs to find the players' profiles. */
interface KnownProfiles {
  getProfile(accountId: number): ProfileModel | undefined;
}

/** Kept as the account id: the profile itself lies in the profile store. */
const profileReference = custom(
  (profile: ProfileModel | undefined) => profile?.plid,
  (accountId, { args }) => (args as KnownProfiles).getProfile(accountId as number),
);

const kNewFor = kWeekInMillis;

const initialOf = (text: string): string => {
  const first = text.codePointAt(0);
  return first === undefined ? '' : String.fromCodePoint(first).toLocaleUpperCase();
};
const joined = (...names: readonly (string | undefined)[]): string => names.filter(Boolean).join(' ');
const timeOf = (date: string | undefined): number | undefined => (date ? Date.parse(date) || undefined : undefined);
const isRecent = (time: number | undefined): boolean =>
  time !== undefined && TimeUtils.serverNow(kHourInMillis) - time < kNewFor;

/** Any player of whom the app has heard. The user store keeps one object a player. */
export class UserModel extends Model implements AvatarUser {
  /** On the game server. */
  @serialisable(identifier()) @lazyObservable accessor id = 0;
  /** Across the maker's games; 0 as long as it is unknown. */
  @serialisable() @lazyObservable accessor vantrel_account_id = 0;
  /** The username. */
  @serialisable(ownName()) @lazyObservable accessor name = '';
  @serialisable() @lazyObservable accessor locale: LocaleCode | undefined;
  /** The languages in which the player plays. */
  @serialisable(list()) @lazyObservable accessor enabledLocales: readonly LocaleCode[] = [];
  @serialisable() @lazyObservable accessor lastActiveTimeString: string | undefined;
  @serialisable() @lazyObservable accessor reactivatedTimeString: string | undefined;
  @serialisable() @lazyObservable accessor level: number | undefined;
  @serialisable(list()) @lazyObservable accessor mutualOpponentIds: readonly number[] = [];
  @serialisable() @lazyObservable accessor source_set: SourceType | undefined;
  /** When the account was made, in ISO form. */
  @serialisable() @lazyObservable accessor created_at = '';
  /** The tiles that the player has equipped. */
  @serialisable() @lazyObservable accessor custom_tileset_id: string | number | undefined;
  @serialisable() @lazyObservable accessor xp_for_current_level: number | undefined;

  @serialisable(profileReference) @lazyObservable accessor profile: ProfileModel | undefined;
  /** Only of players who were matched through the social network. */
  @serialisable(object(FacebookUserModel)) @lazyObservable accessor facebookUserModel: FacebookUserModel | undefined;
  @serialisable(set()) @lazyObservable accessor userGroups: ReadonlySet<UserGroup> = new Set();
  flavor: UserFlavor | undefined;

  get isCurrentUser(): boolean {
    return false;
  }

  get isSoloChallengeBot(): boolean {
    return this.id === this.flavor?.soloSeriesBotId;
  }

  get isPracticeModeBot(): boolean {
    return this.id === this.flavor?.practiceModeBotId;
  }

  get isPracticePartnerBot(): boolean {
    return this.flavor?.practicePartnerBotIds.includes(this.id) ?? false;
  }

  get isOpenPracticePartnerBot(): boolean {
    return this.flavor?.openPracticePartnerBotIds.includes(this.id) ?? false;
  }

  get isCelebribot(): boolean {
    return this.flavor?.celebribotIds.includes(this.id) ?? false;
  }

  get isBot(): boolean {
    return this.flavor?.allBotIds.has(this.id) ?? false;
  }

  get isBlockedUser(): boolean {
    return this.userGroups.has(UserGroup.BlockedUser);
  }

  get isFacebookFriend(): boolean {
    return this.userGroups.has(UserGroup.FacebookFriends);
  }

  get isRecentOpponent(): boolean {
    return this.userGroups.has(UserGroup.RecentOpponents);
  }

  get isCurrentOpponent(): boolean {
    return this.userGroups.has(UserGroup.CurrentOpponents);
  }

  get isMatchOfTheDay(): boolean {
    return this.userGroups.has(UserGroup.MatchOfTheDay);
  }

  get isHumanFriend(): boolean {
    return (this.isFacebookFriend || this.isRecentOpponent) && !this.isBlockedUser && !this.isBot;
  }

  /** Joined within the last days. */
  get isNew(): boolean {
    return isRecent(timeOf(this.created_at));
  }

  /** Came back within the last days. */
  get isReact(): boolean {
    return isRecent(this.reactivatedTime);
  }

  /** The signed-in player has finished no game with them. False until that is known. */
  get isNewOpponent(): boolean {
    const rivalry = DependencyContainer.find(DomainStoreTypes.Stats)?.getRivalryStatForOpponent(this.id);
    return rivalry?.totalGamesPlayedWithCurrentPlayer === 0;
  }

  /** In milliseconds. */
  get lastActiveTime(): number | undefined {
    return timeOf(this.lastActiveTimeString);
  }

  /** When the player returned after a lapse, in milliseconds. */
  get reactivatedTime(): number | undefined {
    return timeOf(this.reactivatedTimeString);
  }

  /** When the player joined: an invalid date where that is unknown. */
  get startDate(): Date {
    return new Date(this.created_at);
  }

  /** The language of new games with this player. */
  get defaultLocale(): LocaleCode {
    return [this.locale, ...this.enabledLocales].find(isLocaleCode) ?? LocaleCode.EN;
  }

  get fbId(): string | undefined {
    return this.facebookUserModel?.id || undefined;
  }

  /** The name as players read it: the first name and the initial of the last, or the username. */
  get displayName(): string {
    return this.isPracticeModeBot ? loc('lrm2_solo_play_cell_view_title') : this.obfuscatedDisplayName;
  }

  get firstName(): string {
    return this.profile?.firstName || this.facebookUserModel?.first_name || '';
  }

  /** Stands in for a missing picture. */
  get firstInitial(): string {
    return initialOf(this.firstName || this.name);
  }

  get lastInitial(): string {
    return initialOf(this.profile?.lastName || this.facebookUserModel?.last_name || '');
  }

  /** For a player whose first name is unknown. */
  get obfuscatedName(): string {
    return this.name;
  }

  get obfuscatedDisplayName(): string {
    return this.firstName ? joined(this.firstName, this.lastInitial) : this.obfuscatedName;
  }

  get nameLowerCase(): string {
    return this.name.toLowerCase();
  }

  get unsafeDisplayNameLowerCase(): string {
    return this.unsafeFullDisplayName.toLowerCase();
  }

  /** All that is known of the name: for friends only. */
  get unsafeFullDisplayName(): string {
    if (this.isPracticeModeBot) return loc('lrm2_solo_play_cell_view_title');
    const { profile, facebookUserModel: friend } = this;
    const ofFriend = joined(friend?.first_name, friend?.last_name) || friend?.name;
    return joined(profile?.firstName, profile?.lastName) || ofFriend || this.name || ' ';
  }

  /** The first name with the initial of the next one. */
  get shortenedDisplayName(): string {
    const [first, second] = this.nameParts;
    return second ? `${first} ${initialOf(second)}.` : this.unsafeFullDisplayName;
  }

  /** On the board: all names, the last of them as its initial. Bots keep theirs whole. */
  get gameboardDisplayName(): string {
    if (this.isPracticeModeBot) return loc('solo_play_bot_name');
    const parts = this.nameParts;
    if (parts.length <= 1 || this.isBot) return this.unsafeFullDisplayName;
    return `${[...parts.slice(0, -1), initialOf(parts.at(-1)!)].join(' ')}.`;
  }

  get hasImageUrl(): boolean {
    return Boolean(this.profile?.image || this.facebookUserModel?.pictureUrl || this.fbId);
  }

  /** The name of the picture of the frame that the player wears. It goes into an address, and is another player's word. */
  get profileFrameImage(): string | undefined {
    const id = String(this.profile?.profile_frame_id ?? '');
    if (!/^\w+$/.test(id) || id === kDefaultProfileFrameId) return undefined;
    return id.startsWith('avatar_') ? id : `${id}_lrm3`;
  }

  /**
   * The address of the player's picture for a square of so many points. Null for a player who is known to have none;
   * for a stranger the game server draws one. `format` makes an address of an id at the social network.
   */
  getImageUrl(size: number, format: string): string | null {
    if (this.isPracticeModeBot) return Images.profile_pic_soloplay.uri;
    const { profile, facebookUserModel, fbId } = this;
    const pixels = String(getBucketedImageSize(size));
    const ofNetwork = fbId && sprintf(format, encodeURIComponent(fbId), pixels, pixels);
    const source = profile?.image || facebookUserModel?.pictureUrl || ofNetwork;
    return source || !profile ? getProfilePicUrl(this.id, size, source) : null;
  }

  updateProfile(profile: ProfileModel): void {
    this.profile = profile;
  }

  updateFacebookUser(record: FacebookUserRecord): void {
    const known = this.facebookUserModel ?? new FacebookUserModel();
    known.update(record);
    this.facebookUserModel = known;
  }

  updateEnabledLocales(locales: readonly LocaleCode[]): void {
    this.enabledLocales = locales;
  }

  private get nameParts(): readonly string[] {
    return this.unsafeFullDisplayName.split(' ').filter(Boolean);
  }
}
