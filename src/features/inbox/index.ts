import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { debugSections } from '@/debug/debugSections';
import { hudButton, pullToRefreshTasks, sectionsOutsideCarousel } from '@/features/games-list';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { featurePart } from '@/ui/featurePart';
import { configDefaults } from './configDefaults';
import { InboxScreenStore } from './stores/InboxScreenStore';
import { InboxStore } from './stores/InboxStore';

export type { InboxMessageRecord } from './models/InboxMessageRecord';
export { InboxMessageImageKey, InboxMessageType, kInboxTilesetPrefix } from './models/inboxNames';

const InboxButton = featurePart('InboxButton', () => import('./screens/InboxButton'));

/** Messages to the player, and what runs at present. */
export function registerInbox(): void {
  configRegistry.register(configDefaults);
  DependencyContainer.bind(DomainStoreTypes.Inbox, InboxStore).bind(ScreenStoreTypes.Inbox, InboxScreenStore);
  debugSections.register(() => import('./debug'));
  routes.register(NavigationRouteName.LoggedIn, {
    [NavigationRouteName.Inbox]: {
      load: () => import('./screens/InboxScreen'),
      options: () => ({ headerShown: false }),
    },
  });
  const inboxStore = () => DependencyContainer.get(DomainStoreTypes.Inbox);
  hudButton.register({ isShown: () => inboxStore().enabled, Button: InboxButton });
  sectionsOutsideCarousel.register(() => inboxStore().sectionsToRemoveFromFeatureCarousel);
  pullToRefreshTasks.register(() => inboxStore().fetchMessages());
}
