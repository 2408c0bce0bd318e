import { action } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { persistableUserGroupsAlways, persistableUserGroupsIfActive, UserGroup } from '../models/UserGroup';
import type { UserModel } from '../models/UserModel';
import type { UserStore } from './UserStore';

/** Knows why each player is held, and who is kept on the device. */
export class PlayerGroups {
  constructor(
    private readonly store: UserStore,
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly presenceStore = inject(DomainStoreTypes.Presence),
    private readonly profileStore = inject(DomainStoreTypes.Profile),
    private readonly playerStatsStore = inject(DomainStoreTypes.Stats),
  ) {}

  /**
   * Profiles, statistics and presence are kept on the device only for players that are kept there and are not blocked.
   */
  installFilters(): void {
    const { store } = this;
    const isKept = (user: UserModel | undefined) =>
      user !== undefined && !user.isBlockedUser && this.isUserPersistable(user);
    store.users.setIsPersistableFilter((_id, user) => this.isUserPersistable(user));
    this.profileStore.setIsPersistableFilter((_accountId, { hubixId }) => isKept(store.getUser(hubixId)));
    this.playerStatsStore.setIsPersistableFilter(userId => isKept(store.getUser(userId)));
    this.presenceStore.setIsPersistableFilter((_id, { userId }) => isKept(store.getUser(userId)));
  }

  readonly getOrAddUser = action((id: number, group?: UserGroup): UserModel => {
    const known = this.store.getUser(id);
    if (known && (group === undefined || known.isCurrentUser || known.userGroups.has(group))) return known;
    const user = this.hold(id, group);
    this.decideWhatIsKept([user]);
    return user;
  });

  readonly getOrAddUsers = action((ids: readonly number[], group?: UserGroup): readonly UserModel[] => {
    const users = ids.map(id => this.hold(id, group));
    this.decideWhatIsKept(users);
    return users;
  });

  readonly pruneGroup = action((group: UserGroup, ids: Iterable<number>): void => {
    const { currentUser, currentUserId, users } = this.store;
    users.pruneGroup(group, ids);
    const held = [currentUser, ...users.values()];
    const heldIds = [...users.keys(), currentUserId ?? 0];
    this.profileStore.prune(held.map(user => user.vantrel_account_id));
    this.presenceStore.prune(heldIds);
    this.playerStatsStore.prune(heldIds);
    this.decideWhatIsKept();
  });

  readonly handleBlockedList = action((answer: { blocked_users?: unknown }): void => {
    if (!Array.isArray(answer.blocked_users)) return;
    const ids = answer.blocked_users.map(Number);
    this.getOrAddUsers(ids, UserGroup.BlockedUser);
    this.pruneGroup(UserGroup.BlockedUser, ids);
  });

  /** `decideWhatIsKept` has to follow. */
  hold(id: number, group: UserGroup | undefined): UserModel {
    const { currentUser, currentUserId, users } = this.store;
    if (id === currentUserId) return currentUser;
    const user = users.getOrAddUser(id);
    if (group !== undefined) users.addUserToGroup(user, group);
    return user;
  }

  /** Called for players whose groups have changed or of whom more is known, or for all. */
  decideWhatIsKept(users?: readonly UserModel[]): void {
    const ids = users?.map(({ id }) => id);
    this.store.users.updateMaps(ids);
    this.playerStatsStore.updateMaps(ids);
    this.profileStore.updateMaps(users?.map(user => user.vantrel_account_id));
    this.presenceStore.updateMaps(ids);
  }

  /** How many players are held for each reason. */
  leaveBreadcrumb(): void {
    const counts = new Map<UserGroup, number>();
    for (const group of [...this.store.users.values()].flatMap(user => [...user.userGroups])) {
      counts.set(group, (counts.get(group) ?? 0) + 1);
    }
    const users = [...counts].map(([group, count]) => `${UserGroup[group]}: ${count}`).join('\n');
    this.loggingService.leaveBreadcrumb('UserStore hydration', { users });
  }

  private isUserPersistable(user: UserModel): boolean {
    if (user.isCurrentUser || user.isBot) return true;
    const isInOneOf = (groups: readonly UserGroup[]) => groups.some(group => user.userGroups.has(group));
    if (isInOneOf(persistableUserGroupsAlways)) return true;
    return isInOneOf(persistableUserGroupsIfActive) && this.presenceStore.isActive(user.id);
  }
}
