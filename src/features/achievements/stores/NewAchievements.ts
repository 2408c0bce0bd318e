import { action, computed, observableRef } from 'mobx';
import { DomainStoreTypes, inject } from '@/core/container';

/** What the player has seen of them, kept on the device. */
interface SeenBadges {
  newAchievementBadgesSeenIdsList: readonly number[];
}

/** Achievements that the makers mark as new, until the player has seen them. */
export class NewAchievements {
  /** In this launch for the first time: their cards keep the mark for as long. */
  @observableRef private accessor justSeen: ReadonlySet<number> = new Set();

  constructor(
    private readonly seen: SeenBadges,
    private readonly achievementsStore = inject(DomainStoreTypes.Achievements),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {}

  @action forgetPlayer(): void {
    this.justSeen = new Set();
  }

  /** Those that the player has yet to begin. Nothing where the experiment names none. */
  @computed get newAchievementIdsThatExist(): readonly number[] | undefined {
    const ids: unknown = this.achievementsStore.optimization?.getVariable('new_achievement_ids');
    if (!Array.isArray(ids)) return undefined;
    return ids.map(Number).filter(id => this.achievementsStore.getAchievement(id)?.completedTierCount === 0);
  }

  @computed private get unseen(): readonly number[] {
    const { newAchievementBadgesSeenIdsList: seen } = this.seen;
    return this.newAchievementIdsThatExist?.filter(id => !seen.includes(id)) ?? [];
  }

  @computed private get marked(): ReadonlySet<number> {
    return new Set(this.newAchievementIdsThatExist?.filter(id => this.unseen.includes(id) || this.justSeen.has(id)));
  }

  readonly shouldShowNewAchievementBadge = (id: number): boolean => this.marked.has(id);

  get numberOfNewAchievementBadgesToShow(): number {
    return this.unseen.length;
  }

  readonly setSeenNewAchievementBadgesThisLaunch = action((): void => {
    const { unseen } = this;
    if (unseen.length === 0) return;
    this.justSeen = new Set([...this.justSeen, ...unseen]);
    this.markSeen(unseen);
  });

  /** Those that are no news, as they were there before the player. Observable. */
  readonly thereBefore = (): readonly number[] => (this.userStore.loggedInUser?.isOnFirstDay ? this.unseen : []);

  readonly markSeen = action((ids: readonly number[]): void => {
    if (ids.length === 0) return;
    this.seen.newAchievementBadgesSeenIdsList = [...this.seen.newAchievementBadgesSeenIdsList, ...ids];
  });
}
