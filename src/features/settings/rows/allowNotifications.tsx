import { Linking } from 'react-native';
import { isAndroid } from '@/core/build/isAndroid';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { AuthorizationStatus } from '@/shell/notifications/push-opt-in/optInStatuses';
import { PushPermission } from '@/shell/notifications/push-opt-in/PushPermission';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { showNotice } from './showNotice';
import { settingsStore } from './stores';

const kName = 'SettingsStore';

/**
 * Turns a kind of notification on, as far as the system lets the app notify the player. The system asks once: who has
 * refused is led to its settings, and what they wanted is on as soon as they allow it there.
 */
export async function allowNotifications(turnOn: () => void | Promise<void>): Promise<void> {
  const store = settingsStore();
  const isSamePlayer = samePlayer();
  if (isAndroid()) void store.requestPushNotifPermissionOncePerDevice();
  if (!store.areNotificationAlertsEnabled && (await isRefused())) {
    if (isSamePlayer()) leadToSystemSettings(turnOn);
    return;
  }
  const isAllowed = await store.validatePushNotifPermissions();
  if (!isSamePlayer()) return;
  if (isAllowed) await turnOn();
  else showNotice(loc('settings_notifs_refused'));
}

const isRefused = async (): Promise<boolean> =>
  (await new PushPermission(kName).fetchStatus()) === AuthorizationStatus.Denied;

function leadToSystemSettings(turnOn: () => void | Promise<void>): void {
  const open = async () => {
    // Now, and not on the way back: a change in the system's settings may end the app.
    void turnOn();
    try {
      await Linking.openSettings();
    } catch (error) {
      DependencyContainer.get(ServiceTypes.Logging).error(`${kName} openSettings`, error);
    }
  };
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <StandardDialog
      title={loc('settings_notifs_denied_title')}
      message={loc('settings_notifs_denied_message')}
      buttonText={loc('settings_notifs_denied_open')}
      onPress={open}
    />
  ));
}
