import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { debugStores, type StoresOf } from '@/debug/DebugMenuStores';
import { debugNotifications, kDebugContentIdentifier } from '@/debug/tools/debugNotifications';
import { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import { RewardedLeaderboardNotificationType } from '@/shell/notifications/local/notificationTypes';

export { DebugMenuSectionHubixLeaderboard } from './DebugMenuSectionHubixLeaderboard';
export { DebugMenuSectionRewardedLeaderboards } from './DebugMenuSectionRewardedLeaderboards';

const tokens = {
  hubixLeaderboardUIStore: ScreenStoreTypes.HubixLeaderboard,
  rewardedLeaderboardsStore: DomainStoreTypes.RewardedLeaderboards,
  rewardedLeaderboardsUIStore: ScreenStoreTypes.RewardedLeaderboards,
};
debugStores.register(tokens);

declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}

debugNotifications.register({
  title: 'Rewarded leaderboard: the week is over',
  request: () => ({
    identifier: {
      feature: LocalNotificationFeature.RewardedLeaderboard,
      type: RewardedLeaderboardNotificationType.EndOfWeek,
      contentIdentifier: kDebugContentIdentifier,
    },
  }),
});
