import { action, observable } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import type { Json } from '@/core/model/mapping';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNAdsBridge } from '@/core/native/RNAdsBridge';
import { loadedWithTexts } from '@/core/text/translations';
import { isObject } from '@/core/utils/isObject';
import type { DeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { optimizeRemoteImageUriScale } from '@/ui/pictures/remoteSources';
import { pageColour } from '../models/fieldsOf';

/** What has led the player to a news page. */
export const CommsEntryMethod = { Debug: 'debug', DeepLink: 'deeplink', Promotion: 'promotion' } as const;
export type CommsEntryMethod = (typeof CommsEntryMethod)[keyof typeof CommsEntryMethod];

const { CommsChannel } = NavigationRouteName;

/** Opens the makers' news pages, and knows which one the player reads. */
export class CommsChannelScreenStore extends InjectableBase {
  @observable accessor displayedFeatureId = '';
  @observable accessor isDisplaying = false;

  constructor(
    private readonly commsChannelStore = inject(DomainStoreTypes.CommsChannel),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly debugStore = inject(DomainStoreTypes.Debug),
  ) {
    super(ScreenStoreTypes.Comms);
    this.awaitDependenciesAndInit();
  }

  override forgetPlayer(): void {
    this.displayedFeatureId = '';
  }

  @action setDisplaying(isDisplaying: boolean): void {
    this.isDisplaying = isDisplaying;
  }

  /** The page wants the whole screen: the banner is away while it shows. */
  setDisplayingWithAds(isDisplaying: boolean): void {
    this.setDisplaying(isDisplaying);
    const ads = nativeModule<RNAdsBridge>('RNAdsBridge');
    if (isDisplaying) ads?.hideAdsWithReason?.(CommsChannel);
    else ads?.unhideAdsWithReason?.(CommsChannel);
  }

  /** A picture as large as this device draws it. */
  readonly optimizeMediaServiceUri = (address: string): string => optimizeRemoteImageUriScale(address);

  /** A link may name a page that the makers have put up. It never brings one along. */
  async executeDeepLink({ contentIdentifier }: DeepLinkInfo): Promise<void> {
    await this.commsChannelStore.whenInitialized;
    await this.showCommsScreenByFeatureId(String(contentIdentifier ?? ''), CommsEntryMethod.DeepLink);
  }

  async showCommsScreenByFeatureId(
    featureId: string,
    method: CommsEntryMethod = CommsEntryMethod.Promotion,
  ): Promise<void> {
    const configuration = this.commsChannelStore.findScreenConfig(featureId);
    if (configuration) return this.open(configuration, featureId, method);
    this.loggingService.warn(this.name, `There is no news page ${featureId}`);
    const { showPageMissing } = await loadedWithTexts(import('../page/showPageMissing'));
    showPageMissing();
  }

  /** For developers: anybody else could be led to a page that somebody has made up. */
  async showCommsScreenFromJSON(text: string, method: CommsEntryMethod): Promise<void> {
    if (!this.debugStore.supportsDebugMenu) return;
    const configuration: unknown = JSON.parse(text);
    if (isObject(configuration)) await this.open(configuration, method, method);
  }

  private async open(configuration: Json, featureId: string, method: CommsEntryMethod): Promise<void> {
    const isSamePlayer = samePlayer();
    const { CommsChannelScreenModel } = await loadedWithTexts(import('../page/CommsChannelScreenModel'));
    if (!isSamePlayer()) return;
    this.loggingService.leaveBreadcrumb('News page', { featureId, method });
    const commsScreen = new CommsChannelScreenModel(configuration);
    action(() => (this.displayedFeatureId = featureId))();
    const { headerBackgroundColor, headerText, headerTextColor } = commsScreen.commsHeaderParams;
    const params = {
      commsScreen,
      hideAdBanner: true,
      onDismiss: () => this.navigationService.navigateToRoot(),
      // A page that says nothing of its header begins with its picture.
      headerText: isObject(configuration.commsHeaderParams) ? headerText : undefined,
      headerBackgroundColor: pageColour(headerBackgroundColor as string, undefined),
      headerTextColor: pageColour(headerTextColor as string, undefined),
    };
    // A tablet's column is too narrow for it.
    if (DeviceInfoService.usesTabletUI()) await this.navigationService.showModal(CommsChannel, params);
    else await this.navigationService.navigate({ routeName: CommsChannel, params });
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    CommsChannelScreenStore: CommsChannelScreenStore;
  }
}
