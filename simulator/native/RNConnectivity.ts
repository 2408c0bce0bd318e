/*
 * Takes the connection from the online setting, which answers questions and sends an event at each
 * change; the type is 'wifi' throughout.
 */
import { kConnectivityChanged, type RNConnectivity } from '@/core/life-cycle/ConnectivityStore';
import { simulatedDevice } from '../device/simulatedDevice';
import { sendEvent } from './sendEvent';

simulatedDevice.subscribe('online', online => sendEvent(kConnectivityChanged, online));

const connectivity: RNConnectivity = {
  isOnline: async () => simulatedDevice.settings.online,
  connectionType: async () => 'wifi',
};

export default connectivity;
