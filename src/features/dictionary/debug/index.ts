import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { debugStores, type StoresOf } from '@/debug/DebugMenuStores';
import { kDebugContentIdentifier, debugNotifications } from '@/debug/tools/debugNotifications';
import { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import { WOTDNotificationType } from '@/shell/notifications/local/notificationTypes';
import { reminderTextOf } from '../stores/WOTDStore';

export { DebugMenuSectionDictionary } from './DebugMenuSectionDictionary';

const tokens = { wotdStore: DomainStoreTypes.WOTD };
debugStores.register(tokens);

debugNotifications.register({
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
