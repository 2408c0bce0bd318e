import { Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import type { NavigationRouteName } from '../../navigation/NavigationRouteName';

export interface TabIcon {
  readonly focusedSource?: Picture | undefined;
  readonly unfocusedSource?: Picture | undefined;
}

const flat = {
  GameList: 'gameslist',
  Leaderboard: 'leaderboard',
  Social: 'social',
  Store: 'store',
  InGameEvents: 'events',
  Inventory: 'inventory',
} as const satisfies Partial<Record<NavigationRouteName, string>>;

const rounded = {
  GameList: 'games',
  Leaderboard: 'standings',
  Social: 'friends',
  Store: 'store',
  InGameEvents: 'events',
  Inventory: 'inventory',
  Guilds: 'guilds',
} as const satisfies Partial<Record<NavigationRouteName, string>>;

const nameIn = <Name extends string>(icons: Partial<Record<NavigationRouteName, Name>>, route: NavigationRouteName) =>
  icons[route];

/** The pictures of a tab in the running edition; a route that is no tab has none. */
export function tabIcon(route: NavigationRouteName): TabIcon {
  if (SkuUtils.shouldUseRoundedTabButtons()) {
    const name = nameIn(rounded, route);
    return name ? { focusedSource: Images[`icon_${name}_on`], unfocusedSource: Images[`icon_${name}_off`] } : {};
  }
  const name = nameIn(flat, route);
  if (!name) return {};
  const [focusedSource, unfocusedSource] = (['On', 'Off'] as const).map(state =>
    SkuUtils.getNavigationTabImage(`${name}Tab${state}`),
  );
  return { focusedSource, unfocusedSource };
}
