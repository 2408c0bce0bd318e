/*
 * Describes the local notification for the end of a leaderboard week: its words, what a tap does
 * and how it looks inside the app. Its parts are functions that ask the container when they run,
 * so words and tier follow the state of that moment. A tap hands navigation to the deep-link store
 * and then reports the click; an inline showing is reported with the route the player is on.
 */
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { DeepLinkAction } from '@/shell/links/vocabulary/deepLinkNames';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import type { LocalNotificationConfig } from '@/shell/notifications/local/LocalNotificationProvider';
import { DefaultInlineNotification } from '@/ui/notices/DefaultInlineNotification';
import { RewardedLeaderboardsTaxonomy } from '../taxonomy/RewardedLeaderboardsTaxonomy';
import '../texts/leaderboardTexts';

const store = () => DependencyContainer.get(DomainStoreTypes.RewardedLeaderboards);

/**
 * Chosen anew at each call, so a change of the rewards setting reaches the next notice.
 */
const info = () => ({
  title: loc('rewarded_leaderboards_eow_notification_title'),
  message: loc(
    store().isRewardsEnabled
      ? 'rewarded_leaderboards_eow_rewards_notification_message'
      : 'rewarded_leaderboards_eow_notification_message',
  ),
});

/** Tells players who may be away that the week is over. */
export const endOfWeekNotice: LocalNotificationConfig = {
  info,
  action: () => {
    void DependencyContainer.get(ScreenStoreTypes.DeepLink).handleParameters({
      qv_action: DeepLinkAction.Navigate,
      qv_screen: DeepLinkScreen.Leaderboard,
      qv_user_authentication_not_required: true,
      qv_wait_for_optimizations: true,
    });
    // Reported without waiting for the navigation; the tier is undefined where there is no
    // previous board.
    RewardedLeaderboardsTaxonomy.trackEOWNotifClick(store().previousLeaderboard?.tier);
  },
  onShowInline: () =>
    RewardedLeaderboardsTaxonomy.trackEOWInlineNotificationViewed(
      DependencyContainer.get(ServiceTypes.Navigation).currentRoute,
    ),
  renderInlineContent: () => (
    <DefaultInlineNotification
      {...info()}
      renderLeftDecoration={() => <Image source={Images.icon_medal_gold} resizeMode="contain" style={styles.medal} />}
    />
  ),
};

const styles = StyleSheet.create({ medal: { alignSelf: 'center', width: 50, height: 42 } });
