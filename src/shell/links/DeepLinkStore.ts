import { action, observable, when } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { safeText } from '@/core/logging/safeText';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { getUrlParam } from '@/core/utils/addresses';
import { isAnswerDue } from '@/ui/popups/openQuestion';
import { isOfAnyDomain, isOfDomain } from './DeepLinkDomains';
import { getDeepLinkProps } from './getDeepLinkProps';
import { handlePalluxLinkNatively, reportLink } from './nativeLinks';
import { parseNormalLinkParameters } from './parseNormalLinkParameters';
import { PopupHold } from './PopupHold';
import { isSupportedAction } from './vocabulary/deepLinkNames';
import type { DeepLinkParameters } from './vocabulary/DeepLinkParameters';
import { DeepLinkScreen } from './vocabulary/DeepLinkScreen';
import { DeepLinkSeasonPassSection } from './vocabulary/deepLinkSections';

const kTag = 'DeepLinkStore';
/** How long a launch waits for the link that may have caused it. */
const kLaunchDeeplinkTimeout = 5 * kSecondInMillis;

/** People paste links as they find them: with blanks around, or without a scheme. */
const normalForm = (link: string): string => {
  const text = link.trim();
  return /^[a-z][a-z\d+.-]*:\/\//i.test(text) ? text : `https://${text.replace(/^\/+/, '')}`;
};

/** Takes every link, wherever it comes from, and leads the player there once they are signed in. */
export class DeepLinkStore extends InjectableBase {
  /** Whether the link that has opened the app has been followed, or none has come. Dialogs of the launch wait for it. */
  @observable accessor isLaunchDeeplinkHandled = false;
  readonly whenLaunchDeeplinkHandled = when(() => this.isLaunchDeeplinkHandled, {
    name: `${kTag}.whenDeeplinkHandled`,
  });

  static readonly parseNormalLinkParameters = parseNormalLinkParameters;
  readonly getDeepLinkProps = getDeepLinkProps;

  private launchDeeplinkTimeout: ReturnType<typeof setTimeout> | undefined;
  private readonly popupHold = new PopupHold();

  constructor(
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly dynamicLinkService = inject(ServiceTypes.DynamicLink),
    private readonly httpService = inject(ServiceTypes.Http),
  ) {
    super(ScreenStoreTypes.DeepLink);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(HybridAppEvents.DeepLinkReceived, this.handleLink);
    this.eventEmitterService.addListener(AppLifeCycleEvent.Background, this.resetLaunchDeeplinkHandling);
    this.eventEmitterService.addListener(AppLifeCycleEvent.WarmLaunch, () => this.startLaunchDeeplinkTimeout());
    this.dynamicLinkService.startListening(this.handleNormalLink);
    this.startLaunchDeeplinkTimeout();
  }

  /** Whether the parameters lead to something that is for sale. */
  static isPurchaseFromParameters({ qv_screen, qv_section }: DeepLinkParameters): boolean {
    const sections: readonly unknown[] = Object.values(DeepLinkSeasonPassSection);
    return qv_screen === DeepLinkScreen.PurchaseDialog || sections.includes(qv_section);
  }

  startLaunchDeeplinkTimeout(milliseconds = kLaunchDeeplinkTimeout): void {
    this.resetLaunchDeeplinkHandling();
    this.launchDeeplinkTimeout = setTimeout(this.endLaunch, milliseconds);
  }

  readonly resetLaunchDeeplinkHandling = action((): void => {
    this.isLaunchDeeplinkHandled = false;
    clearTimeout(this.launchDeeplinkTimeout);
  });

  /** Whether the app follows a link rather than a browser. */
  canHandleLink(link: string): boolean {
    return isSupportedAction(getUrlParam('qv_action', link)) || isOfAnyDomain(link);
  }

  isDynamicLink(link: string): boolean {
    return isOfDomain(link, 'DynamicLink');
  }

  /** Never fails. */
  readonly handleLink = async (link?: string | null): Promise<void> => {
    if (!link) {
      const message = 'Deep-link received is not a valid url. Please pass a valid non-empty link.';
      return this.loggingService.warn(kTag, message);
    }
    this.loggingService.info(kTag, 'Deep-link received: ', safeText(link));
    try {
      await this.dispatch(normalForm(link));
    } catch (error) {
      this.loggingService.warn(`${kTag} handleLink`, error);
    }
  };

  /** Follows parameters as if they had come in a link. Settles when the player is there; never fails. */
  async handleParameters(parameters: DeepLinkParameters): Promise<void> {
    this.loggingService.info(kTag, 'Handling deep-link parameters: ', safeText(parameters));
    const letPopupsGo = this.popupHold.begin();
    let isHandled = false;
    try {
      // Much hangs on it, and links are rare.
      const { followLink } = await loadedWithTexts(import('./followLink'));
      isHandled = await followLink(parameters);
    } catch (error) {
      this.loggingService.error(`${kTag} handleParameters`, error);
    } finally {
      reportLink(parameters.link, isHandled);
      this.endLaunch();
      letPopupsGo();
    }
  }

  private async dispatch(link: string): Promise<void> {
    if (this.isDynamicLink(link)) return this.handleDynamicLink(link);
    if (DependencyContainer.get(DomainStoreTypes.AppLifeCycle).isColdLaunching) await this.whenFeaturesAreThere();
    const mercovaStore = DependencyContainer.find(DomainStoreTypes.Mercova);
    const mercovaUIStore = DependencyContainer.find(ScreenStoreTypes.Mercova);
    if (mercovaStore?.isMercovaLink(link)) {
      await when(() => !isAnswerDue());
      await mercovaStore.handleLink(link);
      await mercovaUIStore?.handleLink(link);
    } else if (mercovaStore?.isBlogPageLink(link)) {
      await mercovaUIStore?.openExternalBlogPage(link);
    } else if (isOfDomain(link, 'Pallux')) {
      handlePalluxLinkNatively(link);
    } else if (isOfDomain(link, 'Appflyer')) {
      await this.handleAttributionLink(link);
    } else {
      await this.handleNormalLink(link);
    }
  }

  /** A link that has opened the app is followed before any popup of the launch. */
  private async whenFeaturesAreThere(): Promise<void> {
    const letPopupsGo = this.popupHold.begin();
    await DependencyContainer.get(DomainStoreTypes.AppLifeCycle).whenColdLaunched;
    letPopupsGo();
  }

  private readonly handleNormalLink = (link: string): Promise<void> =>
    this.handleParameters(parseNormalLinkParameters(link));

  private async handleDynamicLink(shortLink: string): Promise<void> {
    const link = await this.dynamicLinkService.resolveLink(shortLink);
    if (link) await this.handleNormalLink(link);
  }

  /** Campaigns may lead anywhere, but only to the app's own pages may they lead inside it. */
  private async handleAttributionLink(link: string): Promise<void> {
    const target = await this.httpService.findFinalAddress(link);
    if (target.startsWith('https://') && isOfAnyDomain(target)) return this.handleNormalLink(target);
    this.loggingService.warn(kTag, 'A campaign link leads out of the app');
  }

  private readonly endLaunch = action((): void => {
    this.isLaunchDeeplinkHandled = true;
  });
}

declare module '@/core/container/Token' {
  interface Bound {
    DeepLinkStore: DeepLinkStore;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.DeepLinkReceived]: [link: string | null | undefined];
  }
}
