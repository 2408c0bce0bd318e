import { Platform } from 'react-native';
import { AppInfoService } from '@/core/build/AppInfoService';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { ScreenSize } from '@/core/device/ScreenSize';
import { LocUtils } from '@/core/text/LocUtils';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { LoadingState } from '@/shell/web/page/LoadingState';
import { CasualGameEventTaxonomy } from '../CasualGameEventTaxonomy';
import type { CasualGameEvent } from '../models/CasualGameEvent';
import type { CasualGameEventUIStore } from './CasualGameEventUIStore';

/** The web page on which an event is played. */
export class EventPage {
  whenGone: Promise<boolean> = Promise.resolve(false);

  constructor(
    private readonly store: CasualGameEventUIStore,
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly settingsStore = inject(DomainStoreTypes.Settings),
    private readonly casualGameEventStore = inject(DomainStoreTypes.CasualGameEvent),
  ) {}

  /** Settles when the page has gone, at once where it is open already. Always answers false. */
  readonly showWebview = (event: CasualGameEvent, showGame: boolean, timeout?: number): Promise<boolean> => {
    const isOpen = this.navigationService.currentRoute === NavigationRouteName.WebViewModal;
    const uri = this.getChallengeURL(event, showGame, this.store.hasSeenFTUE(event));
    if (isOpen || !uri) return Promise.resolve(false);
    const seconds = this.configStore.getNumber('CasualGameEventsDialogTimeoutInSec');
    this.whenGone = new Promise(resolve => {
      const webviewProps = {
        uri,
        allowOfflineOverlay: true,
        hideAdBanner: !this.casualGameEventStore.isBannerAdsEnabled,
        shouldHandleBack: true,
        timeout: timeout ?? seconds * kSecondInMillis,
        onDismiss: () => {
          // A page that was closed after its last puzzle asks for nothing more.
          this.store.setWaitingForInterstitial(false);
          resolve(false);
        },
        onLoad: (state: LoadingState) => {
          if (state === LoadingState.TimedOut) CasualGameEventTaxonomy.trackInfoDialogTimedOut(event.challengeModel);
        },
      };
      void this.navigationService.showWebviewModal({ shouldWrapInSafeAreaView: false, webviewProps });
    });
    return this.whenGone;
  };

  readonly getChallengeURL = (
    { config, id }: CasualGameEvent,
    showGame: boolean,
    hasSeenFTUE: boolean,
  ): string | undefined => {
    if (!config.web_url) {
      this.loggingService.error(this.store.name, `The page of event ${id} has no address that can be used`);
      return undefined;
    }
    const parameters = {
      challengeId: id,
      bundle_name: AppInfoService.hubixBundleName(),
      bundle_version: AppInfoService.hubixBundleVersion(),
      locale: LocUtils.getCurrentLocaleCode(),
      logLevels: 'warn,error',
      server_offset: TimeUtils.clientServerOffset,
      status_bar_height: ScreenSize.topBarHeight(),
      bottom_bar_height: ScreenSize.bottomBarHeight(),
      operating_system: Platform.OS,
      show_game: showGame,
      sound: this.settingsStore.isGameSoundEnabled,
      seen_ftue: hasSeenFTUE,
    };
    const pairs = Object.entries(parameters).map(([key, value]) => `${key}=${value}`);
    return `${config.web_url}#${pairs.join('&')}`;
  };
}
