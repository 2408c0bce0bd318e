/*
 * Holds the values that the script and the native side share, and carries native events to the
 * script. Writes from the script go through setObservable and reach the watchers of other modules;
 * writes from the native side go through changeObservable and reach the script as an event. Events
 * raised early wait in a queue until onListenersRegistered sends them as one batch. Badge,
 * session, permission and debug calls are answered from the simulated device.
 */
import type { BridgeObservableName } from '@/core/bridge/BridgeObservableNames';
import type { HybridAppEvent } from '@/core/bridge/HybridAppEvents';
import {
  kBatchedEvents,
  kObservableChanged,
  type NativeEventRecord,
  type RNAppBridge,
  type SharedValue,
} from '@/core/bridge/RNAppBridge';
import type { MemoryMeter } from '@/core/metrics/memoryUsage';
import type { KeychainEntry, RNAppBridgeForDebugging } from '@/debug/tools/RNAppBridgeForDebugging';
import type { AttributionSwitch } from '@/features/install-attribution/services/marketingServices';
import type { RNDebugMenu, RNNotificationPermission } from '@/features/settings';
import type { NotificationSwitch } from '@/features/solo-challenge/notices/RNSoloChallengeBridge';
import type { IconBadge } from '@/features/widget';
import { deviceNotifications } from '../device/deviceNotifications';
import { deviceStorage, kIconBadge, kSharedValues } from '../device/deviceStorage';
import { deviceChannel, noteOnDevice } from '../device/DeviceChannel';
import { dismissNativeSplash } from '../device/nativeSplash';
import { permissionQuestion } from '../device/permissionQuestion';
import { savedSession } from '../device/savedSession';
import { simulatedDevice } from '../device/simulatedDevice';
import { readKeychain } from './RNSecureStorage';
import { sendEvent } from './sendEvent';

/**
 * Holds only the values to be kept; the full set goes under kSharedValues.
 */
const kStorageKey = 'RNAppBridge.observables';
type Values = Partial<Record<BridgeObservableName, SharedValue>>;

const kept = JSON.parse(deviceStorage.get(kStorageKey) ?? '{}') as Values;
/**
 * A copy, so that values set without isKept do not slip into kept and get stored with it.
 */
const values: Values = { ...kept };

/** Events raised before the app listens. */
const waiting: NativeEventRecord[] = [];
/**
 * Turns true once and stays so until the module is loaded anew.
 */
let isHeard = false;

/** What any other module of the native part calls to report something to the app. */
export function raise(key: HybridAppEvent, payload: unknown = null): void {
  // Before the script listens, the order of calls is preserved in the queue; afterwards each event
  // goes out at once.
  if (isHeard) sendEvent(key, payload);
  else waiting.push({ key, payload });
}

/**
 * Entries are only added, so a listener stays for the life of the page.
 */
const watchers: { readonly name: BridgeObservableName; readonly listener: (value: SharedValue) => void }[] = [];

/** For other modules: calls the listener whenever the script sets the value. */
export const watchObservable = (name: BridgeObservableName, listener: (value: SharedValue) => void): void =>
  void watchers.push({ name, listener });

/** Changes a shared value on the native side. */
export function changeObservable(name: BridgeObservableName, value: SharedValue): void {
  // Does not call the watchers and leaves kept alone, so the change reaches the script but is not
  // among the values read back at the next load.
  values[name] = value;
  deviceStorage.set(kSharedValues, JSON.stringify(values));
  sendEvent(kObservableChanged, { name, value });
}

/**
 * Gives undefined for a value nobody has set, where getObservable answers null.
 */
export const sharedValue = (name: BridgeObservableName): SharedValue => values[name];

/**
 * Strictly true: an unset value counts as no popup.
 */
export const isScriptShowingPopup = (): boolean => values.IsRNShowingPopup === true;

/**
 * Each entry becomes a JSON string of its own, so the result is a list of texts and not of
 * objects.
 */
const getKeychain = async (): Promise<string[]> =>
  Object.entries(readKeychain()).map(([key, value]) => JSON.stringify({ key, value } satisfies KeychainEntry));

/** Only Chromium tells, and only of the script. */
const measureMemory = async (): Promise<number> => {
  // The cast is needed because memory is no standard field; without it the result is 0.
  const { memory } = performance as { memory?: { usedJSHeapSize: number } };
  // Bytes to mebibytes: 52,428,800 / 1,048,576 = 50.
  return (memory?.usedJSHeapSize ?? 0) / 2 ** 20;
};

/** The system asks once. */
export async function askForNotifications(): Promise<boolean> {
  // With an answer already given, no question appears and the earlier answer decides.
  const { permission } = deviceNotifications.now;
  if (permission === 'NotDetermined')
    deviceNotifications.allow((await permissionQuestion.ask()) ? 'Authorized' : 'Denied');
  // Read afresh, because allow may have changed the permission since the first look.
  return deviceNotifications.now.permission === 'Authorized';
}

// Option changes sent over the device channel take the same path as native ones, so the script
// hears of them.
deviceChannel.listen(message => {
  if (message.to === 'app' && message.do === 'changeOption') changeObservable(message.name, message.value);
});

const appBridge: RNAppBridge &
  RNNotificationPermission &
  RNDebugMenu &
  RNAppBridgeForDebugging &
  MemoryMeter &
  AttributionSwitch &
  IconBadge &
  NotificationSwitch = {
  async onListenersRegistered() {
    // Set before the queue is emptied, so that later events go straight out. splice takes all
    // records at once, and a second call finds nothing to send again.
    isHeard = true;
    const records = waiting.splice(0);
    if (records.length > 0) sendEvent(kBatchedEvents, records);
  },
  setObservable(name, value, isKept) {
    // Stored before the watchers run, since a watcher may read it back through sharedValue instead
    // of using its argument, as the ads bridge does.
    values[name] = value;
    deviceStorage.set(kSharedValues, JSON.stringify(values));
    for (const watcher of watchers) if (watcher.name === name) watcher.listener(value);
    if (!isKept) return;
    kept[name] = value;
    deviceStorage.set(kStorageKey, JSON.stringify(kept));
  },
  getObservable: async name => values[name] ?? null,
  logout: async isByPlayer => savedSession.end(isByPlayer),
  setAppBadgeCount: count => deviceStorage.set(kIconBadge, String(count)),
  // Storage holds text, hence the conversion; with no badge stored the count is 0.
  getAppBadgeCount: async () => Number(deviceStorage.get(kIconBadge) ?? 0),
  areNotificationsEnabled: async () => deviceNotifications.now.permission === 'Authorized',
  askForInGameUserNotificationPermissions: askForNotifications,
  requestPushNotifPermission: askForNotifications,
  showDebugMenu: () => noteOnDevice('Opens the native debug menu'),
  dismissSplashScreen: dismissNativeSplash,
  finishLogout: () => noteOnDevice('signed out'),
  getProcessMemoryUsage: measureMemory,
  getJavaHeapMemoryUsage: measureMemory,
  isAppsFlyerTrackingEnabled: async () => simulatedDevice.settings.attribution !== 'off',
  appsFlyerInitialized: () => {},
  switchiOSAppIcon: icon => noteOnDevice(`app icon: ${icon ?? 'the usual one'}`),
  writeScreenshotToCameraRoll: async () => noteOnDevice('took a screenshot'),
  getAllKeychainData: getKeychain,
  testCopyKeychainData: getKeychain,
  // Shows only the kept values, not those that last until the next load.
  getAllUserDefaults: async () => JSON.stringify({ session: savedSession.now, observables: kept }),
};

export default appBridge;
