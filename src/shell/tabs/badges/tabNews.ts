import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { NavigationRouteName } from '../../navigation/NavigationRouteName';
import { NotificationBadgeKey } from './NotificationBadgeKey';

/** What a tab has to tell. */
export interface TabNews {
  readonly badgeKey?: NotificationBadgeKey | undefined;
  /** All that carries a mark on the screen behind the tab. */
  readonly count: number;
  /** Those among them that are people who wait for the player. */
  readonly waiting?: number | undefined;
}

/** Everything is new to beginners: only their games call. None shows before the first screen is ready. Observable. */
export const areTabsQuiet = (): boolean =>
  DependencyContainer.get(DomainStoreTypes.AppLifeCycle).isColdLaunching ||
  DependencyContainer.find(DomainStoreTypes.Game)?.isBeginner === true;

/** From the store of the tab's feature, once it is there. Observable. */
export const tabNews = {
  [NavigationRouteName.Guilds](): TabNews | undefined {
    const guilds = DependencyContainer.find(ScreenStoreTypes.Guilds);
    if (!guilds) return undefined;
    const { guildAppBadgeCount: waiting, tabBadgeCount } = guilds;
    return { badgeKey: NotificationBadgeKey.Guilds, count: tabBadgeCount.value, waiting };
  },
  [NavigationRouteName.InGameEvents](): TabNews | undefined {
    const events = DependencyContainer.find(ScreenStoreTypes.InGameEvents);
    return events && { badgeKey: NotificationBadgeKey.Events, count: events.badgeCount.value };
  },
  [NavigationRouteName.Inventory](): TabNews | undefined {
    const inventory = DependencyContainer.find(ScreenStoreTypes.Inventory);
    return inventory && { count: inventory.badgeCount.value };
  },
  [NavigationRouteName.Leaderboard](): TabNews | undefined {
    const leaderboards = DependencyContainer.find(ScreenStoreTypes.RewardedLeaderboards);
    const isOn = DependencyContainer.find(DomainStoreTypes.RewardedLeaderboards)?.isEnabled;
    return isOn && leaderboards
      ? { badgeKey: NotificationBadgeKey.Leaderboard, count: leaderboards.tabBadgeCount.value }
      : undefined;
  },
  [NavigationRouteName.Social](): TabNews | undefined {
    const social = DependencyContainer.find(ScreenStoreTypes.Social);
    return social && { badgeKey: NotificationBadgeKey.Social, count: social.badgeCount.value };
  },
  [NavigationRouteName.Store](): TabNews | undefined {
    const store = DependencyContainer.find(ScreenStoreTypes.Store);
    if (!store) return undefined;
    const { value } = store.badging;
    // A word names the day's gift, which is new besides the packages.
    const count = typeof value === 'string' ? store.badgeCount + 1 : value;
    return { badgeKey: NotificationBadgeKey.Store, count };
  },
} satisfies Partial<Record<NavigationRouteName, () => TabNews | undefined>>;

/** What those hear of a tab's badge who do not see it. Observable. */
export function countTabNews(routeName: NavigationRouteName): number {
  const news = areTabsQuiet()
    ? undefined
    : (tabNews as Partial<Record<NavigationRouteName, () => TabNews | undefined>>)[routeName]?.();
  const isOn = DependencyContainer.get(ScreenStoreTypes.NotificationBadge).isBadgeEnabled(news?.badgeKey);
  return news && isOn ? Math.max(news.count, news.waiting ?? 0) : 0;
}
