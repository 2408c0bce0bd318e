import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { NavigationRouteName } from '../../navigation/NavigationRouteName';
import { NotificationBadgeKey } from './NotificationBadgeKey';
import { TabAnimatedBadge } from './TabAnimatedBadge';
import { TabCount } from './TabCount';
import { areTabsQuiet, tabNews, type TabNews } from './tabNews';
import { TabTextBadge } from './TabTextBadge';

const draw = (news: TabNews): ReactNode => <TabCount {...news} />;

const tabBadge = (routeName: keyof typeof tabNews, render = draw) =>
  observer(function ScreenTabBadge() {
    const news = areTabsQuiet() ? undefined : tabNews[routeName]();
    return news ? render(news) : null;
  });

export const GuildsScreenTabBadge = tabBadge(NavigationRouteName.Guilds);
export const InventoryScreenTabBadge = tabBadge(NavigationRouteName.Inventory);
export const LeaderboardScreenTabBadge = tabBadge(NavigationRouteName.Leaderboard);
export const SocialScreenTabBadge = tabBadge(NavigationRouteName.Social);

export const InGameEventsScreenTabBadge = tabBadge(NavigationRouteName.InGameEvents, news => {
  const events = DependencyContainer.find(ScreenStoreTypes.InGameEvents);
  return (
    events && (
      <TabAnimatedBadge
        news={news}
        badgeText={events.badgeText}
        shouldAnimate={events.shouldAnimateBadge}
        onAnimationComplete={() => events.acknowledgeBadgeAnimation()}
      />
    )
  );
});

export const StoreScreenTabBadge = tabBadge(NavigationRouteName.Store, news => {
  const value = DependencyContainer.find(ScreenStoreTypes.Store)?.badging.value;
  const areWordsOn = DependencyContainer.get(ScreenStoreTypes.NotificationBadge).isBadgeEnabled(
    NotificationBadgeKey.StoreText,
  );
  return typeof value === 'string' && areWordsOn ? (
    <TabTextBadge badgeKey={NotificationBadgeKey.StoreText} displayText={value} />
  ) : (
    draw(news)
  );
});
