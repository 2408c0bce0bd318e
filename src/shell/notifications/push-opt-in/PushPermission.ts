import { Linking } from 'react-native';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import type { EventEmitterService } from '@/core/events/EventEmitterService';
import type { LoggingService } from '@/core/logging/LoggingService';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNLocalNotifications } from '@/core/native/RNLocalNotifications';
import type { AuthorizationStatus } from './AuthorizationStatus';
import type { RNNotificationBridge } from './RNNotificationBridge';

/** The system's permission to notify the player. */
export class PushPermission {
  constructor(
    private readonly eventEmitterService: EventEmitterService,
    private readonly loggingService: LoggingService,
    private readonly tag: string,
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

  /** Settles when the player has answered the system's question, which comes once in the app's life. */
  async request(): Promise<void> {
    await nativeModule<RNLocalNotifications>('RNLocalNotifications')?.requestPermissions?.(['alert', 'badge', 'sound']);
  }

  /** Opens the app's page in the system's settings, and settles once the player has returned. False if it stays shut. */
  async visitSettings(onOpen: () => void): Promise<boolean> {
    try {
      await Linking.openSettings();
    } catch (error) {
      this.loggingService.error(`${this.tag} openSettings`, error);
      return false;
    }
    onOpen();
    await this.playerReturned();
    return true;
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
