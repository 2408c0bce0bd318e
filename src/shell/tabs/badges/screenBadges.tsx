import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { NotificationBadgeKey } from './NotificationBadgeKey';
import { TabAnimatedBadge } from './TabAnimatedBadge';
import { TabCount } from './TabCount';
import { TabTextBadge } from './TabTextBadge';

/** Everything is new to beginners: only their games call. */
const isQuiet = (): boolean =>
  DependencyContainer.get(DomainStoreTypes.AppLifeCycle).isColdLaunching ||
  DependencyContainer.find(DomainStoreTypes.Game)?.isBeginner === true;

/** A tab's badge, from the store of the tab's feature. None shows before the first screen is ready. */
const tabBadge = (render: () => ReactNode) => observer(() => (isQuiet() ? null : render()));

export const GuildsScreenTabBadge = tabBadge(() => {
  const guilds = DependencyContainer.find(ScreenStoreTypes.Guilds);
  return guilds && <TabCount badgeKey={NotificationBadgeKey.Guilds} value={guilds.tabBadgeCount.value} />;
});

export const InGameEventsScreenTabBadge = tabBadge(() => {
  const events = DependencyContainer.find(ScreenStoreTypes.InGameEvents);
  return (
    events && (
      <TabAnimatedBadge
        badgeCount={events.badgeCount.value}
        badgeText={events.badgeText}
        badgeKey={NotificationBadgeKey.Events}
        shouldAnimate={events.shouldAnimateBadge}
        onAnimationComplete={() => events.acknowledgeBadgeAnimation()}
      />
    )
  );
});

export const InventoryScreenTabBadge = tabBadge(() => {
  const count = DependencyContainer.find(ScreenStoreTypes.Inventory)?.badgeCount.value ?? 0;
  return count > 0 && <TabCount value={count} />;
});

export const LeaderboardScreenTabBadge = tabBadge(() => {
  if (!DependencyContainer.find(DomainStoreTypes.RewardedLeaderboards)?.isEnabled) return null;
  const leaderboards = DependencyContainer.find(ScreenStoreTypes.RewardedLeaderboards);
  return (
    leaderboards && <TabCount badgeKey={NotificationBadgeKey.Leaderboard} value={leaderboards.tabBadgeCount.value} />
  );
});

export const SocialScreenTabBadge = tabBadge(() => {
  const social = DependencyContainer.find(ScreenStoreTypes.Social);
  return social && <TabCount badgeKey={NotificationBadgeKey.Social} value={social.badgeCount.value} />;
});

export const StoreScreenTabBadge = tabBadge(() => {
  const news = DependencyContainer.find(ScreenStoreTypes.Store)?.badging.value;
  if (news === undefined) return null;
  return typeof news === 'string' ? (
    <TabTextBadge badgeKey={NotificationBadgeKey.StoreText} displayText={news} />
  ) : (
    <TabCount badgeKey={NotificationBadgeKey.Store} value={news} />
  );
});
