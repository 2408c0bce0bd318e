import { serialisable, takeFields } from '@/core/model';
import { action, computed, observable, observableRef, runInAction, when } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { insist } from '@/core/life-cycle/insist';
import { nativeModule } from '@/core/native/nativeModule';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isObject } from '@/core/utils/isObject';
import type { CurrentUserModel, Flag } from '../models/CurrentUserModel';
import { ProfileModel } from '../models/ProfileModel';
import {
  clearableUserDataFields,
  copiedUserDataFields,
  grantTimeFields,
  kDefaultUserDataFields,
  type UserData,
} from '../models/UserData';
import { UserFlavor } from '../models/UserFlavor';
import { UserGroup } from '../models/UserGroup';
import type { UserRecord } from '../models/UserRecord';
import type { RNProfileBridge } from '../RNProfileBridge';
import { PlayerFriends } from './PlayerFriends';
import { recordBadges } from './recordBadges';

/** Owns all players: the signed-in one, and those that the app has heard of. */
export class UserStore extends PlayerFriends {
  /** Like `whenLoggedInUser`, once it is also known how long the player has been away. */
  whenLoggedInUserType!: Promise<void>;
  /**
   * How long the player had been away when they came, in milliseconds. Null until the server has told, and for new
   * players.
   */
  @observable accessor timeAway: number | null = null;
  /** By the server's clock, in milliseconds. */
  @serialisable() @observable private accessor lastArrival: number | null = null;
  /** All that the server has told of the player in this launch, for features that load after the first answer. */
  @observableRef accessor userData: UserData = {};
  userFlavor!: UserFlavor;

  constructor(
    protected readonly loggingService = inject(ServiceTypes.Logging),
    private readonly analyticsStore = inject(DomainStoreTypes.Analytics),
    protected readonly localStorageService = inject(ServiceTypes.LocalStorage),
    protected readonly facebookService = inject(ServiceTypes.Facebook),
    protected readonly userService = inject(ServiceTypes.User),
    private readonly userDataService = inject(ServiceTypes.UserData),
    protected readonly whirraService = inject(ServiceTypes.Whirra),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    protected readonly loginStore = inject(DomainStoreTypes.Login),
    protected readonly configStore = inject(DomainStoreTypes.Config),
    protected readonly presenceStore = inject(DomainStoreTypes.Presence),
    protected readonly profileStore = inject(DomainStoreTypes.Profile),
    private readonly networkAccountService = inject(ServiceTypes.NetworkAccount),
    protected readonly playerStatsStore = inject(DomainStoreTypes.Stats),
    protected readonly appLifeCycleStore = inject(DomainStoreTypes.AppLifeCycle),
  ) {
    super(DomainStoreTypes.User);
    const stores = [loginStore, configStore, presenceStore, profileStore, playerStatsStore, appLifeCycleStore];
    this.awaitDependenciesAndInit([localStorageService, analyticsStore, ...stores]);
  }

  override initDefaultValues(): void {
    this.installFilters();
    this.awaitPlayer();
    this.eventEmitterService.addListener(PyxoEvent.PutHubixUpdate, this.handleUserData);
    this.eventEmitterService.addListener(PyxoEvent.GetNetworkAccountBlockedList, this.handleBlockedList);
  }

  override async init(): Promise<void> {
    this.userFlavor = new UserFlavor();
    await this.loginStore.loginStateLoaded;
    await this.localStorageService.hydrate(this.name, this, this.profileStore);
    this.leaveGroupBreadcrumb();
    this.users.setFlavor(this.userFlavor);
    this.currentUser.flavor = this.userFlavor;
    this.markInitialized();
    const playerId = () => (this.loginStore.isLoggedInToHubix ? this.currentUserId : null);
    this.follow('isLoggedInToHubix', playerId, this.handleSignIn);
    const accountId = () => this.loggedInUser?.vantrel_account_id || null;
    this.follow('isLoggedIn', accountId, this.announcePlayer);
    this.followFriends();
    const { PostHubixInventoryItemsExtendedClaim } = PyxoEvent;
    this.eventEmitterService.addListener(PostHubixInventoryItemsExtendedClaim, (claim: { user?: UserRecord }) =>
      this.updateCurrentUserFromLevels(claim.user),
    );
  }

  override forgetPlayer(): void {
    this.users.forget();
    this.currentUser.forget();
    this.fbFriendsLoaded = false;
    this.timeAway = null;
    this.userData = {};
    this.awaitPlayer();
  }

  /** Null until their record is here. */
  @computed get loggedInUser(): CurrentUserModel | null {
    const { currentUser, currentUserId } = this;
    return this.loginStore.isLoggedInToHubix && currentUser.id === currentUserId ? currentUser : null;
  }

  /** In milliseconds; null for a player who was never seen. */
  getUserLastActiveElapsedTime(userId: number): number | null {
    const time = this.presenceStore.getLastOnlineTime(userId) ?? this.getUser(userId)?.lastActiveTime;
    return time == null ? null : TimeUtils.serverTime - time;
  }

  /** What the server keeps for the player: all of it, or some fields. Nothing when it was just fetched, or failed. */
  async fetchUserData({ force = false, fields }: UserDataQuery = {}): Promise<UserData | undefined> {
    const interval = force ? 0 : this.configStore.getNumber('UserDataFreshnessIntervalInSec');
    return this.attempt('fetchUserData', () => this.loadUserData(interval, fields));
  }

  /** `fields` are those that were asked for, if not all. Only what was asked for can be found missing. */
  @action updateCurrentUserFromUserData(data: UserData, fields?: readonly string[]): void {
    const { currentUser } = this;
    const missing = clearableUserDataFields.filter(name => !fields || fields.includes(name)).map(name => [name, null]);
    const { blocked_by_users, enabled_locales: enabledLocales, badges } = data;
    const record = { ...Object.fromEntries(missing), ...data };
    if (Array.isArray(blocked_by_users)) record.blocked_by_users = blocked_by_users.toSorted((a, b) => a - b);
    takeFields(currentUser, record, [...copiedUserDataFields, ...clearableUserDataFields]);
    takeFields(currentUser, { enabledLocales: enabledLocales ?? undefined }, ['enabledLocales']);
    for (const name of grantTimeFields) if (data[name]) takeFields(currentUser, data, [name]);
    if (!currentUser.profile) currentUser.updateProfile(new ProfileModel());
    recordBadges(currentUser.profile!, badges);
  }

  /** Changes a field in memory only. */
  @action updateCurrentUserFieldLocally<Key extends keyof CurrentUserModel>(
    key: Key,
    value: CurrentUserModel[Key],
  ): void {
    this.currentUser[key] = value;
  }

  /** Changes a setting at once and on the server. */
  updateCurrentUserField<Key extends keyof CurrentUserModel>(
    key: Key,
    value: CurrentUserModel[Key],
  ): Promise<UserData | undefined> {
    this.updateCurrentUserFieldLocally(key, value);
    return this.updateCurrentUserFields({ [key]: typeof value === 'boolean' ? asFlag(value) : value });
  }

  /** Changes settings on the server. Answers what it keeps for the player from then on, or nothing after a failure. */
  async updateCurrentUserFields(fields: object): Promise<UserData | undefined> {
    return this.attempt('updateFields', async () => {
      await this.userService.updateUser(fields, this.currentUser.id);
      const data = await this.fetchUserData({ force: true });
      this.handToNative(data);
      return data;
    });
  }

  /** Changes what the server keeps for a feature, at once and there. Answers whether the server has heard of it. */
  async setAndPersistUserDataString(key: FlagKey, value: string): Promise<boolean> {
    this.updateCurrentUserFieldLocally(key, value);
    // The answer is applied by its event.
    const isHeard = await this.attempt('setAndPersistUserData', async () => {
      this.handToNative(await this.userDataService.setUserData(key, value));
      return true;
    });
    return isHeard ?? false;
  }

  setAndPersistUserDataBool(key: FlagKey, isSet: boolean): Promise<boolean> {
    return this.setAndPersistUserDataString(key, asFlag(isSet));
  }

  /** The player as an answer with games tells of them. */
  updateCurrentUserFromGames(record: Partial<UserRecord> | null | undefined): void {
    const id = this.currentUserId;
    if (!id || !isObject(record)) return;
    // Leaves out when the player was last here. It changes with every answer, and would be written to the device each
    // time.
    this.mergeUserResponse({ ...record, id, last_active_at_times: null, last_played_time: null });
  }

  /** The player as they are after a reward that brought experience. */
  @action updateCurrentUserFromLevels(record: object | null | undefined): void {
    if (isObject(record)) takeFields(this.currentUser, record, ['level', 'xp_for_current_level']);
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
    void this.loadInitialData(playerId);
  };

  /** The app waits for the player, and for some of what belongs to them: each part is asked for until it is here. */
  private async loadInitialData(id: number): Promise<void> {
    const { currentUserPlid = 0 } = this.loginStore;
    if (currentUserPlid > 0) runInAction(() => (this.currentUser.vantrel_account_id = currentUserPlid));
    const isWanted = () => this.loginStore.isLoggedInToHubix && this.currentUserId === id;
    const onFailure = (error: unknown) => this.loggingService.warn('UserStore loadInitialData', error);
    const arrival = Date.now();
    const parts = [
      () => this.loadBlockedList(),
      () => this.loadCurrentUser(id, arrival),
      () => this.loadUserData(0, kDefaultUserDataFields),
      () => this.playerStatsStore.fetchUserStats([id]),
    ];
    await Promise.all(parts.map(load => insist(load, { isWanted, onFailure })));
  }

  /** The list itself is taken from its event. */
  private async loadBlockedList(): Promise<void> {
    const answer = await this.networkAccountService.fetchBlockedUsers();
    if (answer && !Array.isArray(answer.blocked_users)) throw new Error('The answer is no blocked list');
  }

  private async loadCurrentUser(id: number, arrival: number): Promise<void> {
    const users = await this.loadPlayers([id], undefined, 0);
    if (!users.includes(this.currentUser)) throw new Error('The answer lacks the player');
    this.noteTimeAway(arrival + TimeUtils.clientServerOffset);
  }

  /** A late answer tells only that the player is here: then their last arrival on this device counts. */
  @action private noteTimeAway(arrival: number): void {
    const { lastActiveTime } = this.currentUser;
    const lastSeen = lastActiveTime !== undefined && lastActiveTime < arrival ? lastActiveTime : this.lastArrival;
    this.timeAway = lastSeen === null ? null : Math.max(0, arrival - lastSeen);
    this.lastArrival = arrival;
  }

  private async loadUserData(freshnessInterval: number, fields?: readonly string[]): Promise<UserData | undefined> {
    const data = await this.userDataService.fetch(freshnessInterval, fields);
    if (data === null) return undefined;
    if (!isObject(data)) throw new Error('The answer is no user data');
    await this.applyUserData(data, fields);
    return data;
  }

  private async applyUserData(data: UserData, fields?: readonly string[]): Promise<void> {
    runInAction(() => (this.userData = { ...this.userData, ...data }));
    this.updateCurrentUserFromUserData(data, fields);
    if (data.recent_opponents) await this.attempt('handleUserDataFetchSuccess', () => this.updateRecentOpponents());
    else if (!fields || fields.includes('recent_opponents')) this.markRecentOpponentsUpdated();
  }

  private async updateRecentOpponents(): Promise<void> {
    const ids = Object.keys(this.currentUser.recent_opponents)
      .map(Number)
      .filter(id => id > 0);
    const { RecentOpponents } = UserGroup;
    runInAction(() => {
      const known = this.getUsers(ids).flatMap(user => (user.vantrel_account_id && user.profile ? user.id : []));
      this.getOrAddUsers(known, RecentOpponents);
      this.pruneGroup(RecentOpponents, ids);
    });
    const updated = this.fetchUsersAndProfilesByHubixIds(ids, RecentOpponents);
    if ((await this.forThisPlayer(updated)) !== null) this.markRecentOpponentsUpdated();
  }

  @action private markRecentOpponentsUpdated(): void {
    this.recentOpponentsUpdatedAtLeastOnce = true;
  }

  private readonly handleUserData = (data: unknown): void => {
    if (isObject(data)) void this.applyUserData(data);
  };

  private readonly handleBlockedList = action((answer: { blocked_users?: unknown }): void => {
    if (!Array.isArray(answer.blocked_users)) return;
    const ids = answer.blocked_users.map(Number);
    this.getOrAddUsers(ids, UserGroup.BlockedUser);
    this.pruneGroup(UserGroup.BlockedUser, ids);
  });

  private readonly announcePlayer = (accountId: number | null): void => {
    this.loggingService.setPlayerId(accountId);
    void this.analyticsStore.setPlayerId(accountId);
  };

  private handToNative(data: UserData | null | undefined): void {
    if (data) nativeModule<RNProfileBridge>('RNProfileBridge')?.onFetchUserData?.(data);
  }

  private leaveGroupBreadcrumb(): void {
    const counts = new Map<UserGroup, number>();
    for (const group of [...this.users.values()].flatMap(user => [...user.userGroups])) {
      counts.set(group, (counts.get(group) ?? 0) + 1);
    }
    const users = [...counts].map(([group, count]) => `${UserGroup[group]}: ${count}`).join('\n');
    this.loggingService.leaveBreadcrumb('UserStore hydration', { users });
  }
}

const asFlag = (isSet: boolean): string => (isSet ? '1' : '0');

type FlagKey = {
  [Key in keyof CurrentUserModel]-?: Flag extends CurrentUserModel[Key] ? Key : never;
}[keyof CurrentUserModel];

export interface UserDataQuery {
  /** Also when it was just fetched. */
  readonly force?: boolean;
  readonly fields?: readonly string[];
}

declare module '@/core/container/Token' {
  interface Bound {
    UserStore: UserStore;
  }
}
