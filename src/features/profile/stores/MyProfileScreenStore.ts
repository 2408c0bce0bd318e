import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes } from '@/core/container';
import { ExplainedNumberValueFactory } from '@/core/explained/ExplainedNumberValueFactory';
import type { ExplainedValue } from '@/core/explained/ExplainedValue';
import { profileNews, type ProfileNews } from '../slots';
import { TimeFrame } from '../TimeFrame';

const newsAbout = (about: ProfileNews['about']) =>
  profileNews
    .all()
    .filter(news => news.about === about)
    .map(({ count, explanation }) => ({ value: count(), explanation }));

function sumOf(about: ProfileNews['about']): ExplainedValue<number> {
  const sum = new ExplainedNumberValueFactory();
  for (const addend of newsAbout(about)) sum.addValue(addend);
  return sum.create();
}

/** Brings what the player's own profile shows, and counts what is new behind it. */
export class MyProfileScreenStore extends InjectableBase {
  readonly selectedTimeFrame = TimeFrame.AllTime;

  constructor(
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly playerStatsStore = inject(DomainStoreTypes.Stats),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {
    super(ScreenStoreTypes.MyProfile);
    this.awaitDependenciesAndInit();
  }

  /** A failure reaches the caller. */
  async fetchCurrentUserStatsAndProfile(): Promise<void> {
    await this.whenInitialized;
    await this.userStore.whenLoggedInUser;
    const { loggedInUser } = this.userStore;
    if (!loggedInUser) return;
    const { id, vantrel_account_id: accountId } = loggedInUser;
    const opponents = this.gameStore.getOpponents(game => !game.isHiddenByUser);
    await Promise.all([
      this.playerStatsStore.fetchUserStats([id]),
      this.userStore.fetchUserProfiles([accountId]),
      this.playerStatsStore.fetchUserRivalriesStats(opponents),
    ]);
  }

  /**
   * On the player's picture at the top of home: with whom they could play. What is new in their inventory is counted there.
   * Everything is new to newcomers: they are told of none of it.
   */
  get hudAvatarBadge(): ExplainedValue<number> {
    const sum = new ExplainedNumberValueFactory();
    if (!this.gameStore.firstWeek.hasMet('FriendsBadge')) return sum.create();
    sum.addValue({ value: sumOf('Friends').value, explanation: 'Badges from New and Returned Friends' });
    return sum.create();
  }

  /** On the bar of pages at the top of home, by the same rule. */
  get hudAchievementsBadgeCount(): number {
    return this.gameStore.firstWeek.hasMet('FriendsBadge') ? this.profileCellBadgeCount.value : 0;
  }

  /** 1 when there is anything new. */
  get yourInfoBadgeCount(): ExplainedValue<number> {
    const sum = new ExplainedNumberValueFactory();
    sum.addBooleanNumValue(newsAbout('Achievements'));
    return sum.create();
  }

  get inventoryBadgeCount(): ExplainedValue<number> {
    return sumOf('Inventory');
  }

  get profileCellBadgeCount(): ExplainedValue<number> {
    return sumOf('Achievements');
  }

  get friendsBadgeCount(): number {
    return sumOf('Friends').value;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    MyProfileScreenStore: MyProfileScreenStore;
  }
}
