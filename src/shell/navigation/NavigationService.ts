import type { NavigationAction, NavigationContainerRef, ParamListBase } from '@react-navigation/native';
import { CommonActions, StackActions } from '@react-navigation/routers';
import { action, computed, observable, observableRef, runInAction, when } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import { isAndroid } from '@/core/build/isAndroid';
import { DomainStoreTypes, inject, InjectableBase, lazyInject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { NavigationEvent } from '@/core/events/NavigationEvent';
import type { LoginStore } from '@/net/login/LoginStore';
import type { IDialogUIStore } from '@/ui/dialog/stack/DialogUIStore';
import { findNavigator, isScreenOpen } from './findNavigator';
import { NavigationRouteName } from './NavigationRouteName';
import { routes } from './routes';
import { kTabletSecondariesStack, secondaryRoutes } from './secondaryRoutes';

/** A screen and what it is given. */
type Destination = { readonly routeName: NavigationRouteName; readonly params?: object | undefined };
type NavigationRequest = Destination & {
  /** The screen inside a navigator that is not there before it is entered. */
  readonly action?: Destination;
  /** Another screen of this name comes on top of the one that is open. */
  readonly isAnother?: boolean;
};

export type Navigator = NavigationContainerRef<ParamListBase>;

const { Gameboard, GameList, Home, Leaderboard, LoggedIn, Modals, TabletGameboard, TabletRoot, WebViewModal } =
  NavigationRouteName;

/** The two screens of a tablet that others lie beside. */
enum ActiveRoot {
  Home,
  Gameboard,
}

/** The one way from screen to screen. It knows where the player is, and tells everybody who listens to `Navigate`. */
export class NavigationService extends InjectableBase {
  @observableRef accessor navigator: Navigator | undefined;
  @observable accessor currentRoute: NavigationRouteName | undefined;
  @observable accessor previousRoute: NavigationRouteName | undefined;
  @observable accessor isShowingWebViewModal = false;
  /** Whether the native board is still on screen, which cannot be there twice. */
  @observable accessor isGameboardScreenMounted = false;
  /** Home has come up for the player who is here. */
  @observable accessor isHomeReady = false;
  /** The home area's tabs, from left to right. */
  homeRoutes: readonly NavigationRouteName[] = [];

  @observable private accessor activeRoot = ActiveRoot.Home;
  private shouldLogNullNavigator = false;
  @lazyInject(ScreenStoreTypes.Dialog) private accessor dialogUIStore!: IDialogUIStore;
  @lazyInject(DomainStoreTypes.Login) private accessor loginStore!: LoginStore;

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {
    super(ServiceTypes.Navigation);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    if (DeviceInfoService.usesTabletUI()) this.follow('updateRoot', () => this.currentRoute, this.updateRoot);
  }

  @computed get isNavigatorAvailable(): boolean {
    return this.navigator !== undefined;
  }

  @computed get isOnGameList(): boolean {
    return isOneOf([GameList, TabletGameboard, Home, LoggedIn], this.currentRoute);
  }

  @computed get isOnGameboard(): boolean {
    return isOneOf([Gameboard, TabletGameboard], this.currentRoute);
  }

  /** Where all ways back end. */
  @computed get rootRoute(): NavigationRouteName {
    if (!DeviceInfoService.usesTabletUI()) return Home;
    return this.activeRoot === ActiveRoot.Gameboard ? TabletGameboard : TabletRoot;
  }

  /** Those of a signed-in player come a moment after the sign-in, or after the launch. Read in a reaction, it tells when. */
  get areScreensMounted(): boolean {
    if (!this.currentRoute) return false;
    return !this.loginStore.isLoggedInToHubix || this.findNavigator(this.rootRoute) !== undefined;
  }

  isOnHomeScreen(route = this.currentRoute): boolean {
    return isOneOf([Home, LoggedIn, TabletRoot, ...this.homeRoutes], route);
  }

  /** Takes the navigator once it is mounted, and keeps it when it unmounts. */
  @action setNavigator(navigator: Navigator | null | undefined): void {
    const ignoring = navigator ? undefined : true;
    this.loggingService.leaveBreadcrumb('setNavigator', { ignoring, navigator: String(navigator) });
    if (navigator) this.navigator = navigator;
    else if (this.shouldLogNullNavigator && !isAndroid()) {
      this.loggingService.error('NavigationService Setting navigator to null');
    }
  }

  setShouldLogNullNavigator(shouldLog: boolean): void {
    this.shouldLogNullNavigator = shouldLog;
  }

  @action setHomeReady(isReady: boolean): void {
    this.isHomeReady = isReady;
  }

  setHomeRoutes(routes: readonly NavigationRouteName[]): void {
    this.homeRoutes = routes;
  }

  @action setShowingWebViewModal(isShowing: boolean): void {
    this.isShowingWebViewModal = isShowing;
  }

  @action setGameboardScreenMounted(isMounted: boolean): void {
    this.isGameboardScreenMounted = isMounted;
  }

  /** Records and announces the screen that the player sees now. */
  setCurrentNavigationRoute(route: NavigationRouteName): void {
    runInAction(() => {
      this.previousRoute = this.currentRoute;
      this.currentRoute = route;
    });
    this.eventEmitterService.emit(NavigationEvent.Navigate, route, this.previousRoute);
    this.loggingService.leaveBreadcrumb('Navigate to', { screen: this.currentRoute });
  }

  /** Goes to a screen, back to it if it lies below the present one. Settles when it is on its way or was refused. */
  async navigate(request: NavigationRequest): Promise<void> {
    const { routeName } = request;
    const isToGameboard = routeName === Gameboard || routeName === TabletGameboard;
    if (routeName === Gameboard && this.currentRoute === Gameboard) return;
    if (!this.isAllowed(request)) return;
    if (routeName === Gameboard && DeviceInfoService.usesTabletUI()) {
      this.eventEmitterService.emit(NavigationEvent.Navigate, Gameboard);
      return;
    }
    if (routeName === TabletGameboard && this.currentRoute !== this.rootRoute) this.navigateToRoot();
    if (routeName === Leaderboard && AppInfoService.isLorimo1()) return;
    if (!this.navigator) {
      const message = `trying to access ${routeName} without a navigator`;
      this.loggingService.error('NavigationService navigate() with null or undefined navigator', message);
      return;
    }
    if (!isToGameboard) void this.dialogUIStore.dismissAll();
    else if (!this.isOpen(routeName)) await this.whenGameboardScreenGone();
    if (!this.areScreensMounted) await this.whenScreensMounted();
    if (this.isAllowed(request)) this.dispatchNavigate(request);
  }

  /** For a game that opens: on a tablet the column that asks for it may lie over the very board that has it already. */
  uncoverGameboard(): void {
    if (this.rootRoute === TabletGameboard && !this.isOnGameboard) this.navigateToRoot();
  }

  /** Puts a screen in the place of the one on top. */
  replace(destination: Destination): void {
    this.dispatch(destination, StackActions.replace(destination.routeName, destination.params));
  }

  /** Puts a screen on top, even if it is there already. */
  push(destination: Destination): void {
    this.dispatch(destination, StackActions.push(destination.routeName, destination.params));
  }

  navigateBack(): void {
    if (this.navigator?.canGoBack()) this.navigator.goBack();
  }

  navigateToRoot(): void {
    const request = { routeName: this.rootRoute };
    if (this.isAllowed(request)) this.dispatchNavigate(request);
  }

  showModal(routeName: NavigationRouteName, params?: object): Promise<void> {
    return this.navigate({ routeName: Modals, action: { routeName, params } });
  }

  /** Opens a web page over everything else, also over another one. */
  showWebviewModal({ shouldWrapInSafeAreaView, webviewProps }: WebviewModal): Promise<void> {
    const params = { shouldWrapInSafeAreaView, ...webviewProps };
    return this.navigate({ routeName: Modals, action: { routeName: WebViewModal, params }, isAnother: true });
  }

  /** Lets a web page play its exit before it goes: the one with this route, or the one on top. */
  dismissWebviewModal(key = this.navigator?.getCurrentRoute()?.key): void {
    const root = this.navigator?.getRootState();
    const layer = root?.routes.find(({ state }) => state?.routes.some(page => page.key === key));
    const page = layer?.state?.routes.find(route => route.key === key);
    if (!root || page?.name !== WebViewModal) return;
    // By then another page may lie above it.
    const leave = { ...StackActions.pop(), source: layer!.key, target: root.key };
    const params = { shouldDismiss: true, onAnimationFinished: () => this.navigator?.dispatch(leave) };
    this.navigator?.dispatch({ ...CommonActions.setParams(params), source: key });
  }

  /** Takes away all that lies over the player's screens and belongs to none of them. */
  closeLayers(): void {
    const root = this.navigator?.getRootState();
    if (root && root.index > 0) this.navigator?.dispatch({ ...StackActions.popToTop(), target: root.key });
    void this.dialogUIStore.dismissAll();
  }

  dismissAllSecondaryScreensAndDialogs(): Promise<void> {
    this.navigateToRoot();
    return this.dialogUIStore.dismissAll();
  }

  private readonly updateRoot = (route?: NavigationRouteName): void => {
    runInAction(() => {
      if (isOneOf([Gameboard, TabletGameboard], route)) this.activeRoot = ActiveRoot.Gameboard;
      if (isOneOf([Home, TabletRoot, GameList, ...this.homeRoutes], route)) this.activeRoot = ActiveRoot.Home;
    });
  };

  /** Before sign-in only its own screens and web pages can be reached. */
  private isAllowed({ routeName, action: { routeName: screen } = { routeName } }: NavigationRequest): boolean {
    const isAllowed = this.loginStore.isLoggedInToHubix || screen === WebViewModal || isBeforeSignIn(screen);
    if (!isAllowed) this.loggingService.info('NavigationService', `${screen} is for signed-in players`);
    return isAllowed;
  }

  private whenGameboardScreenGone(): Promise<void> {
    const name = 'NavigationService navigate. !isGameboardScreenMounted';
    return when(() => !this.isGameboardScreenMounted, { name });
  }

  private whenScreensMounted(): Promise<void> {
    return when(() => this.areScreensMounted, { name: 'NavigationService navigate. areScreensMounted' });
  }

  private isOpen(routeName: NavigationRouteName): boolean {
    return isScreenOpen(this.navigator?.getRootState(), routeName);
  }

  private findNavigator(routeName: string): string | undefined {
    return findNavigator(this.navigator?.getRootState(), routeName);
  }

  private dispatchNavigate(request: NavigationRequest): void {
    const { routeName, action: inner, isAnother = false } = request;
    if (this.isOnGameboard && this.leavesGameboard(routeName)) {
      this.eventEmitterService.emit(NavigationEvent.LeaveGameboard);
    }
    const params = inner ? screenWithin(inner) : request.params;
    this.dispatch(request, isAnother ? StackActions.push(routeName, params) : navigateTo(routeName, params));
  }

  /** A tablet's column lies beside the board, and a page over everything leaves it where it is. */
  private leavesGameboard(routeName: NavigationRouteName): boolean {
    const isBeside = DeviceInfoService.usesTabletUI() && routeName in secondaryRoutes();
    return !isOneOf([Gameboard, TabletGameboard, Modals], routeName) && !isBeside;
  }

  /** The navigator that has the screen is addressed itself, wherever the player is now. */
  private dispatch(destination: Destination, request: NavigationAction): void {
    const { routeName } = destination;
    const target = this.findNavigator(routeName);
    if (target) this.navigator?.dispatch({ ...request, target });
    else if (!this.openColumn(destination)) {
      this.loggingService.warn('NavigationService', `There is no screen ${routeName}`);
    }
  }

  /** A tablet's column for secondary screens is there only while one of them is open: the first brings it along. */
  private openColumn(destination: Destination): boolean {
    const target = this.findNavigator(kTabletSecondariesStack);
    if (!target || !(destination.routeName in secondaryRoutes())) return false;
    this.navigator?.dispatch({ ...navigateTo(kTabletSecondariesStack, screenWithin(destination)), target });
    return true;
  }
}

export type INavigationService = Pick<NavigationService, keyof NavigationService>;

/** The page's own properties, such as its `uri`, win over the modal's. */
type WebviewModal = { readonly shouldWrapInSafeAreaView?: boolean; readonly webviewProps: object };

/** Back to the screen if it is open, and what it was given before stays. */
const how = { merge: true, pop: true };
const navigateTo = (name: string, params?: object) => CommonActions.navigate(name, params, how);
/** The parameters by which a navigator that is not there yet begins with this screen, and with no other below it. */
const screenWithin = ({ routeName, params }: Destination) => ({ screen: routeName, params, ...how });

const isOneOf = (routes: readonly NavigationRouteName[], route?: NavigationRouteName): boolean =>
  route !== undefined && routes.includes(route);

const isBeforeSignIn = (route: NavigationRouteName): boolean =>
  route === NavigationRouteName.NotLoggedIn || route in routes.below(NavigationRouteName.NotLoggedIn);

declare module '@/core/container/Token' {
  interface Bound {
    NavigationService: INavigationService;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [NavigationEvent.Navigate]: [current: NavigationRouteName, previous?: NavigationRouteName | undefined];
  }
}
