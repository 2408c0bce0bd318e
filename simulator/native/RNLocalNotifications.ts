/*
 * Schedules local notifications and sends the due ones to the script as events while the app is
 * active. A single timer waits for the earliest date. It is set anew by each round of delivery,
 * which follows configuring, scheduling, a change of the app's state or clock, and the timer
 * itself. Notifications that the player opened are reported separately.
 */
import { kLocalNotificationReceived, type RNLocalNotifications } from '@/core/native/RNLocalNotifications';
import { noteOnDevice } from '../device/DeviceChannel';
import { deviceNotifications } from '../device/deviceNotifications';
import { simulatedDevice } from '../device/simulatedDevice';
import { AppState } from '../react-native/AppState';
import { askForNotifications, raise } from './RNAppBridge';
import { sendEvent } from './sendEvent';

/** The longest time that a browser's timer can wait. */
const kLongestWait = 2 ** 31 - 1;

/**
 * Due notifications are held back until the script has called `configure`.
 */
let isConfigured = false;
let timer: ReturnType<typeof setTimeout> | undefined;

/** While the app is open its notifications are its own matter. The panel, which plays the device's system, has the others. */
function handOverDue(): void {
  // Cleared before the check, so that no timer keeps running in the background and there are never
  // two.
  clearTimeout(timer);
  if (!isConfigured || AppState.currentState !== 'active') return;
  for (const notification of deviceNotifications.takeDue(Date.now())) {
    sendEvent(kLocalNotificationReceived, notification);
  }
  const dates = deviceNotifications.now.scheduled.map(({ date }) => date);
  // A date 30 days ahead exceeds the limit of about 24.8 days, and a browser would fire such a
  // timer at once. Cut to the limit, it fires early, finds nothing due and waits for the rest.
  if (dates.length > 0) timer = setTimeout(handOverDue, Math.min(Math.min(...dates) - Date.now(), kLongestWait));
}

/** One platform writes the id as a text. */
function reportOpened(): void {
  const id = deviceNotifications.takeOpened();
  const { platform } = simulatedDevice.settings;
  // Compared with undefined, so that the id 0 counts too.
  if (id !== undefined) raise('HandleRNLocalNotificationAction', { id: platform === 'android' ? String(id) : id });
}

AppState.addEventListener('change', handOverDue);
simulatedDevice.subscribe('clockOffset', handOverDue);
deviceNotifications.watchOpened(reportOpened);

const localNotifications: RNLocalNotifications = {
  createChannel: () => {},
  configure({ popInitialNotification }) {
    // Must come before the delivery below, which would otherwise return at once.
    isConfigured = true;
    if (popInitialNotification) reportOpened();
    handOverDue();
  },
  schedule(notification) {
    deviceNotifications.schedule(notification);
    noteOnDevice(`Notification for ${new Date(notification.date).toLocaleString('en-GB')}`, notification);
    handOverDue();
  },
  // The timer may stay: if it fires for a cancelled notification, the round finds nothing due and
  // waits for the next date.
  cancel: id => deviceNotifications.cancel(id),
  cancelAll: () => deviceNotifications.cancelAll(),
  async requestPermissions() {
    await askForNotifications();
  },
};

export default localNotifications;
