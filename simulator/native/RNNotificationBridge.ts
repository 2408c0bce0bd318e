/*
 * Tells which notification permission the device has at present, without asking the player for it.
 */
import type { RNNotificationBridge } from '@/shell/notifications/push-opt-in/PushPermission';
import { deviceNotifications } from '../device/deviceNotifications';

const notificationBridge: RNNotificationBridge = {
  fetchAuthorizationStatus: async () => deviceNotifications.now.permission,
};

export default notificationBridge;
