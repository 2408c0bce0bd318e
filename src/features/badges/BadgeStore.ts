import { action, observable, runInAction } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { insist } from '@/core/life-cycle/insist';
import { map, object, serialisable } from '@/core/model';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isObject } from '@/core/utils/isObject';
import type { ProfileModel, UserModel } from '@/features/players';
import { WhirraCommandiPubType } from '@/net/realtime/WhirraCommand';
import type { AwardedBadge } from './BadgeService';
import { type BadgeFlavor, BadgeModel, type BadgeRecord } from './models/BadgeModel';

/** Every badge that the app has heard of. Players' profiles know by its id who has it, and since when. */
export class BadgeStore extends InjectableBase {
  @serialisable(map(object(BadgeModel), Number), { serverCopy: true }) @observable accessor badgeMap = new Map<
    number,
    BadgeModel
  >();
  readonly badgeFlavor: BadgeFlavor;

  constructor(
    private readonly badgeService = inject(ServiceTypes.Badge),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly whirraService = inject(ServiceTypes.Whirra),
  ) {
    super(DomainStoreTypes.Badge);
    this.badgeFlavor = {
      get badgeBaseImageUrl() {
        return configStore.getString('BadgeBaseImageUrl');
      },
    };
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    const told = this.badgeMap;
    await this.localStorageService.hydrate(this.name, this);
    // Some answers are quicker than the device's storage, and newer.
    if (told !== this.badgeMap) runInAction(() => told.forEach((badge, id) => this.badgeMap.set(id, badge)));
    for (const badge of this.badgeMap.values()) badge.flavor = this.badgeFlavor;
    this.whirraService.registeriPubListener({
      object: this,
      type: WhirraCommandiPubType.hubixChallengeProgress,
      afterGap: () => this.userStore.loggedInUser && this.load(this.userStore.loggedInUser, 0),
    });
    // The first answers about the player have come before this store.
    this.follow('player', () => this.userStore.loggedInUser?.profile && this.userStore.loggedInUser.id, this.fetchOwn);
  }

  /** Never fails: the player's profile then stays as it is. */
  async fetchBadgesForUser(user: UserModel): Promise<void> {
    await this.load(user).catch(this.logFailure);
  }

  private async load(
    user: UserModel,
    interval = this.configStore.getNumber('BadgesFreshnessIntervalInSec'),
  ): Promise<void> {
    const answer = await this.badgeService.fetchBadgesForUser(user.id, interval);
    if (answer && user.profile) this.mergeBadgeUserData(user.profile, answer.badges);
  }

  private readonly fetchOwn = (id: number | undefined): void => {
    const { loggedInUser } = this.userStore;
    if (!id || !loggedInUser) return;
    void insist(() => this.load(loggedInUser), { onFailure: this.logFailure });
  };

  private readonly logFailure = (error: unknown): void =>
    this.loggingService.warn('BadgeStore fetchBadgesForUser', error);

  /** Records a list of badges, as servers send it, on the profile of their owner. */
  @action mergeBadgeUserData(profile: ProfileModel, badges: unknown): void {
    if (!Array.isArray(badges)) return;
    for (const badge of badges as AwardedBadge[]) {
      if (!isObject(badge) || !(Number(badge.badge_id) > 0)) continue;
      const { inventory_item: item, ...record } = badge;
      this.updateBadgeForProfile(profile, record, item?.awarded_at ?? '');
    }
  }

  /** `awardedAt` is in ISO form. */
  @action updateBadgeForProfile(profile: ProfileModel, badge: BadgeRecord, awardedAt: string): void {
    profile.updateBadgeUserData(this.updateBadge(badge), awardedAt);
  }

  /** For badges that have just been won. */
  @action award(badges: readonly BadgeRecord[]): void {
    const profile = this.userStore.loggedInUser?.profile;
    for (const badge of profile ? badges : []) {
      this.updateBadgeForProfile(profile!, badge, TimeUtils.serverDateString);
    }
  }

  /** Takes over what a record says of a badge, and answers its one model. */
  @action updateBadge(record: BadgeRecord): BadgeModel {
    const id = Number(record.badge_id);
    let badge = this.badgeMap.get(id);
    if (!badge) {
      badge = new BadgeModel();
      badge.flavor = this.badgeFlavor;
      this.badgeMap.set(id, badge);
    }
    badge.update({ ...record, badge_id: id });
    return badge;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    BadgeStore: BadgeStore;
  }
}
