import { action, computed, observable, observableRef, runInAction } from 'mobx';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { serialisable } from '@/core/model';
import { LocUtils } from '@/core/text/LocUtils';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { ChallengeModel } from '@/features/challenges';
import { type ProfileModel, UserGroup, type UserModel } from '@/features/players';
import { BadgeCaseTaxonomy } from './BadgeCaseTaxonomy';
import { type BadgeFilter, badgeTypesOf } from './BadgeFilter';

export type AwardedBadgeModel = ProfileModel['allBadges'][number];

export const kBadgeColumns = 3;
/** Empty ones too. */
const kFewestSlots = 12;

const timeOf = ({ awarded_at }: AwardedBadgeModel): number => Date.parse(awarded_at) || 0;

/** The player whose badges are on show, and which of the player's own are new to them. */
export class BadgeCaseScreenStore extends InjectableBase {
  @observableRef accessor currentUser: UserModel | undefined;
  /** Without one the case shows all. */
  @observable accessor selectedFilter: BadgeFilter | undefined;
  /** When the player last saw their badges, on the server's clock, in milliseconds. */
  @serialisable() @observable accessor lastShownDate = 0;
  /** The same as it was before this visit. */
  @observable private accessor shownBefore = 0;

  constructor(
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly badgeStore = inject(DomainStoreTypes.Badge),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
  ) {
    super(ScreenStoreTypes.BadgeCase);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
  }

  @action override forgetPlayer(): void {
    this.currentUser = undefined;
    this.selectedFilter = undefined;
    this.shownBefore = 0;
  }

  // What the case shows

  get isLoggedInUser(): boolean {
    return this.currentUser !== undefined && this.currentUser === this.userStore.loggedInUser;
  }

  get showEmptyCase(): boolean {
    return !this.currentUser?.profile?.badgeUserData.size;
  }

  @computed get filteredBadgeList(): readonly AwardedBadgeModel[] {
    const { selectedFilter } = this;
    const badges = (this.initialized && this.currentUser?.profile?.allBadges) || [];
    if (!selectedFilter) return badges;
    return badges.filter(({ badge }) => badge?.type && badgeTypesOf[selectedFilter].includes(badge.type));
  }

  get selectedBadgesSize(): number {
    return this.filteredBadgeList.length;
  }

  /** With empty slots, which also fill the last row. */
  @computed get selectedBadges(): readonly (AwardedBadgeModel | null)[] {
    const rows = Math.ceil(Math.max(kFewestSlots, this.selectedBadgesSize) / kBadgeColumns);
    const empty = rows * kBadgeColumns - this.selectedBadgesSize;
    return [...this.filteredBadgeList, ...Array.from({ length: empty }, () => null)];
  }

  isNew(badge: AwardedBadgeModel): boolean {
    return this.isLoggedInUser && timeOf(badge) > Math.max(this.shownBefore, this.newSince);
  }

  // What is new

  /** Older goods are no news on a device that has never shown them. */
  private get newSince(): number {
    return this.configStore.getNumber('InventoryNewSince');
  }

  @computed get newBadgesSinceLastVisit(): readonly AwardedBadgeModel[] {
    const seen = Math.max(this.lastShownDate, this.newSince);
    const badges = this.userStore.loggedInUser?.profile?.allBadges ?? [];
    const firstOld = badges.findIndex(badge => timeOf(badge) <= seen);
    return firstOld < 0 ? badges : badges.slice(0, firstOld);
  }

  /** The player's own badges are seen. */
  @action markDialogShown(): void {
    this.lastShownDate = TimeUtils.serverTime;
  }

  @action resetDialogShownDate(): void {
    this.lastShownDate = this.shownBefore = 0;
  }

  /** The running challenges that bring a badge. Their texts are there in English alone. */
  @computed get challengeCarouselItems(): readonly ChallengeModel[] {
    if (!this.initialized || !LocUtils.isEnglishLocale()) return [];
    const running = [
      DependencyContainer.find(DomainStoreTypes.Challenges)?.currentWeeklyChallenge,
      DependencyContainer.find(DomainStoreTypes.SoloChallenge)?.currentChallengeSequence?.challengeModel,
      DependencyContainer.find(DomainStoreTypes.DooberEventsChallenge)?.currentChallenge?.challengeModel,
    ];
    return running.flatMap(challenge => (challenge?.rewards.badges.length ? challenge : []));
  }

  // What the player does

  /** Opens somebody's case. It shows what is known, and settles when the rest has come, or cannot be had. */
  async open(userId: number): Promise<void> {
    const isSamePlayer = samePlayer();
    runInAction(() => (this.shownBefore = this.lastShownDate));
    this.resetFilter();
    if (!this.userStore.getUser(userId)?.profile) {
      await this.userStore.fetchUsersAndProfilesByHubixIds([userId], UserGroup.Miscellaneous);
    }
    const user = this.userStore.getUser(userId);
    if (!isSamePlayer() || !user) return;
    await this.initScreenStoreWithUser(user);
    if (this.isLoggedInUser) this.markDialogShown();
    const isLacking = this.lacksBadges(user);
    if (!isLacking && !this.isLoggedInUser) return;
    const fetched = this.badgeStore.fetchBadgesForUser(user);
    if (isLacking) await fetched;
  }

  /** Profiles bring the newest alone, and may have come before anybody knew what they look like. */
  private lacksBadges({ profile }: UserModel): boolean {
    const badges = profile?.allBadges ?? [];
    return badges.length !== profile?.badge_count || badges.some(({ badge }) => !badge);
  }

  async initScreenStoreWithUser(user: UserModel | undefined): Promise<void> {
    runInAction(() => (this.currentUser = user));
    await this.whenInitialized;
    if (this.isLoggedInUser) BadgeCaseTaxonomy.trackViewBadgeCase(this.selectedBadgesSize);
    else if (user) BadgeCaseTaxonomy.trackViewOpponentBadgeCase(user.id);
  }

  @action selectFilter(filter: BadgeFilter): void {
    if (filter === this.selectedFilter) return;
    this.selectedFilter = filter;
    BadgeCaseTaxonomy.trackFilterOptionSelected(filter);
  }

  @action resetFilter(): void {
    this.selectedFilter = undefined;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    BadgeCaseScreenStore: BadgeCaseScreenStore;
  }
}
