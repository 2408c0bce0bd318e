/*
 * Registers a debug notification for each of the casual game types in the table of titles. This
 * happens as a side effect of importing the module, which also passes on the debug menu section.
 */
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { debugNotifications, kDebugContentIdentifier } from '@/debug/tools/debugNotifications';
import { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import { CasualGameLocalNotificationType } from '@/shell/notifications/local/notificationTypes';

export { DebugMenuSectionCasualGameEvent } from './DebugMenuSectionCasualGameEvent';

const { EndingSoon, FreeBonusPuzzle, FreePuzzle } = CasualGameLocalNotificationType;
const titles = {
  [FreePuzzle]: 'Casual game: free puzzle',
  [FreeBonusPuzzle]: 'Casual game: free bonus puzzle',
  [EndingSoon]: 'Casual game: ending soon',
};

for (const [type, title] of Object.entries(titles)) {
  debugNotifications.register({
    title,
    request: () => {
      // Looked up when the notification is asked for, not at import, so it names the first event
      // running by then. With none running, the debug identifier stands in for the id.
      const [event] = DependencyContainer.get(DomainStoreTypes.CasualGameEvent).runningChallenges;
      const eventId = event ? String(event.id) : kDebugContentIdentifier;
      // Under its id alone it would take the place of the event's own.
      const contentIdentifier = type === FreeBonusPuzzle ? `${eventId}::${kDebugContentIdentifier}` : eventId;
      return { identifier: { feature: LocalNotificationFeature.CasualGame, type, contentIdentifier } };
    },
  });
}
