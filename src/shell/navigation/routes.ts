import { featurePart } from '@/ui/featurePart';
import type { StackNavigationOptions, StackScreenProps } from '@react-navigation/stack';
import type { ParamListBase } from '@react-navigation/native';
import { observable } from 'mobx';
import type { ComponentType } from 'react';
import { createLazyScreen, type ScreenLoader } from './createLazyScreen';
import { NavigationRouteName } from './NavigationRouteName';

export type ScreenOptions =
  | StackNavigationOptions
  | ((screen: Pick<StackScreenProps<ParamListBase>, 'route' | 'navigation'>) => StackNavigationOptions);

/** One screen of a navigator and how it is shown there. */
export interface NavigatorRoute {
  readonly screen: ComponentType;
  readonly options?: ScreenOptions | undefined;
  readonly isWide?: boolean | undefined;
  readonly staysOffline?: boolean | undefined;
  /** For a screen that players open often. */
  readonly preload?: (() => Promise<void>) | undefined;
}
export type NavigatorRoutes = Partial<Record<NavigationRouteName, NavigatorRoute>>;

/** What a feature says of a screen of its own. */
export interface ScreenRegistration {
  readonly load: ScreenLoader;
  /** Options of the stack's card and header; a function is asked again whenever the header is drawn. */
  readonly options?: ScreenOptions;
  /** In a tablet's column it has room for two cards side by side. */
  readonly isWide?: boolean;
  /** A tablet's column closes without a network, but not over what the player may have typed. */
  readonly staysOffline?: boolean;
  /** Players open it often: it loads before, while home rests. Tabs do so anyway. */
  readonly isPreloaded?: boolean;
}

const noRoutes = () => observable.map<string, NavigatorRoute>([], { deep: false });
const registered = {
  /** The screens before sign-in; the first is where players begin. */
  [NavigationRouteName.NotLoggedIn]: noRoutes(),
  /** Screens of a signed-in player: on phones the whole screen, on tablets the column beside the home area. */
  [NavigationRouteName.LoggedIn]: noRoutes(),
  /** What the home area shows in turn. */
  [NavigationRouteName.Home]: noRoutes(),
  /** Full screens that lie over everything else, opened with `showModal`. */
  [NavigationRouteName.Modals]: noRoutes(),
};
type ParentRoute = keyof typeof registered;

/** A tab has neither card nor header: `homeTabs.ts` has what its bar shows. */
type TabRegistration = Pick<ScreenRegistration, 'load'> & {
  readonly [Other in Exclude<keyof ScreenRegistration, 'load'>]?: never;
};
type RegistrationBelow<Parent> = Parent extends typeof NavigationRouteName.Home ? TabRegistration : ScreenRegistration;

export const routes = {
  /**
   * Adds a feature's screens below one of the app's areas, which may be on screen already:
   * `routes.register(NavigationRouteName.LoggedIn, { [NavigationRouteName.Inbox]: { load: () => import('./screens/Inbox') } })`.
   */
  register<Parent extends ParentRoute>(
    parent: Parent,
    screens: Partial<Record<NavigationRouteName, RegistrationBelow<Parent>>>,
  ): void {
    const isTab = parent === NavigationRouteName.Home;
    for (const [key, { load, isPreloaded = isTab, ...route }] of Object.entries<ScreenRegistration>(screens)) {
      const screen = createLazyScreen(key as NavigationRouteName, load);
      registered[parent].set(key, { screen, ...route, preload: isPreloaded ? screen.preload : undefined });
    }
  },
  /** Observable. */
  below: (parent: ParentRoute): NavigatorRoutes => Object.fromEntries(registered[parent]),
  /** Each loads one of the screens that players open often: first those that home leads to, then its tabs. */
  preloads: (): (() => Promise<void>)[] =>
    [registered.LoggedIn, registered.Home].flatMap(all => [...all.values()].flatMap(({ preload }) => preload ?? [])),
};

/** Covers the player's screens after a sign-in until home is ready. It loads while they sign in. */
export const ArrivalCurtain = featurePart<{ readonly isSignedIn: boolean }>('ArrivalCurtain');
