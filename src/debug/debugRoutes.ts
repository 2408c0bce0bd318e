import { AppInfoService } from '@/core/build/AppInfoService';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';

/** A page that shows whatever it is given may be given its title too. */
const titleOf = ({ route }: { route: { params?: object | undefined } }) => ({
  title: (route.params as { title?: string } | undefined)?.title ?? 'Details',
});

const pages: Parameters<typeof routes.register>[1] = {
  DebugMenu: { load: () => import('./menu/DebugMenuScreen'), options: { title: 'Debug menu' } },
  DebugMenuData: { load: () => import('./menu/DebugMenuDataScreen'), options: titleOf },
  DebugText: { load: () => import('./menu/DebugTextScreen'), options: titleOf },
  MemoryUsage: { load: () => import('./performance/MemoryUsageScreen'), options: { title: 'Memory' } },
  NetworkCalls: { load: () => import('./network/NetworkCallsScreen'), options: { title: 'Network calls' } },
  ScheduledPopupsDebugMenu: {
    load: () => import('./popups/ScheduledPopupsScreen'),
    options: { title: 'Scheduled popups' },
  },
  StorageBlobDebugMenu: { load: () => import('./storage/DebugStorageBlobMenu'), options: { title: 'Remote storage' } },
  TrackCalls: { load: () => import('./track/TrackCallsScreen'), options: { title: 'Track calls' } },
  TrackCallsTable: { load: () => import('./track/TrackCallsTableScreen'), options: { title: 'Track calls' } },
};

/** The pages of the developers' menu. Sign-in has its bugs too, so that they are there before it. */
export function registerDebugRoutes(): void {
  routes.register(NavigationRouteName.LoggedIn, pages);
  routes.register(NavigationRouteName.NotLoggedIn, pages);
}

/** A feature's own pages for developers. Features register in no order, so the build is asked, and no store. */
export function registerDebugPages(featurePages: Parameters<typeof routes.register>[1]): void {
  if (AppInfoService.buildType() !== 'release') routes.register(NavigationRouteName.LoggedIn, featurePages);
}
