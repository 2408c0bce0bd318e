import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { debugStores, type StoresOf } from '@/debug/DebugMenuStores';
import { debugNotifications, kDebugContentIdentifier } from '@/debug/tools/debugNotifications';
import { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import { QuickPlayEventLocalNotificationType } from '@/shell/notifications/local/notificationTypes';

export { DebugMenuSectionQuickPlay } from './DebugMenuSectionQuickPlay';

const tokens = {
  quickPlayEventsLeaderboardStore: DomainStoreTypes.QuickPlayEventsLeaderboard,
  quickPlayEventsStore: DomainStoreTypes.QuickPlayEvents,
  quickPlayEventsUIStore: ScreenStoreTypes.QuickPlayEvents,
};
debugStores.register(tokens);

declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}

const notices = {
  EnergyRefilled: 'energy refilled',
  EndingSoon: 'the week ends soon',
  EndOfWeek: 'the week is over',
} as const;

for (const [type, title] of Object.entries(notices)) {
  debugNotifications.register({
    title: `Quick play: ${title}`,
    request: () => ({
      identifier: {
        feature: LocalNotificationFeature.QuickPlay,
        type: QuickPlayEventLocalNotificationType[type as keyof typeof notices],
        contentIdentifier: kDebugContentIdentifier,
      },
    }),
  });
}
