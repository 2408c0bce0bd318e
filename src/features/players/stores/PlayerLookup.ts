import type { LocalStorageService } from '@/core/storage/LocalStorageService';
import { nativeModule } from '@/core/native/nativeModule';
import { isObject } from '@/core/utils/isObject';
import { UserGroup } from '../models/UserGroup';
import type { ProfileModel } from '../models/ProfileModel';
import type { UserModel } from '../models/UserModel';
import type { UserRecord } from '../models/UserRecord';
import type { RNProfileBridge } from '../RNProfileBridge';
import type { UserService } from '../services/UserService';
import { KnownPlayers } from './KnownPlayers';

export const accountIdsOf = (users: readonly UserModel[]): readonly number[] =>
  users.flatMap(user => user.vantrel_account_id || []);

/** Asks the servers about players. What fails is logged and reaches no caller. */
export abstract class PlayerLookup extends KnownPlayers {
  /** Resolves once the signed-in player's record is here; after a sign-out there is a new one. */
  whenLoggedInUser!: Promise<void>;

  protected abstract readonly localStorageService: LocalStorageService;
  protected abstract readonly userService: UserService;

  async fetchUsersAndProfilesByHubixIds(ids: readonly number[], group?: UserGroup): Promise<void> {
    const interval = this.configStore.getNumber('UserMatchingHubixIdsFreshnessIntervalInSec');
    await this.attempt('fetchUsersAndProfilesByHubixIds', () => this.loadPlayers(ids, group, interval));
  }

  /** With `prune` the group holds exactly these players afterwards. */
  async fetchUsersAndProfilesByPlids(
    accountIds: readonly number[],
    group: UserGroup,
    prune = false,
    includeBlockedUsers = false,
  ): Promise<void> {
    await this.attempt('fetchUsersAndProfilesByPlids', async () => {
      if ((await this.forThisPlayer(this.whenLoggedInUser)) === null) return;
      const interval = this.configStore.getNumber('UserMatchingPlidsFreshnessIntervalInSec');
      const records = await this.userService.fetchUsersMatchingPlids(accountIds, interval, includeBlockedUsers);
      if (!this.isList('matchingPlids', records)) return;
      const users = this.mergeUserResponses(records, group);
      await this.fetchUserProfiles(accountIdsOf(users));
      if (prune)
        this.pruneGroup(
          group,
          users.map(({ id }) => id),
        );
    });
  }

  /**
   * Answers the profiles that have come: none after a failure. `handAllToNative` is for the signed-in player's own
   * profile, after a change.
   */
  async fetchUserProfiles(
    accountIds: readonly number[],
    force = false,
    handAllToNative = false,
  ): Promise<readonly ProfileModel[]> {
    const profiles = await this.profileStore.fetchProfiles(accountIds, force, handAllToNative);
    this.updateUserProfiles(profiles);
    return profiles;
  }

  /** Null when there is no such player, and also when the server has not answered. */
  async fetchUserByUsername(name: string): Promise<UserModel | null> {
    return (await this.attempt('fetchUserByUsername', () => this.findUserByUsername(name))) ?? null;
  }

  /** Null when there is no such player. A failure reaches the caller. */
  async findUserByUsername(name: string): Promise<UserModel | null> {
    if (!name) return null;
    const record = await this.userService.fetchUserByUsername(name);
    if (record !== null && !isObject(record)) throw new Error('The answer is no player');
    return this.mergeUserResponse(record, UserGroup.Miscellaneous);
  }

  /** Null when there is no such player. A failure reaches the caller. */
  async findUserByHubixId(id: number): Promise<UserModel | null> {
    const [user] = await this.loadPlayers([id], UserGroup.Miscellaneous, 0);
    return user ?? null;
  }

  /** Players by their user ids, and then their profiles. A failure reaches the caller. */
  protected async loadPlayers(
    ids: readonly number[],
    group: UserGroup | undefined,
    freshnessInterval: number,
  ): Promise<readonly UserModel[]> {
    if (ids.length === 0) return [];
    const records = await this.userService.fetchUsersMatchingHubixIds(ids, freshnessInterval);
    if (!this.isList('matchingHubixIds', records)) return [];
    nativeModule<RNProfileBridge>('RNProfileBridge')?.handleMatchingHubixIdsResponse?.(records);
    const users = this.mergeUserResponses(records, group);
    await this.fetchUserProfiles(accountIdsOf(users));
    return users;
  }

  /** False when the request was skipped. A page that a network on the way has put in place of the list is a failure. */
  protected isList(name: string, answer: unknown): answer is readonly UserRecord[] {
    if (answer === null || Array.isArray(answer)) return answer !== null;
    const tag = `UserStore ${name}`;
    const error = new Error(`Unexpected ${typeof answer} response (see breadcrumb)`);
    this.loggingService.leaveBreadcrumb(tag, { type: typeof answer, length: String(answer).length });
    this.loggingService.error(tag, error);
    throw error;
  }

  protected async attempt<Result>(name: string, task: () => Promise<Result>): Promise<Result | undefined> {
    try {
      return await task();
    } catch (error) {
      this.loggingService.error(`UserStore ${name}`, error);
      return undefined;
    }
  }

  /** What was asked for one player is not for the next: they get null. */
  protected async forThisPlayer<Answer>(answer: Promise<Answer>): Promise<Answer | null> {
    const isSamePlayer = this.localStorageService.samePlayer();
    const value = await answer;
    return isSamePlayer() ? value : null;
  }
}
