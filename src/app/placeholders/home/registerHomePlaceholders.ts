import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { comingTabs } from './comingFeatures';
import './texts/homeTexts';

/** The tabs as long as their features are still to come. A feature's own registration takes its place. */
export function registerHomePlaceholders(): void {
  const tabs = Object.keys(comingTabs).map(tab => [tab, { load: () => import('./ComingSoonTab') }]);
  routes.register(NavigationRouteName.Home, Object.fromEntries(tabs));
}
