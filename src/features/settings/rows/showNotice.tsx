import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { DefaultInlineNotification } from '@/ui/notices/DefaultInlineNotification';

/** Says why a switch has slid back. */
export function showNotice(message: string): void {
  DependencyContainer.get(ScreenStoreTypes.InlineNotification).showInlineNotification({
    kind: 'answer',
    uniqueIdentifier: 'Settings',
    renderContent: () => <DefaultInlineNotification message={message} />,
    showClose: true,
  });
}
