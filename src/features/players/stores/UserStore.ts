import { action, computed, observable, observableRef, when } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { ApplicationState } from '@/core/life-cycle/ApplicationState';
import { custom, date, list, mapAsArray, object, serialisable } from '@/core/model';
import type { RecordCopies } from '@/core/model/serialisable';
import { TimeUtils } from '@/core/time/TimeUtils';
import { CurrentUserModel } from '../models/CurrentUserModel';
import type { UserData } from '../models/UserData';
import { UserFlavor } from '../models/UserFlavor';
import { UserModel } from '../models/UserModel';
import type { UserRecord } from '../models/UserRecord';
import { FacebookFriends } from './FacebookFriends';
import { PlayerArrival } from './PlayerArrival';
import { PlayerData } from './PlayerData';
import { PlayerFriends } from './PlayerFriends';
import { PlayerGroups } from './PlayerGroups';
import { PlayerLookup } from './PlayerLookup';
import { PlayerRecords } from './PlayerRecords';
import { persistedMap } from './UserBasedMap';
import { UserMap } from './UserMap';

const theSameObject = custom(
  (user: CurrentUserModel) => user.toJSON(),
  (json, { args }, user) => {
    (user as CurrentUserModel).updateFromJson(json, args as object);
    return user;
  },
);

const copiedPlayers: RecordCopies = {
  id: 'id',
  /** Games name players of whom the server has yet to tell. */
  onlyHere: player => (player.name ? undefined : player),
};

/** All players that the app knows, one object each: the signed-in one, and those of whom it has heard. */
export class UserStore extends InjectableBase {
  // Kept on the device

  /** The players that are kept on the device. `users` holds all. */
  @serialisable(mapAsArray(object(UserModel), 'id'), { serverCopy: copiedPlayers }) userMap = persistedMap<UserModel>();
  /** The signed-in player. It stays the same object when another player signs in, and is never among `users`. */
  @serialisable(theSameObject, { serverCopy: true }) currentUser = new CurrentUserModel();
  /** When the player last saw the badge of new friends. */
  @serialisable(date()) @observableRef accessor friendBadgesSeenDate = TimeUtils.serverDate;
  /** Friends of the social network who have been shown as new. */
  @serialisable(list()) @observableRef accessor friendsPreviouslyBadged: readonly number[] = [];
  /** When the player's friends were last counted, by the device's calendar. */
  @serialisable(date()) @observableRef accessor lastASNTrackedDate: Date | undefined;
  /** When the player last came, by the server's clock, in milliseconds. */
  @serialisable() @observable accessor lastArrival: number | null = null;

  // Known for this launch only

  readonly users = new UserMap(this.userMap);
  userFlavor!: UserFlavor;
  /** All that the server has told of the player in this launch, for features that load after the first answer. */
  @observableRef accessor userData: UserData = {};
  /**
   * How long the player had been away when they came, in milliseconds. Null until the server has told, and for new
   * players.
   */
  @observable accessor timeAway: number | null = null;
  /** Whether the friends at the social network were asked for since the player connected. */
  @observable accessor fbFriendsLoaded = false;
  @observable accessor recentOpponentsUpdatedAtLeastOnce = false;

  // After a sign-out there are new ones

  /** Resolves once the signed-in player's record is here. */
  whenLoggedInUser!: Promise<void>;
  /** Like `whenLoggedInUser`, once it is also known how long the player has been away. */
  whenLoggedInUserType!: Promise<void>;
  /** Resolves once the recent opponents were brought up to date. */
  whenRecentOpponentsUpdated!: Promise<void>;

  // What the store is made of

  private readonly groups = new PlayerGroups(this);
  private readonly records = new PlayerRecords(this, this.groups);
  private readonly lookup = new PlayerLookup(this);
  readonly playerFriends = new PlayerFriends(this, this.lookup);
  readonly facebookFriends = new FacebookFriends(this);
  private readonly data = new PlayerData(this, this.playerFriends);
  private readonly arrival = new PlayerArrival(this, this.lookup, this.data);

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly analyticsStore = inject(DomainStoreTypes.Analytics),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly whirraService = inject(ServiceTypes.Whirra),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly presenceStore = inject(DomainStoreTypes.Presence),
    private readonly profileStore = inject(DomainStoreTypes.Profile),
    private readonly appLifeCycleStore = inject(DomainStoreTypes.AppLifeCycle),
  ) {
    super(DomainStoreTypes.User);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.groups.installFilters();
    this.awaitPlayer();
    const { data, eventEmitterService, groups } = this;
    eventEmitterService.addListener(PyxoEvent.PutHubixUpdate, data.handleUserData);
    eventEmitterService.addListener(PyxoEvent.GetNetworkAccountBlockedList, groups.handleBlockedList);
    eventEmitterService.addListener(PyxoEvent.PostHubixInventoryItemsExtendedClaim, (claim: { user?: UserRecord }) =>
      data.updateCurrentUserFromLevels(claim.user),
    );
  }

  override async init(): Promise<void> {
    this.userFlavor = new UserFlavor();
    await this.loginStore.loginStateLoaded;
    await this.localStorageService.hydrate(this.name, this, this.profileStore);
    this.groups.leaveBreadcrumb();
    this.users.setFlavor(this.userFlavor);
    this.currentUser.flavor = this.userFlavor;
    this.markInitialized();
    this.followPlayer();
    this.followFriends();
  }

  private followPlayer(): void {
    const playerId = () => (this.loginStore.isLoggedInToHubix ? this.currentUserId : null);
    this.follow('isLoggedInToHubix', playerId, this.handleSignIn);
    const accountId = () => this.loggedInUser?.vantrel_account_id || null;
    this.follow('isLoggedIn', accountId, this.announcePlayer);
  }

  private followFriends(): void {
    const { appLifeCycleStore, facebookFriends, loginStore, playerFriends, whirraService } = this;
    this.follow('isLoggedInToFacebook', () => loginStore.isLoggedInToFacebook, facebookFriends.handleConnection);
    whirraService.registerPresenceListener({ object: this, onPresenceChanged: playerFriends.handlePresence });
    const addFriends = (ids: readonly number[]) => void whirraService.addFriends(ids);
    this.follow('friendPlids', () => playerFriends.friendPlids, addFriends);
    const isHere = () => appLifeCycleStore.appState === ApplicationState.Active && this.loggedInUser !== null;
    this.follow('tryTrackASN', isHere, isNow => isNow && void playerFriends.tryTrackASN());
  }

  override forgetPlayer(): void {
    this.users.forget();
    this.currentUser.forget();
    this.fbFriendsLoaded = false;
    this.timeAway = null;
    this.userData = {};
    this.playerFriends.forgetPlayer();
    this.awaitPlayer();
  }

  /** From now on these promises wait for the next player. */
  @action private awaitPlayer(): void {
    this.recentOpponentsUpdatedAtLeastOnce = false;
    const named = (name: string) => ({ name: `UserStore.${name}` });
    const isTypeKnown = () => this.loggedInUser?.isTypeKnown ?? false;
    const areOpponentsKnown = () => this.recentOpponentsUpdatedAtLeastOnce;
    this.whenLoggedInUser = when(() => this.loggedInUser !== null, named('whenLoggedInUser'));
    this.whenLoggedInUserType = when(isTypeKnown, named('whenLoggedInUserType'));
    this.whenRecentOpponentsUpdated = when(areOpponentsKnown, named('whenRecentOpponentsUpdated'));
  }

  private readonly handleSignIn = (playerId: number | null): void => {
    if (!playerId) return this.awaitPlayer();
    this.localStorageService.logInitialBlobSizes();
    void this.arrival.load(playerId);
  };

  private readonly announcePlayer = (accountId: number | null): void => {
    this.loggingService.setPlayerId(accountId);
    void this.analyticsStore.setPlayerId(accountId);
  };

  // The signed-in player

  /** Null until their record is here. */
  @computed get loggedInUser(): CurrentUserModel | null {
    const { currentUser, currentUserId } = this;
    return this.loginStore.isLoggedInToHubix && currentUser.id === currentUserId ? currentUser : null;
  }

  /** Also before their record is here. */
  get currentUserId(): number | null {
    return this.loginStore.currentUserId;
  }

  /** What the server keeps for the player: all of it, or some fields. Nothing when it was just fetched, or failed. */
  readonly fetchUserData = this.data.fetchUserData;
  /** `fields` are those that were asked for, if not all. Only what was asked for can be found missing. */
  readonly updateCurrentUserFromUserData = this.data.updateCurrentUserFromUserData;
  /** Changes a field in memory only. */
  readonly updateCurrentUserFieldLocally = this.data.updateCurrentUserFieldLocally;
  /** Changes a setting at once and on the server. */
  readonly updateCurrentUserField = this.data.updateCurrentUserField;
  /** Changes settings on the server. Answers what it keeps for the player from then on, or nothing after a failure. */
  readonly updateCurrentUserFields = this.data.updateCurrentUserFields;
  /** Changes what the server keeps for a feature, at once and there. Answers whether the server has heard of it. */
  readonly setAndPersistUserDataString = this.data.setAndPersistUserDataString;
  readonly setAndPersistUserDataBool = this.data.setAndPersistUserDataBool;
  /** The player as an answer with games tells of them. */
  readonly updateCurrentUserFromGames = this.data.updateCurrentUserFromGames;
  /** The player as they are after a reward that brought experience. */
  readonly updateCurrentUserFromLevels = this.data.updateCurrentUserFromLevels;

  // Players whom the app knows

  get userIds(): readonly number[] {
    return this.users.ids;
  }

  /** Without the signed-in player. */
  get userMapByPlid(): ReadonlyMap<number, UserModel> {
    return this.users.byAccountId;
  }

  getUser(id: number): UserModel | undefined {
    return id === this.currentUserId ? this.currentUser : this.users.get(id);
  }

  getUserByPlid(accountId: number): UserModel | undefined {
    const { currentUser, currentUserId } = this;
    const isOwn = currentUser.id === currentUserId && currentUser.vantrel_account_id === accountId;
    return isOwn ? currentUser : this.users.byAccountId.get(accountId);
  }

  getUsers(ids: readonly number[] = this.userIds): readonly UserModel[] {
    return ids.flatMap(id => this.getUser(id) ?? []);
  }

  /** In milliseconds; null for a player who was never seen. */
  getUserLastActiveElapsedTime(userId: number): number | null {
    const time = this.presenceStore.getLastOnlineTime(userId) ?? this.getUser(userId)?.lastActiveTime;
    return time == null ? null : TimeUtils.serverTime - time;
  }

  /** Those of the social network, and whom the player has met lately. */
  @computed get friends(): readonly UserModel[] {
    return [...this.users.values()].filter(user => user.isHumanFriend);
  }

  readonly getOrAddUser = this.groups.getOrAddUser;
  readonly getOrAddUsers = this.groups.getOrAddUsers;
  /** Takes the group away from all players but these. Players without any group left are forgotten. */
  readonly pruneGroup = this.groups.pruneGroup;

  /** Merges the records of players, and logs the others. Answers an empty list for anything but a list. */
  readonly mergeUserResponses = this.records.mergeUserResponses;
  /** What the record lacks stays as it is. Null for no record of a player. */
  readonly mergeUserResponse = this.records.mergeUserResponse;
  /** Attaches each profile to its player, where that one is known. The game server takes usernames from there, too. */
  readonly updateUserProfiles = this.records.updateUserProfiles;

  // Players of whom the servers know. Only the `find…` fail: the others log what does, and answer nothing.

  readonly fetchUsersAndProfilesByHubixIds = this.lookup.fetchUsersAndProfilesByHubixIds;
  /** With `prune` the group holds exactly these players afterwards. */
  readonly fetchUsersAndProfilesByPlids = this.lookup.fetchUsersAndProfilesByPlids;
  readonly findUsersByPlids = this.lookup.findUsersByPlids;
  /** `handAllToNative` is for the signed-in player's own profile, after a change. */
  readonly fetchUserProfiles = this.lookup.fetchUserProfiles;
  /** Null when there is no such player, and also when the server has not answered. */
  readonly fetchUserByUsername = this.lookup.fetchUserByUsername;
  /** Null when there is no such player. */
  readonly findUserByUsername = this.lookup.findUserByUsername;
  readonly findUserByHubixId = this.lookup.findUserByHubixId;
}

declare module '@/core/container/Token' {
  interface Bound {
    UserStore: UserStore;
  }
}
