import { action } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { takeFields } from '@/core/model';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { isObject } from '@/core/utils/isObject';
import type { ProfileModel } from '../models/ProfileModel';
import { SourceType } from '../models/SourceType';
import type { UserGroup } from '../models/UserGroup';
import type { UserModel } from '../models/UserModel';
import { copiedUserFields, type ByGame, type UserRecord } from '../models/UserRecord';
import type { PlayerGroups } from './PlayerGroups';
import type { UserStore } from './UserStore';

const ofThisGame = <Value>(byGame: ByGame<Value> | null | undefined): Value | undefined =>
  isObject(byGame) ? (byGame as ByGame<Value>)[AppInfoService.gameType()] : undefined;

/** Merges the servers' records into the players that the app knows. */
export class PlayerRecords {
  constructor(
    private readonly store: UserStore,
    private readonly groups: PlayerGroups,
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly presenceStore = inject(DomainStoreTypes.Presence),
    private readonly profileStore = inject(DomainStoreTypes.Profile),
  ) {}

  readonly mergeUserResponses = action((records: unknown, group?: UserGroup): readonly UserModel[] => {
    if (!Array.isArray(records)) return [];
    const all = records as readonly (UserRecord | null | undefined)[];
    const users = all
      .filter(record => record?.id !== 0)
      .flatMap(record => {
        const user = this.merge(record, group);
        if (!user) this.logUnmergeable(all, group);
        return user ?? [];
      });
    this.groups.decideWhatIsKept(users);
    return users;
  });

  readonly mergeUserResponse = action((record: UserRecord | null | undefined, group?: UserGroup): UserModel | null => {
    const user = this.merge(record, group);
    if (user) this.groups.decideWhatIsKept([user]);
    return user;
  });

  readonly updateUserProfiles = action((profiles: readonly ProfileModel[]): void => {
    const users = profiles.flatMap(profile => {
      const user = this.store.getUser(profile.hubixId);
      if (!user) return [];
      user.updateProfile(profile);
      if (profile.username) user.name = profile.username;
      return user;
    });
    this.groups.decideWhatIsKept(users);
  });

  private merge(record: UserRecord | null | undefined, group: UserGroup | undefined): UserModel | null {
    const id = isObject(record) ? Number(record.id) : Number.NaN;
    if (!record || !(id > 0)) return null;
    const user = this.groups.hold(id, group);
    user.id = id;
    takeFields(user, record, copiedUserFields);
    this.mergeGameFields(user, record);
    const { last_played_time: seconds, fb_uid_string, fb_id } = record;
    if (Number(seconds) > 0) this.presenceStore.updateLastOnlineTime(id, Number(seconds) * kSecondInMillis);
    const facebookId = String(fb_uid_string || (fb_id ?? ''));
    if (facebookId && this.loginStore.isLoggedInToFacebook) user.updateFacebookUser({ id: facebookId });
    const accountId = Number(record.vantrel_account_id);
    if (accountId > 0) this.mergeAccount(user, accountId, record);
    if (user.isPracticePartnerBot) user.source_set = SourceType.PlaysBackQuickly;
    return user;
  }

  private mergeGameFields(user: UserModel, record: UserRecord): void {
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
    if (user.isCurrentUser) user.vantrel_account_id = accountId;
    else this.store.users.setAccountId(user, accountId);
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

  private logUnmergeable(records: readonly (UserRecord | null | undefined)[], userGroup?: UserGroup): void {
    const userIds = records.map(record => String(record ? record.id : null)).join();
    const tag = 'UserStore failed to update users from userResponses';
    this.loggingService.error(tag, JSON.stringify({ userGroup, userIds }));
  }
}
