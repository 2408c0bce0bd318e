/*
 * Leads the signed-in player's id to `currentUser` and other ids to `users`, for lookups as well
 * as for merges. A merged record is spread over several places: its plain and game-specific fields
 * go to the player's object, the last time online to the presence store, and the account with its
 * names to the profile store. After such changes the maps of the players and of the three other
 * stores are updated, so that the persistence filters decide anew what stays on the device. A
 * subclass must supply the stores, and nothing in this class calls `installFilters` itself.
 */
import { action } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import type { ConfigStore } from '@/core/config/ConfigStore';
import { InjectableBase } from '@/core/container';
import type { LoggingService } from '@/core/logging/LoggingService';
import { custom, mapAsArray, object, serialisable, takeFields } from '@/core/model';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { isObject } from '@/core/utils/isObject';
import type { FacebookUserRecord } from '@/net/login/FacebookUser';
import type { LoginStore } from '@/net/login/LoginStore';
import { CurrentUserModel } from '../models/CurrentUserModel';
import { FacebookUserModel } from '../models/FacebookUserModel';
import type { ProfileModel } from '../models/ProfileModel';
import { SourceType } from '../models/SourceType';
import { persistableUserGroupsAlways, persistableUserGroupsIfActive, type UserGroup } from '../models/UserGroup';
import { UserModel } from '../models/UserModel';
import { copiedUserFields, type ByGame, type UserRecord } from '../models/UserRecord';
import type { PlayerStatsStore } from './PlayerStatsStore';
import type { PresenceStore } from './PresenceStore';
import type { ProfileStore } from './ProfileStore';
import { persistedMap } from './UserBasedMap';
import { UserMap } from './UserMap';

/**
 * Restores into the existing object instead of making a new one, so that whoever already holds
 * `currentUser` sees the restored values.
 */
const theSameObject = custom(
  (user: CurrentUserModel) => user.toJSON(),
  (json, { args }, user) => {
    (user as CurrentUserModel).updateFromJson(json, args as object);
    return user;
  },
);

/**
 * Picks this game's entry from a value that is split by game: for the game type WordGame, `{
 * WordGame: 'x' }` gives 'x'. Null, or anything that is no object, gives undefined.
 */
const ofThisGame = <Value>(byGame: ByGame<Value> | null | undefined): Value | undefined =>
  isObject(byGame) ? (byGame as ByGame<Value>)[AppInfoService.gameType()] : undefined;

/** All players that the app knows, one object each. Every answer that holds players is merged into them. */
export abstract class KnownPlayers extends InjectableBase {
  /** The players that are kept on the device. `users` holds all. */
  @serialisable(mapAsArray(object(UserModel), 'id')) userMap = persistedMap<UserModel>();
  /**
   * Must stay below `userMap`, since field initialisers run in order and this one reads it.
   */
  readonly users = new UserMap(this.userMap);

  /** The signed-in player. It stays the same object when another player signs in, and is never among `users`. */
  @serialisable(theSameObject) currentUser = new CurrentUserModel();

  /**
   * Fields of a subclass are set only after this class has been built, so no initialiser here may
   * read these.
   */
  protected abstract readonly loggingService: LoggingService;
  protected abstract readonly loginStore: LoginStore;
  protected abstract readonly configStore: ConfigStore;
  protected abstract readonly presenceStore: PresenceStore;
  protected abstract readonly profileStore: ProfileStore;
  protected abstract readonly playerStatsStore: PlayerStatsStore;

  /** The signed-in player's, also before their record is here. */
  get currentUserId(): number | null {
    return this.loginStore.currentUserId;
  }

  get userIds(): readonly number[] {
    return this.users.ids;
  }

  /** Without the signed-in player. */
  get userMapByPlid(): ReadonlyMap<number, UserModel> {
    return this.users.byAccountId;
  }

  /**
   * Gives `currentUser` for the own id even before its record has been merged.
   */
  getUser(id: number): UserModel | undefined {
    return id === this.currentUserId ? this.currentUser : this.users.get(id);
  }

  getUserByPlid(accountId: number): UserModel | undefined {
    const { currentUser, currentUserId } = this;
    // `currentUser` outlives a change of player, so its account id counts only once its own id
    // matches the login.
    const isOwn = currentUser.id === currentUserId && currentUser.vantrel_account_id === accountId;
    return isOwn ? currentUser : this.users.byAccountId.get(accountId);
  }

  /**
   * Ids of unknown players are left out, so the result can be shorter than `ids` and positions
   * need not match.
   */
  getUsers(ids: readonly number[] = this.userIds): readonly UserModel[] {
    return ids.flatMap(id => this.getUser(id) ?? []);
  }

  @action getOrAddUser(id: number, group?: UserGroup): UserModel {
    const known = this.getUser(id);
    // Returns early where nothing would change, which spares the update of all the maps. The
    // signed-in player is never put into a group.
    if (known && (group === undefined || known.isCurrentUser || known.userGroups.has(group))) return known;
    const user = this.userIn(group, id);
    this.decideWhatIsKept([user]);
    return user;
  }

  /**
   * Updates the maps once for the whole list, rather than once for each player.
   */
  @action getOrAddUsers(ids: readonly number[], group?: UserGroup): readonly UserModel[] {
    const users = ids.map(id => this.userIn(group, id));
    this.decideWhatIsKept(users);
    return users;
  }

  /** Merges the records of players, and logs the others. Answers an empty list for anything but a list. */
  @action mergeUserResponses(records: unknown, group?: UserGroup): readonly UserModel[] {
    if (!Array.isArray(records)) return [];
    const all = records as readonly (UserRecord | null | undefined)[];
    const users = all
      .filter(record => record?.id !== 0)
      .flatMap(record => {
        const user = this.merge(record, group);
        if (!user) this.logUnmergeable(all, group);
        return user ?? [];
      });
    // Runs after all records are merged, so that the filters see the groups and activity of the
    // finished players.
    this.decideWhatIsKept(users);
    return users;
  }

  /** What the record lacks stays as it is. Null for no record of a player. */
  @action mergeUserResponse(record: UserRecord | null | undefined, group?: UserGroup): UserModel | null {
    const user = this.merge(record, group);
    if (user) this.decideWhatIsKept([user]);
    return user;
  }

  /** Attaches each profile to its player, where that one is known. The game server takes usernames from there, too. */
  @action updateUserProfiles(profiles: readonly ProfileModel[]): void {
    const users = profiles.flatMap(profile => {
      const user = this.getUser(profile.hubixId);
      if (!user) return [];
      user.updateProfile(profile);
      // An empty username leaves the known name in place.
      if (profile.username) user.name = profile.username;
      return user;
    });
    this.decideWhatIsKept(users);
  }

  /** Takes the group away from all players but these. Players without any group left are forgotten. */
  @action pruneGroup(group: UserGroup, ids: Iterable<number>): void {
    // The groups come first: only then is it known who is still held, and the other stores are cut
    // down to those.
    this.users.pruneGroup(group, ids);
    // The signed-in player is not among `users` and has to be added by hand, or their own profile,
    // presence and statistics would go.
    const held = [this.currentUser, ...this.users.values()];
    const heldIds = [...this.users.keys(), this.currentUserId ?? 0];
    // Profiles are keyed by account id, presence and statistics by player id.
    this.profileStore.prune(held.map(user => user.vantrel_account_id));
    this.presenceStore.prune(heldIds);
    this.playerStatsStore.prune(heldIds);
    this.decideWhatIsKept();
  }

  /**
   * Profiles, statistics and presence are kept on the device only for players that are kept there and are not blocked.
   */
  protected installFilters(): void {
    // Looks the player up whenever a filter runs, so a later block or change of group counts.
    // Players themselves are filtered without the test for blocks, so a blocked player can still
    // be kept.
    const isKept = (user: UserModel | undefined) =>
      user !== undefined && !user.isBlockedUser && this.isUserPersistable(user);
    this.users.setIsPersistableFilter((_id, user) => this.isUserPersistable(user));
    this.profileStore.setIsPersistableFilter((_accountId, { hubixId }) => isKept(this.getUser(hubixId)));
    this.playerStatsStore.setIsPersistableFilter(userId => isKept(this.getUser(userId)));
    this.presenceStore.setIsPersistableFilter((_id, { userId }) => isKept(this.getUser(userId)));
  }

  protected mergeFacebookUser(user: UserModel, record: FacebookUserRecord): void {
    // Goes on with the model that is already attached, and makes one only for the first record.
    const known = user.facebookUserModel ?? new FacebookUserModel();
    known.update(record);
    user.facebookUserModel = known;
  }

  /**
   * The signed-in player comes back without the group. Others are created if need be. The callers
   * update the maps afterwards.
   */
  private userIn(group: UserGroup | undefined, id: number): UserModel {
    if (id === this.currentUserId) return this.currentUser;
    const user = this.users.getOrAddUser(id);
    if (group !== undefined) this.users.addUserToGroup(user, group);
    return user;
  }

  private merge(record: UserRecord | null | undefined, group: UserGroup | undefined): UserModel | null {
    // Takes ids that come as text, too: '102' becomes 102. Null becomes 0 and a missing id NaN;
    // both fail the test below, as negative ids do.
    const id = isObject(record) ? Number(record.id) : Number.NaN;
    if (!record || !(id > 0)) return null;
    const user = this.userIn(group, id);
    // Needed for `currentUser` above all, which may still carry the id of the player before.
    user.id = id;
    takeFields(user, record, copiedUserFields);
    this.mergeGameFields(user, record);
    const { last_played_time: seconds, fb_uid_string, fb_id } = record;
    // The server counts in seconds, the store in milliseconds: 5 becomes 5000. Null and a missing
    // time fail the comparison, and the known time stays.
    if (Number(seconds) > 0) this.presenceStore.updateLastOnlineTime(id, Number(seconds) * kSecondInMillis);
    // The text form goes first, and the other is used only where that is missing or empty.
    const facebookId = String(fb_uid_string || (fb_id ?? ''));
    // Without this test an answer that arrives after the disconnection would bring back what was
    // just removed.
    if (facebookId && this.loginStore.isLoggedInToFacebook) this.mergeFacebookUser(user, { id: facebookId });
    const accountId = Number(record.vantrel_account_id);
    // Without an account there is no key for a profile, so level and names are skipped as well.
    if (accountId > 0) this.mergeAccount(user, accountId, record);
    if (user.isPracticePartnerBot) user.source_set = SourceType.PlaysBackQuickly;
    return user;
  }

  /**
   * The signed-in player and bots are kept whatever their groups. Of the others, some groups are
   * enough by themselves, and some count only while the presence store calls the player active.
   */
  private isUserPersistable(user: UserModel): boolean {
    if (user.isCurrentUser || user.isBot) return true;
    const isInOneOf = (groups: readonly UserGroup[]) => groups.some(group => user.userGroups.has(group));
    if (isInOneOf(persistableUserGroupsAlways)) return true;
    return isInOneOf(persistableUserGroupsIfActive) && this.presenceStore.isActive(user.id);
  }

  /** Called for players whose groups have changed or of whom more is known, or for all. */
  private decideWhatIsKept(users?: readonly UserModel[]): void {
    // Without a list `ids` is undefined, which stands for all entries.
    const ids = users?.map(({ id }) => id);
    this.users.updateMaps(ids);
    this.playerStatsStore.updateMaps(ids);
    this.profileStore.updateMaps(users?.map(user => user.vantrel_account_id));
    this.presenceStore.updateMaps(ids);
  }

  private mergeGameFields(user: UserModel, record: UserRecord): void {
    // Null is turned into undefined, so that it counts as missing and does not overwrite what is
    // known.
    const fields = {
      locale: ofThisGame(record.user_locales) ?? undefined,
      enabledLocales: ofThisGame(record.user_enabled_locales) ?? undefined,
      lastActiveTimeString: ofThisGame(record.last_active_at_times) ?? undefined,
      reactivatedTimeString: ofThisGame(record.reactivated_times) ?? undefined,
      mutualOpponentIds: record.mutual_opponents ?? undefined,
    };
    takeFields(user, fields, [
      'locale',
      'enabledLocales',
      'lastActiveTimeString',
      'reactivatedTimeString',
      'mutualOpponentIds',
    ]);
  }

  private mergeAccount(user: UserModel, accountId: number, record: UserRecord): void {
    // Others go through `users`, where players are also looked up by account id. The signed-in
    // player is not part of that lookup.
    if (user.isCurrentUser) user.vantrel_account_id = accountId;
    else this.users.setAccountId(user, accountId);
    takeFields(user, { level: ofThisGame(record.achievement_level) ?? undefined }, ['level']);
    const profile = this.profileStore.mergeProfileResponse({
      hubixId: user.id,
      plid: accountId,
      image: record.image ?? undefined,
      firstName: record.first_name,
      lastName: record.last_name,
      username: record.name,
    });
    user.updateProfile(profile);
  }

  /**
   * Writes down the ids of the whole answer, not just of the bad record: `[null, { id: 7 }]`
   * becomes 'null,7'.
   */
  private logUnmergeable(records: readonly (UserRecord | null | undefined)[], userGroup?: UserGroup): void {
    const userIds = records.map(record => String(record ? record.id : null)).join();
    const tag = 'UserStore failed to update users from userResponses';
    this.loggingService.error(tag, JSON.stringify({ userGroup, userIds }));
  }
}
