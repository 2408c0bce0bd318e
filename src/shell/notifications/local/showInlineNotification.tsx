import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { LocalNotification } from '@/core/native/RNLocalNotifications';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { DefaultInlineNotification } from '@/ui/notices/DefaultInlineNotification';
import type { LocalNotificationConfig } from './LocalNotificationProvider';

/** Players who have the app open get a notification as a notice in it. */
export function showInlineNotification(
  { id, title, message }: LocalNotification,
  { renderInlineContent, onShowInline }: LocalNotificationConfig,
  onPress: () => unknown,
): void {
  DependencyContainer.get(ScreenStoreTypes.InlineNotification).showInlineNotification({
    kind: 'news',
    uniqueIdentifier: String(id),
    renderContent:
      renderInlineContent ??
      (() => <DefaultInlineNotification title={title || undefined} message={message || undefined} />),
    onPress,
    showClose: true,
    autoDismissTime: 5 * kSecondInMillis,
  });
  onShowInline?.();
}
