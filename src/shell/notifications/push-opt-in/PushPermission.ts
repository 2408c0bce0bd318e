import { Linking } from 'react-native';
import { inject, ServiceTypes } from '@/core/container';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNLocalNotifications } from '@/core/native/RNLocalNotifications';
import { IncentivizedNotificationTaxonomy as taxonomy } from './IncentivizedNotificationTaxonomy';
import { AuthorizationStatus } from './optInStatuses';

/** Notifications from the server, which the native part receives and shows. */
export interface RNNotificationBridge {
  fetchAuthorizationStatus(): Promise<AuthorizationStatus>;
}

const { Authorized } = AuthorizationStatus;

/** The system's permission to notify the player: how it is asked for, and what players decide. */
export class PushPermission {
  /** `tag` goes before what is logged. */
  constructor(
    private readonly tag: string,
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  /** Nothing where the native part cannot tell. */
  async fetchStatus(): Promise<AuthorizationStatus | undefined> {
    try {
      return await nativeModule<RNNotificationBridge>('RNNotificationBridge')?.fetchAuthorizationStatus?.();
    } catch (error) {
      this.loggingService.error(`${this.tag} getAuthorizationStatus`, error);
      return undefined;
    }
  }

  /** The system's own question, which comes once in the app's life. Answers nothing when it has failed. */
  async ask(isFromSoftPrompt: boolean, coins?: number): Promise<AuthorizationStatus | undefined> {
    try {
      const localNotifications = nativeModule<RNLocalNotifications>('RNLocalNotifications');
      await localNotifications?.requestPermissions?.(['alert', 'badge', 'sound']);
      if (isFromSoftPrompt) taxonomy.trackSoftPrompt('clicked', coins, 'directPrompt');
      taxonomy.trackHardPrompt('viewed');
      const status = await this.fetchStatus();
      taxonomy.trackHardPrompt(status === Authorized ? 'clickedOk' : 'clickedDontAllow');
      return status;
    } catch (error) {
      this.loggingService.error(`${this.tag} showHardPrompt`, error);
      return undefined;
    }
  }

  /**
   * For players who have refused before: opens the app's page in the system's settings. Settles once the player has
   * returned.
   */
  async askInSettings(onOpen: () => unknown, coins?: number): Promise<AuthorizationStatus | undefined> {
    try {
      await Linking.openSettings();
    } catch (error) {
      this.loggingService.error(`${this.tag} openSettings`, error);
      return this.fetchStatus();
    }
    onOpen();
    taxonomy.trackSoftPrompt('clicked', coins, 'redirectSettings');
    await this.playerReturned();
    const status = await this.fetchStatus();
    taxonomy.trackSettingsRedirectResult(status === Authorized);
    return status;
  }

  private playerReturned(): Promise<void> {
    return new Promise(resolve => {
      const handleReturn = () => {
        this.eventEmitterService.removeListener(AppLifeCycleEvent.WarmLaunch, handleReturn);
        resolve();
      };
      this.eventEmitterService.addListener(AppLifeCycleEvent.WarmLaunch, handleReturn);
    });
  }
}
