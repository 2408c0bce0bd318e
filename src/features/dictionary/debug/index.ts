import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { registerDebugStores, type StoresOf } from '@/debug/DebugMenuStores';
import { kDebugContentIdentifier, registerDebugNotifications } from '@/debug/tools/debugNotifications';
import { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import { WOTDNotificationType } from '@/shell/notifications/local/notificationTypes';
import { reminderTextOf } from '../stores/WOTDStore';

export { DebugMenuSectionDictionary } from './DebugMenuSectionDictionary';

const tokens = { wotdStore: DomainStoreTypes.WOTD, settingsStore: DomainStoreTypes.Settings };
registerDebugStores(tokens);

registerDebugNotifications({
  title: 'Word of the day',
  request: () => ({
    identifier: {
      feature: LocalNotificationFeature.WOTD,
      type: WOTDNotificationType.TodaysWord,
      contentIdentifier: kDebugContentIdentifier,
    },
    text: { message: reminderTextOf(DependencyContainer.get(DomainStoreTypes.WOTD).word) },
  }),
});

declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}
