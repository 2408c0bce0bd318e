import { DeviceEventEmitter } from 'react-native-web';

/** Sends an event to the app as the native part does: it arrives at `NativeEventEmitter` and `DeviceEventEmitter`. */
export const sendEvent = (name: string, body?: unknown): void => {
  DeviceEventEmitter.emit(name, body);
};
