import { action, computed, observable } from 'mobx';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { ScreenSize } from '@/core/device/ScreenSize';
import type { TabletLayout } from '@/ui/dialog/tabletLayout';
import { layout } from '@/ui/theme/tokens';
import { NavigationRouteName } from '../navigation/NavigationRouteName';
import { routes } from '../navigation/routes';
import { ChatDictionaryTabletSidePanel } from './featureParts';

/** The widths of the column for secondary screens and of the panel beside the board. */
export const { kTabletSecondaryScreenWidth, kTabletGameboardSidePanelWidth } = layout;
/** The height of the banner in the corner of a tablet. */
export const kCornerBannerAdHeight = 90;

/** Narrower than this the board would look like a phone's. */
const kLeastBoardWidth = 600;

/** From this width on two columns are as good as a phone's one. */
const kLeastWideHome = 700;

/** What the layout asks of the board's store. All of it is observable. */
interface AttachedBoard {
  readonly attachedGame: object | null;
  readonly isAttachedToDailyChallenge: boolean;
  readonly isAttachedToLightningRound: boolean;
}

const findBoard = (): Partial<AttachedBoard> | undefined => DependencyContainer.find(ScreenStoreTypes.Gameboard);

/** How a tablet's screen is shared out: home, the column beside it, the board. Upright, the column lies over home. */
export class TabletUIStore extends InjectableBase implements TabletLayout {
  @observable accessor tabletFullScreenWidth = 0;
  @observable accessor tabletFullScreenHeight = 0;
  /** Whether a screen is open in the column. */
  @observable accessor isShowingSecondaryStack = false;
  /** Whether the player wants chat or dictionary beside the board. */
  @observable accessor isGameboardSidePanelOpen = false;

  constructor(
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
  ) {
    super(ScreenStoreTypes.Tablet);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.setFullScreenDimensions({ width: ScreenSize.screenWidth(), height: ScreenSize.screenHeight() });
  }

  override async init(): Promise<void> {
    if (!DeviceInfoService.usesTabletUI()) return;
    const { connectivityStore, navigationService } = this;
    this.follow('isOnline', () => connectivityStore.isOnline, this.closeWhenOffline);
    this.follow('navigation', () => navigationService.currentRoute, this.followRoute);
  }

  /** Called by the app's outermost view. */
  @action setFullScreenDimensions({ width, height }: { readonly width: number; readonly height: number }): void {
    this.tabletFullScreenWidth = width;
    this.tabletFullScreenHeight = height;
  }

  @action setIsShowingSecondaryStack(isShowing: boolean): void {
    this.isShowingSecondaryStack = isShowing;
  }

  @action setGameboardSidePanelOpen(isOpen: boolean): void {
    this.isGameboardSidePanelOpen = isOpen;
  }

  /** Whether the column is closed on this screen. */
  isRootRoute(route: NavigationRouteName): boolean {
    return this.navigationService.isOnHomeScreen(route) || route === NavigationRouteName.TabletGameboard;
  }

  @computed get isPortrait(): boolean {
    return this.tabletFullScreenHeight > this.tabletFullScreenWidth;
  }

  get homeWidth(): number {
    return this.isPortrait ? this.tabletFullScreenWidth : this.sidePanelLeftMargin;
  }

  /** Whether home has room for two columns. */
  get hasWideHome(): boolean {
    return DeviceInfoService.usesTabletUI() && this.homeWidth >= kLeastWideHome;
  }

  get homeHeight(): number {
    return this.tabletFullScreenHeight;
  }

  get sidePanelLeftMargin(): number {
    return this.tabletFullScreenWidth - kTabletSecondaryScreenWidth;
  }

  readonly sidePanelWidth: number = kTabletSecondaryScreenWidth;

  get sidePanelHeight(): number {
    return this.tabletFullScreenHeight;
  }

  /** Held sideways, the board has room for chat and dictionary beside it, as soon as something fills their panel. */
  get hasGameboardSidePanel(): boolean {
    return !this.isPortrait && ChatDictionaryTabletSidePanel.isRegistered();
  }

  /** Whether the player is at a board that has chat and dictionary beside it: neither opens a screen then. */
  get isBesideGameboardPanel(): boolean {
    return DeviceInfoService.usesTabletUI() && this.isShowingGameboard && this.hasGameboardSidePanel;
  }

  /** A large tablet shows panel and games. On others the panel takes the games' place when the player opens it. */
  get gameboardSidePanelWidth(): number {
    const hasRoomForBoth = this.sidePanelLeftMargin - kTabletGameboardSidePanelWidth >= kLeastBoardWidth;
    const isShown = this.hasGameboardSidePanel && (hasRoomForBoth || this.isGameboardSidePanelOpen);
    return isShown ? kTabletGameboardSidePanelWidth : 0;
  }

  /** The column of the player's games, on the board's other side. */
  get gamesBesideBoardWidth(): number {
    const boardWidth = this.sidePanelLeftMargin - this.gameboardSidePanelWidth;
    return !this.isPortrait && boardWidth >= kLeastBoardWidth ? kTabletSecondaryScreenWidth : 0;
  }

  get shouldShowSidePanel(): boolean {
    return !this.isPortrait;
  }

  /** Whether the games list has its round button: sideways there is room for better. */
  get shouldShowFab(): boolean {
    return this.isPortrait;
  }

  @computed get isShowingGameboard(): boolean {
    if (this.navigationService.currentRoute !== NavigationRouteName.TabletGameboard) return false;
    const { attachedGame, isAttachedToDailyChallenge, isAttachedToLightningRound } = findBoard() ?? {};
    return Boolean(attachedGame ?? (isAttachedToDailyChallenge || isAttachedToLightningRound));
  }

  get cornerBannerAdHeight(): number {
    return (DependencyContainer.find(DomainStoreTypes.Economy)?.hasNoBannerAds ?? true) ? 0 : kCornerBannerAdHeight;
  }

  /** What lies in the column needs the servers. */
  private readonly closeWhenOffline = (isOnline: boolean): void => {
    const { navigationService } = this;
    if (isOnline || !navigationService.isNavigatorAvailable) return;
    const screen = routes.below(NavigationRouteName.LoggedIn)[navigationService.currentRoute!];
    if (!screen?.staysOffline) void navigationService.dismissAllSecondaryScreensAndDialogs();
  };

  private readonly followRoute = (route?: NavigationRouteName): void =>
    this.setIsShowingSecondaryStack(route !== undefined && !this.isRootRoute(route));
}

declare module '@/core/container/Token' {
  interface Bound {
    TabletUIStore: TabletUIStore;
  }
}
