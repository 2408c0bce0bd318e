import { registerConfigDefaults } from '@/core/config/ConfigDefaults';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { TabbedProfileScreenOptions } from '@/shell/headers/profileScreenOptions';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { registerRoutes } from '@/shell/navigation/registerRoutes';
import { comingTabs } from './comingFeatures';
import { configDefaults } from './configDefaults';
import { GuildsStore } from './GuildsStore';
import { InGameEventsUIStore } from './InGameEventsUIStore';

const load = () => import('./ComingSoonScreen');

/** The tabs and the profile as long as their features are still to come. A feature's own registration takes its place. */
export function registerHomePlaceholders(): void {
  registerConfigDefaults(configDefaults);
  DependencyContainer.bind(DomainStoreTypes.Guilds, GuildsStore).bind(
    ScreenStoreTypes.InGameEvents,
    InGameEventsUIStore,
  );
  const tabs = Object.keys(comingTabs).map(tab => [tab, { load }]);
  registerRoutes(NavigationRouteName.Home, Object.fromEntries(tabs));
  registerRoutes(NavigationRouteName.LoggedIn, {
    [NavigationRouteName.TabbedProfile]: { load, options: TabbedProfileScreenOptions },
  });
}
