import { action } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { mapAsArray, object, serialisable } from '@/core/model';
import { nativeModule } from '@/core/native/nativeModule';
import { isObject } from '@/core/utils/isObject';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { inBatches } from '@/net/request/inBatches';
import type { RequestFailure } from '@/net/request/RequestFailure';
import { ProfileModel, type ProfileRecord, type SavedProfile } from '../models/ProfileModel';
import type { RNProfileBridge } from '../RNProfileBridge';
import { recordBadges } from './recordBadges';
import { persistedMap, UserBasedMap, type IsPersistable } from './UserBasedMap';

const fields: readonly string[] = [
  'plid',
  'hubixId',
  'username',
  'email',
  'firstName',
  'lastName',
  'image',
  'location',
  'gender',
  'phone',
  'creationTime',
  'school',
  'privacy',
  'badges',
  'profile_frame_id',
  'age',
  'consent_for_ads',
];

class ProfileMap extends UserBasedMap<ProfileModel> {
  getOrAddProfile(accountId: number): ProfileModel {
    const known = this.get(accountId);
    if (known) return known;
    const profile = new ProfileModel();
    profile.plid = accountId;
    this.set(accountId, profile);
    return profile;
  }
}

/** Players' profiles across the maker's games, by account id. Each is also the `profile` of its `UserModel`. */
export class ProfileStore extends InjectableBase {
  @serialisable(mapAsArray(object(ProfileModel), 'plid'), { serverCopy: true }) profileMap =
    persistedMap<ProfileModel>();
  readonly profiles = new ProfileMap(this.profileMap);

  constructor(
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly networkAccountService = inject(ServiceTypes.NetworkAccount),
    private readonly configStore = inject(DomainStoreTypes.Config),
  ) {
    super(DomainStoreTypes.Profile);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
  }

  override forgetPlayer(): void {
    this.profiles.forget();
  }

  getProfile(accountId: number): ProfileModel | undefined {
    return this.profiles.get(accountId);
  }

  @action getOrAddProfile(accountId: number): ProfileModel {
    return this.profiles.getOrAddProfile(accountId);
  }

  /** Never fails: after a failure, and where equal profiles were just fetched, there are none. */
  async fetchProfiles(
    accountIds: readonly number[],
    force = false,
    handAllToNative = false,
  ): Promise<readonly ProfileModel[]> {
    return (await inBatches(accountIds, batch => this.fetchBatch(batch, force, handAllToNative))).flat();
  }

  private async fetchBatch(
    accountIds: readonly number[],
    force: boolean,
    handAllToNative: boolean,
  ): Promise<readonly ProfileModel[]> {
    const interval = force ? 0 : this.configStore.getNumber('ProfileFreshnessIntervalInSec');
    try {
      const answer = await this.networkAccountService.fetchProfiles({ fields, plids: accountIds }, interval);
      const records = Object.entries(answer?.profiles ?? {})
        .filter(([, profile]) => isObject(profile))
        .map(([accountId, profile]): ProfileRecord => ({ ...profile, plid: Number(accountId) }));
      this.handToNative(records, handAllToNative);
      return this.mergeProfileResponses(records);
    } catch (error) {
      this.loggingService.warn('ProfileStore fetchProfiles', error);
      return [];
    }
  }

  /** Saves what the player has changed. A 412 reaches the caller: it names the fields that were refused, and why. */
  async updateProfile(profile: ProfileModel, changes: ProfileRecord): Promise<SavedProfile | undefined> {
    if (Object.keys(changes).length === 0) return undefined;
    try {
      const answer = (await this.networkAccountService.updateProfile({ profile: changes })) as SavedProfile | null;
      this.takeSaved(profile, changes, answer);
      if (!answer) throw new Error('The answer is empty');
      return answer;
    } catch (error) {
      if ((error as RequestFailure).status === HttpStatusCodes.PreconditionFailed412) throw error;
      this.loggingService.error('ProfileStore updateProfile', error);
      return undefined;
    }
  }

  @action mergeProfileResponses(records: readonly ProfileRecord[]): readonly ProfileModel[] {
    return records.map(record => this.mergeProfileResponse(record));
  }

  @action mergeProfileResponse({ badges, ...record }: ProfileRecord): ProfileModel {
    const profile = this.getOrAddProfile(Number(record.plid));
    profile.update(record);
    if (isObject(badges)) {
      profile.update({ badge_count: badges.badge_count });
      recordBadges(profile, badges.latest_badges);
    }
    return profile;
  }

  setIsPersistableFilter(isPersistable: IsPersistable<ProfileModel>): void {
    this.profiles.setIsPersistableFilter(isPersistable);
  }

  @action prune(accountIds: Iterable<number>): void {
    this.profiles.prune(accountIds);
  }

  @action updateMaps(accountIds?: Iterable<number>): void {
    this.profiles.updateMaps(accountIds);
  }

  @action private takeSaved(profile: ProfileModel, changes: ProfileRecord, answer: SavedProfile | null): void {
    profile.updateWithFields(changes);
    if (answer) profile.updateWithPutResponse(answer);
  }

  /** The native part plays the bots, and shows them. */
  private handToNative(records: readonly ProfileRecord[], handAll: boolean): void {
    const bots = this.configStore.getValue('PracticePartnerBotIds').map(Number);
    const wanted = handAll ? records : records.filter(({ hubixId }) => bots.includes(Number(hubixId)));
    if (wanted.length === 0) return;
    const profiles = Object.fromEntries(wanted.map(record => [record.plid, record]));
    nativeModule<RNProfileBridge>('RNProfileBridge')?.onFetchProfiles?.({ profiles });
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    ProfileStore: ProfileStore;
  }
}
