/*
 * Connects the minigame tools to the shared debug menu as a side effect of being loaded. It
 * registers three stores for the menu's handlers and one debug notification for each minigame
 * notification type. The menu section itself is merely passed on as an export.
 */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { debugStores, type StoresOf } from '@/debug/DebugMenuStores';
import { debugNotifications } from '@/debug/tools/debugNotifications';
import { MinigameEventsNotificationType } from '@/shell/notifications/local/notificationTypes';
import { noticeIdentifier } from '../notices/EventNotices';

export { DebugMenuSectionMinigameEvents } from './DebugMenuSectionMinigameEvents';

/**
 * Serves both the registration at run time and the type declaration below, so a token added here
 * reaches both.
 */
const tokens = {
  gameStore: DomainStoreTypes.Game,
  minigameEventsStore: DomainStoreTypes.MinigameEvents,
  minigameEventsUIStore: ScreenStoreTypes.MinigameEvents,
};
debugStores.register(tokens);

declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}

/** About the event of home's button. */
const kNoHours = 0;
for (const type of Object.values(MinigameEventsNotificationType)) {
  debugNotifications.register({
    title: `Minigames: ${type.replace('MinigameEvents', '')}`,
    // The event is looked up when the request is made, not at registration, so it is the current
    // one. Without an event the challenge id is 0.
    request: () => {
      const event = DependencyContainer.get(ScreenStoreTypes.MinigameEvents).hudButtonMinigameEvent;
      return { identifier: noticeIdentifier(type, event?.challengeId ?? 0, kNoHours) };
    },
  });
}
