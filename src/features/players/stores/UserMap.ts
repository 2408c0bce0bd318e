import { observable } from 'mobx';
import type { UserFlavor } from '../models/UserFlavor';
import type { UserGroup } from '../models/UserGroup';
import { UserModel } from '../models/UserModel';
import { UserBasedMap } from './UserBasedMap';

/** All players that the app knows but the signed-in one, and for what it needs each. */
export class UserMap extends UserBasedMap<UserModel> {
  readonly byAccountId = observable.map<number, UserModel>({}, { deep: false });
  private flavor: UserFlavor | undefined;

  get ids(): readonly number[] {
    return [...this.keys()];
  }

  getOrAddUser(id: number): UserModel {
    const known = this.get(id);
    if (known) return known;
    const user = new UserModel();
    user.id = id;
    user.flavor = this.flavor;
    this.set(id, user);
    return user;
  }

  setAccountId(user: UserModel, accountId: number): void {
    if (user.vantrel_account_id !== accountId) this.byAccountId.delete(user.vantrel_account_id);
    user.vantrel_account_id = accountId;
    this.byAccountId.set(accountId, user);
  }

  addUserToGroup(user: UserModel, group: UserGroup): void {
    if (!user.userGroups.has(group)) user.userGroups = new Set(user.userGroups).add(group);
  }

  /** Takes the group away from all players but these. Players without any group left are forgotten. */
  pruneGroup(group: UserGroup, ids: Iterable<number>): void {
    const wanted = new Set(ids);
    const leaving = [...this.values()].filter(({ id, userGroups }) => userGroups.has(group) && !wanted.has(id));
    for (const user of leaving) {
      user.userGroups = new Set([...user.userGroups].filter(other => other !== group));
      if (user.userGroups.size === 0) this.delete(user.id);
    }
  }

  override delete(id: number): void {
    const accountId = this.get(id)?.vantrel_account_id;
    if (accountId) this.byAccountId.delete(accountId);
    super.delete(id);
  }

  override forget(): void {
    super.forget();
    this.byAccountId.clear();
  }

  /** Called when the players of the last launch are back. */
  setFlavor(flavor: UserFlavor): void {
    this.flavor = flavor;
    for (const user of this.values()) {
      user.flavor = flavor;
      if (user.vantrel_account_id) this.byAccountId.set(user.vantrel_account_id, user);
    }
  }
}
