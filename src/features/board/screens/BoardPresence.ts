import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { reaction } from 'mobx';
import { GameType } from '@/core/bridge/GameType';
import type { RNGameboardBridge } from '@/core/bridge/RNGameboardBridge';
import { isAndroid } from '@/core/build/isAndroid';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNAdsBridge } from '@/core/native/RNAdsBridge';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';

const kReason = NavigationRouteName.Gameboard;
const gamesWithBanner: readonly (GameType | undefined)[] = [GameType.FastPlay, GameType.SoloSeries];

const board = () => nativeModule<RNGameboardBridge>('RNGameboardBridge');
const ads = () => nativeModule<RNAdsBridge>('RNAdsBridge');

/** How many screens have been mounted: the next one can come while the last one goes. */
let mounted = 0;

/** Tells the native part when its board is to be seen, and when something of the script lies over it. */
export class BoardPresence {
  private readonly navigationService = DependencyContainer.get(ServiceTypes.Navigation);
  private state: 'initializing' | 'appeared' | 'disappeared' = 'initializing';

  /** Called when the screen is mounted; answers what is to be done when it unmounts. */
  begin(navigation: Pick<NavigationProp<ParamListBase>, 'addListener'>): () => void {
    const own = ++mounted;
    this.navigationService.setGameboardScreenMounted(true);
    const stops = [
      navigation.addListener('focus', this.appear),
      navigation.addListener('blur', this.disappear),
      this.yieldToDialogs(),
    ];
    this.appear();
    return () => {
      this.disappear();
      for (const stop of stops) stop();
      // The native board needs this frame to go.
      requestAnimationFrame(() => own === mounted && this.navigationService.setGameboardScreenMounted(false));
    };
  }

  private readonly appear = (): void => {
    if (this.state === 'appeared') return;
    if (isAndroid()) this.updateBannerAd();
    board()?.onViewAppear?.();
    this.state = 'appeared';
  };

  private readonly disappear = (): void => {
    if (this.state === 'disappeared') return;
    ads()?.unhideAdsWithReason?.(kReason);
    board()?.onViewDisappear?.();
    this.state = 'disappeared';
  };

  private yieldToDialogs(): () => void {
    const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
    return reaction(
      () => dialogUIStore.isShowingDialog,
      isShowingDialog => {
        if (isShowingDialog) board()?.cancelTouchesAndDisableBackButton?.();
        else if (isAndroid() && this.navigationService.isOnGameboard) board()?.enableGameboardBackButton?.();
      },
      { name: 'GameboardScreen.isShowingDialog' },
    );
  }

  private updateBannerAd(): void {
    const { attachedGame, attachedGameType } = DependencyContainer.get(ScreenStoreTypes.Gameboard);
    if (!attachedGame) return;
    const hasBanner = !DeviceInfoService.usesTabletUI() && gamesWithBanner.includes(attachedGameType);
    if (hasBanner) ads()?.unhideAdsWithReason?.(kReason);
    else ads()?.hideAdsWithReason?.(kReason);
  }
}
