import { DeviceEventEmitter } from 'react-native-web';
import { deviceChannel } from '../device/DeviceChannel';

/** Sends an event to the app as the native part does: it arrives at `NativeEventEmitter` and `DeviceEventEmitter`. */
export const sendEvent = (name: string, body?: unknown): void => {
  DeviceEventEmitter.emit(name, body);
};

deviceChannel.listen(message => {
  if (message.to === 'app' && message.do === 'sendEvent') sendEvent(message.name, message.body);
});
