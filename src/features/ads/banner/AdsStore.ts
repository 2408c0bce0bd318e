import { observable, runInAction } from 'mobx';
import { BridgeObservable } from '@/core/bridge/BridgeObservable';
import { BridgeObservableNames } from '@/core/bridge/BridgeObservableNames';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { isAndroid } from '@/core/build/isAndroid';
import { inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { ScreenSize } from '@/core/device/ScreenSize';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNAdsBridge } from '@/core/native/RNAdsBridge';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';

const kDialogReason = 'RNShowingDialogs';
/** A dialog that follows another within this time leaves the ads hidden. */
const kPauseBetweenDialogs = 50;
const kAdLimit = 3 * kMinuteInMillis;

const ads = () => nativeModule<RNAdsBridge>('RNAdsBridge');

/** What the screens know of the ads that the native part draws. Dialogs hide the ads, tooltips don't. */
export class AdsStore extends InjectableBase {
  /** As the native part measures it in its window. */
  readonly bannerAdHeightObservable = new BridgeObservable(BridgeObservableNames.BannerAdHeight, 0, false);
  @observable accessor bannerAdLoaded = false;
  @observable accessor shouldShowCornerAd = true;

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {
    super(ScreenStoreTypes.Ads);
    this.awaitDependenciesAndInit();
  }

  /** The first banner may be there before the store has started. */
  override initDefaultValues(): void {
    const { eventEmitterService } = this;
    eventEmitterService.addListener(HybridAppEvents.BannerAdLoaded, () =>
      runInAction(() => (this.bannerAdLoaded = true)),
    );
    if (isAndroid() || !DeviceInfoService.usesTabletUI()) return;
    const showCornerAd = (isShown: boolean) => () => runInAction(() => (this.shouldShowCornerAd = isShown));
    eventEmitterService.addListener(HybridAppEvents.CornerAdShowRequest, showCornerAd(true));
    eventEmitterService.addListener(HybridAppEvents.CornerAdHideRequest, showCornerAd(false));
  }

  override async init(): Promise<void> {
    await this.bannerAdHeightObservable.updateFromNative();
    this.loggingService.info(`${this.name} initialized`, `banner ad height: ${this.bannerAdHeightObservable.value}`);
    this.updateBannerAdHeight();
    if (ads()) this.yieldToDialogs();
  }

  /** In layout points: what a screen leaves free at its top. */
  get bannerAdHeight(): number {
    return this.bannerAdHeightObservable.value * ScreenSize.windowToScreenScale();
  }

  /** Android tells of each change by itself. */
  updateBannerAdHeight(): void {
    if (!isAndroid()) ads()?.updateBannerAdHeight?.();
  }

  /** Whether an ad is due before the player goes on. */
  async shouldShowPrestitial(): Promise<boolean> {
    return (await ads()?.shouldShowPrestitial?.()) ?? false;
  }

  /** Popups wait for this: it settles when the ad has closed, or after a time limit. */
  async showPrestitial(): Promise<void> {
    const shown = ads()?.showPrestitial?.();
    if (shown) await promiseWithTimeout(shown, kAdLimit);
  }

  private yieldToDialogs(): void {
    const isInTheWay = () => this.dialogUIStore.dialogsOnScreen.some(({ requestParams }) => !requestParams.leavesAds);
    const showAds = () => {
      if (!isInTheWay()) ads()?.unhideAdsWithReason?.(kDialogReason);
    };
    this.follow('isShowingDialogs', isInTheWay, isHiding => {
      if (isHiding) ads()?.hideAdsWithReason?.(kDialogReason);
      else setTimeout(showAds, kPauseBetweenDialogs);
    });
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    AdsStore: AdsStore;
  }
}
