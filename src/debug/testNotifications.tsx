/*
 * Two made-up local notifications for trying out how they look and where a tap leads. Both come
 * from one builder, which supplies the text, the tap action and the content shown inside the app,
 * and are exported singly as well as by type.
 */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { DeepLinkAction } from '@/shell/links/vocabulary/deepLinkNames';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import type { LocalNotificationConfig } from '@/shell/notifications/local/LocalNotificationProvider';
import { DebugNotificationType } from '@/shell/notifications/local/notificationTypes';
import { DefaultInlineNotification } from '@/ui/notices/DefaultInlineNotification';
import { Avatar } from '@/ui/players/Avatar';
import { AvatarSize } from '@/ui/theme/tokens';

const toLeaderboard = { qv_action: DeepLinkAction.Navigate, qv_screen: DeepLinkScreen.Leaderboard };

const testNotification = (title: string, message: string): LocalNotificationConfig => ({
  info: () => ({ title, message }),
  // Looks the store up at the tap; if find yields none, the tap does nothing.
  action: () => DependencyContainer.find(ScreenStoreTypes.DeepLink)?.handleParameters(toLeaderboard),
  // The user is read when the avatar is drawn, not when this module loads.
  renderInlineContent: () => (
    <DefaultInlineNotification
      title={title}
      message={message}
      renderLeftDecoration={() => (
        <Avatar user={DependencyContainer.get(DomainStoreTypes.User).loggedInUser} size={AvatarSize.Small} />
      )}
    />
  ),
});

export const debugTestSimpleNotification = testNotification('Test notification', 'Tap to see the leaderboard.');
/**
 * The message speaks of five seconds, but no delay is set here: whoever schedules it has to match.
 */
export const debugTestScheduledNotification = testNotification(
  'Scheduled notification',
  'Five seconds are over: tap to see the leaderboard.',
);

/** By type. */
export const testNotifications: Readonly<Record<string, LocalNotificationConfig>> = {
  [DebugNotificationType.Simple]: debugTestSimpleNotification,
  [DebugNotificationType.Scheduled]: debugTestScheduledNotification,
};
