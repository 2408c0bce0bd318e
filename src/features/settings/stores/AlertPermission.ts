import { isAndroid } from '@/core/build/isAndroid';
import { inject, ServiceTypes } from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';

/** What the native part asks the system about notifications. */
export interface RNNotificationPermission {
  areNotificationsEnabled(): Promise<boolean>;
  /** With the system's question, which comes once in the app's life. */
  askForInGameUserNotificationPermissions(): Promise<boolean>;
  requestPushNotifPermission(): Promise<boolean>;
}

/** Whether the system lets the app notify the player. */
export class AlertPermission {
  constructor(private readonly loggingService = inject(ServiceTypes.Logging)) {}

  private get bridge(): Partial<RNNotificationPermission> | undefined {
    return nativeModule<RNNotificationPermission>('RNAppBridge');
  }

  async read(): Promise<boolean> {
    if (isAndroid()) return true;
    return this.attempt(
      'areNotificationsEnabled',
      async () => (await this.bridge?.areNotificationsEnabled?.()) ?? true,
    );
  }

  /** Nothing after a failure. */
  async ask(): Promise<boolean | undefined> {
    const ask = this.bridge?.askForInGameUserNotificationPermissions;
    if (!ask) return true;
    let answer: boolean | undefined;
    await this.attempt('askForInGameUserNotificationPermissions', async () => (answer = await ask()));
    return answer;
  }

  request(): Promise<boolean> {
    return this.attempt(
      'requestPushNotifPermission',
      async () => (await this.bridge?.requestPushNotifPermission?.()) ?? false,
    );
  }

  private async attempt(name: string, ask: () => Promise<boolean>): Promise<boolean> {
    try {
      return await ask();
    } catch (error) {
      this.loggingService.warn(`SettingsStore ${name}`, error);
      return false;
    }
  }
}
