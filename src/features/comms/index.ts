import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { debugSections } from '@/debug/debugSections';
import { CommsChannelScreenOptions } from '@/shell/headers/eventScreenOptions';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { type ScreenOptions, routes } from '@/shell/navigation/routes';
import { configDefaults } from './configDefaults';
import { registerDialogs } from './dialogs/registerDialogs';
import { experimentDefaults } from './experimentDefaults';
import { registerPromotions } from './registerPromotions';
import { CommsChannelScreenStore } from './stores/CommsChannelScreenStore';
import { CommsChannelStore } from './stores/CommsChannelStore';

export type { InAppDialogConfig } from './dialogs/InAppDialogConfig';

const { CommsChannel, LoggedIn, Modals } = NavigationRouteName;

/** Most pages begin with their picture: a header has only the page that gives it a text. */
const options: ScreenOptions = screen =>
  (screen.route.params as { readonly headerText?: string } | undefined)?.headerText === undefined
    ? { headerShown: false }
    : { ...CommsChannelScreenOptions(screen), headerShown: true };

const load = () => import('./page/CommsChannelScreen');

/** What the makers have to tell: promotions in the carousel, pages of news, dialogs. */
export function registerComms(): void {
  configRegistry.register(configDefaults);
  experimentRegistry.register(experimentDefaults);
  debugSections.register(() => import('./debug'));
  DependencyContainer.bind(DomainStoreTypes.CommsChannel, CommsChannelStore).bind(
    ScreenStoreTypes.Comms,
    CommsChannelScreenStore,
  );
  routes.register(LoggedIn, { [CommsChannel]: { load, options } });
  // A tablet has the whole screen for it.
  routes.register(Modals, { [CommsChannel]: { load, options } });
  registerPromotions();
  registerDialogs();
}
