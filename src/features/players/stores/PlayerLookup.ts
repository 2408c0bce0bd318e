import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { staysFor } from '@/core/life-cycle/samePlayer';
import { nativeModule } from '@/core/native/nativeModule';
import { isObject } from '@/core/utils/isObject';
import { inBatches } from '@/net/request/inBatches';
import type { ProfileModel } from '../models/ProfileModel';
import { UserGroup } from '../models/UserGroup';
import type { UserModel } from '../models/UserModel';
import type { RNProfileBridge } from '../RNProfileBridge';
import { accountIdsOf } from './accountIdsOf';
import { PlayerPart } from './PlayerPart';

type PlidQuery = [accountIds: readonly number[], group: UserGroup, prune?: boolean, includeBlockedUsers?: boolean];

/** Asks the servers about players. */
export class PlayerLookup extends PlayerPart {
  private readonly userService = inject(ServiceTypes.User);
  private readonly configStore = inject(DomainStoreTypes.Config);
  private readonly profileStore = inject(DomainStoreTypes.Profile);

  readonly fetchUsersAndProfilesByHubixIds = async (ids: readonly number[], group?: UserGroup): Promise<void> => {
    const interval = this.configStore.getNumber('UserMatchingHubixIdsFreshnessIntervalInSec');
    await this.attempt('fetchUsersAndProfilesByHubixIds', () => this.loadPlayers(ids, group, interval));
  };

  readonly fetchUsersAndProfilesByPlids = async (...query: PlidQuery): Promise<void> => {
    await this.attempt('fetchUsersAndProfilesByPlids', () => this.findUsersByPlids(...query));
  };

  readonly findUsersByPlids = async (
    ...[accountIds, group, prune = false, includeBlockedUsers = false]: PlidQuery
  ): Promise<void> => {
    if (!(await staysFor(this.store.whenLoggedInUser))) return;
    const interval = this.configStore.getNumber('UserMatchingPlidsFreshnessIntervalInSec');
    const records = await this.userService.fetchUsersMatchingPlids(accountIds, interval, includeBlockedUsers);
    if (!this.isList('matchingPlids', records)) return;
    const users = this.store.mergeUserResponses(records, group);
    if (!(await staysFor(this.fetchUserProfiles(accountIdsOf(users))))) return;
    const ids = users.map(({ id }) => id);
    if (prune) this.store.pruneGroup(group, ids);
  };

  readonly fetchUserProfiles = async (
    accountIds: readonly number[],
    force = false,
    handAllToNative = false,
  ): Promise<readonly ProfileModel[]> => {
    const profiles = await this.profileStore.fetchProfiles(accountIds, force, handAllToNative);
    this.store.updateUserProfiles(profiles);
    return profiles;
  };

  readonly fetchUserByUsername = async (name: string): Promise<UserModel | null> =>
    (await this.attempt('fetchUserByUsername', () => this.findUserByUsername(name))) ?? null;

  readonly findUserByUsername = async (name: string): Promise<UserModel | null> => {
    if (!name) return null;
    const record = await this.userService.fetchUserByUsername(name);
    if (record !== null && !isObject(record)) throw new Error('The answer is no player');
    return this.store.mergeUserResponse(record, UserGroup.Miscellaneous);
  };

  readonly findUserByHubixId = async (id: number): Promise<UserModel | null> => {
    const [user] = await this.loadPlayers([id], UserGroup.Miscellaneous, 0);
    return user ?? null;
  };

  /** Players by their user ids, each with their profile. A failure reaches the caller. */
  async loadPlayers(
    ids: readonly number[],
    group: UserGroup | undefined,
    freshnessInterval: number,
  ): Promise<readonly UserModel[]> {
    return (await inBatches(ids, batch => this.loadBatch(batch, group, freshnessInterval))).flat();
  }

  private async loadBatch(
    ids: readonly number[],
    group: UserGroup | undefined,
    freshnessInterval: number,
  ): Promise<readonly UserModel[]> {
    const records = await this.userService.fetchUsersMatchingHubixIds(ids, freshnessInterval);
    if (!this.isList('matchingHubixIds', records)) return [];
    nativeModule<RNProfileBridge>('RNProfileBridge')?.handleMatchingHubixIdsResponse?.(records);
    const users = this.store.mergeUserResponses(records, group);
    await this.fetchUserProfiles(accountIdsOf(users));
    return users;
  }
}
