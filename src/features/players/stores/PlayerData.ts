/*
 * Fetches the signed-in player's data, applies it to the store and to `currentUser`, and sends
 * changes back. Fetched and pushed data take the same way through `applyUserData`. Single fields
 * are changed locally before the server is asked, so the app shows them at once. When a change
 * ends in an unclear failure, the data is read again to find out whether the server took it. What
 * the server then holds is passed on to the native side.
 */
import { action, runInAction } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { takeFields } from '@/core/model';
import { nativeModule } from '@/core/native/nativeModule';
import { isObject } from '@/core/utils/isObject';
import { isRefusal } from '@/net/request/isRefusal';
import type { CurrentUserModel, Flag } from '../models/CurrentUserModel';
import { ProfileModel } from '../models/ProfileModel';
import { clearableUserDataFields, copiedUserDataFields, grantTimeFields, type UserData } from '../models/UserData';
import type { UserRecord } from '../models/UserRecord';
import type { RNProfileBridge } from '../RNProfileBridge';
import type { PlayerFriends } from './PlayerFriends';
import { PlayerPart } from './PlayerPart';
import { recordBadges } from './recordBadges';
import type { UserStore } from './UserStore';

/**
 * The names of the fields that can hold any `Flag`. Other fields map to never and so drop out of
 * the union.
 */
type FlagKey = {
  [Key in keyof CurrentUserModel]-?: Flag extends CurrentUserModel[Key] ? Key : never;
}[keyof CurrentUserModel];

interface UserDataQuery {
  /** Also when it was just fetched. */
  readonly force?: boolean;
  /**
   * Left out, the answer is taken to cover all fields, so clearable ones that it lacks are set to
   * null.
   */
  readonly fields?: readonly string[];
}

/** What an answer says that does not mention them. */
const withoutClearable = (fields: readonly string[] | undefined) =>
  Object.fromEntries(
    clearableUserDataFields.filter(name => !fields || fields.includes(name)).map(name => [name, null]),
  );

const asFlag = (isSet: boolean): string => (isSet ? '1' : '0');

/** What the server keeps for the signed-in player: their settings, and much for other features. */
export class PlayerData extends PlayerPart {
  private readonly userService = inject(ServiceTypes.User);
  private readonly userDataService = inject(ServiceTypes.UserData);
  private readonly configStore = inject(DomainStoreTypes.Config);

  constructor(
    store: UserStore,
    private readonly friends: PlayerFriends,
  ) {
    super(store);
  }

  readonly fetchUserData = async ({ force = false, fields }: UserDataQuery = {}): Promise<UserData | undefined> => {
    const interval = force ? 0 : this.configStore.getNumber('UserDataFreshnessIntervalInSec');
    return this.attempt('fetchUserData', () => this.loadUserData(interval, fields));
  };

  /** A failure reaches the caller. */
  async loadUserData(freshnessInterval: number, fields?: readonly string[]): Promise<UserData | undefined> {
    const data = await this.userDataService.fetch(freshnessInterval, fields);
    // Null is not treated as a failure: nothing is applied, and the caller gets undefined.
    if (data === null) return undefined;
    if (!isObject(data)) throw new Error('The answer is no user data');
    await this.applyUserData(data, fields);
    return data;
  }

  /**
   * Pushed data comes without a list of fields, so a clearable field that it does not mention is
   * cleared.
   */
  readonly handleUserData = (data: unknown): void => {
    if (isObject(data)) void this.applyUserData(data);
  };

  private async applyUserData(data: UserData, fields?: readonly string[]): Promise<void> {
    // The order decides: old values first, then null for the clearable fields asked for, then the
    // answer. If a clearable field holds 1 and the answer lacks it, it becomes null when it was
    // asked for and stays 1 when it was not.
    runInAction(() => (this.store.userData = { ...this.store.userData, ...withoutClearable(fields), ...data }));
    this.updateCurrentUserFromUserData(data, fields);
    const { friends } = this;
    if (data.recent_opponents) {
      // An answer without opponents still marks them as updated, but only if it was asked for
      // them.
      await this.attempt('handleUserDataFetchSuccess', () => friends.updateRecentOpponents());
    } else if (!fields || fields.includes('recent_opponents')) friends.markRecentOpponentsUpdated();
  }

  readonly updateCurrentUserFromUserData = action((data: UserData, fields?: readonly string[]): void => {
    const { currentUser } = this.store;
    const { blocked_by_users, enabled_locales: enabledLocales, badges } = data;
    const record: Record<string, unknown> = { ...withoutClearable(fields), ...data };
    // Sorts a copy, so that the answer itself keeps its order. The comparison is by number, since
    // the default one goes by text and would put 10 before 9.
    if (Array.isArray(blocked_by_users)) record.blocked_by_users = blocked_by_users.toSorted((a, b) => a - b);
    takeFields(currentUser, record, copiedUserDataFields);
    takeFields(currentUser, { enabledLocales: enabledLocales ?? undefined }, ['enabledLocales']);
    // A grant time that is null, 0 or missing does not replace the known one.
    for (const name of grantTimeFields) if (data[name]) takeFields(currentUser, data, [name]);
    // The data can arrive before the player's record, and the badges need a profile to be recorded
    // on.
    if (!currentUser.profile) currentUser.updateProfile(new ProfileModel());
    recordBadges(currentUser.profile!, badges);
  });

  readonly updateCurrentUserFieldLocally = action(
    <Key extends keyof CurrentUserModel>(key: Key, value: CurrentUserModel[Key]): void => {
      this.store.currentUser[key] = value;
    },
  );

  readonly updateCurrentUserField = <Key extends keyof CurrentUserModel>(
    key: Key,
    value: CurrentUserModel[Key],
  ): Promise<UserData | undefined> => {
    this.updateCurrentUserFieldLocally(key, value);
    // The server gets booleans as '1' or '0'; other values go out unchanged.
    return this.updateCurrentUserFields({ [key]: typeof value === 'boolean' ? asFlag(value) : value });
  };

  readonly updateCurrentUserFields = async (fields: UserData): Promise<UserData | undefined> =>
    this.attempt('updateFields', async () => {
      await this.change(fields, () => this.userService.updateUser(fields, this.store.currentUser.id));
      // Reads the data back after the change, because the server may have adjusted more than the
      // given fields. If that fails, the caller gets the fields that were sent.
      const data = await this.fetchUserData({ force: true });
      this.handToNative(data);
      return data ?? fields;
    });

  /**
   * Resolves to true once the server is known to keep the value, even if its answer got lost, and
   * to false after a failure.
   */
  readonly setAndPersistUserDataString = async (key: FlagKey, value: string): Promise<boolean> => {
    this.updateCurrentUserFieldLocally(key, value);
    // The answer is applied by its event.
    const isHeard = await this.attempt('setAndPersistUserData', async () => {
      this.handToNative(await this.change({ [key]: value }, () => this.userDataService.setUserData(key, value)));
      return true;
    });
    return isHeard ?? false;
  };

  /** Fails unless the server keeps the fields from then on. Where only its answer got lost, there is none. */
  private async change<Answer>(fields: UserData, ask: () => Promise<Answer>): Promise<Answer | undefined> {
    const isSamePlayer = samePlayer();
    try {
      return await ask();
    } catch (error) {
      // A refusal is a definite no, so there is nothing to look up. For another player the lookup
      // would read the wrong data.
      if (isRefusal(error) || !isSamePlayer()) throw error;
      const kept = await this.fetchUserData({ force: true, fields: Object.keys(fields) });
      // Compares as text, since a flag sent as '1' may come back as the number 1. If the lookup
      // fails too, `kept` is undefined and the first error is thrown.
      const isKept = Object.entries(fields).every(([name, value]) => String(kept?.[name]) === String(value));
      if (!isKept) throw error;
      return undefined;
    }
  }

  readonly setAndPersistUserDataBool = (key: FlagKey, isSet: boolean): Promise<boolean> =>
    this.setAndPersistUserDataString(key, asFlag(isSet));

  readonly updateCurrentUserFromGames = (record: Partial<UserRecord> | null | undefined): void => {
    const id = this.store.currentUserId;
    if (!id || !isObject(record)) return;
    // Leaves out when the player was last here. It changes with every answer, and would be written to the device each
    // time.
    this.store.mergeUserResponse({ ...record, id, last_active_at_times: null, last_played_time: null });
  };

  readonly updateCurrentUserFromLevels = action((record: object | null | undefined): void => {
    if (isObject(record)) takeFields(this.store.currentUser, record, ['level', 'xp_for_current_level']);
  });

  private handToNative(data: UserData | null | undefined): void {
    // Does nothing where the native module or its method is absent.
    if (data) nativeModule<RNProfileBridge>('RNProfileBridge')?.onFetchUserData?.(data);
  }
}
