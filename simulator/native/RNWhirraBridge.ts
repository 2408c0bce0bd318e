import type { RNWhirraBridge } from '@/net/realtime/WhirraDispatcher';
import { noteOnDevice } from '../device/DeviceChannel';
import { sendEvent } from './sendEvent';

const whirraBridge: RNWhirraBridge = {
  processMessage: line => {
    noteOnDevice('The native part hears', line);
    if (line.includes('type:wl|profile-updated')) sendEvent('ProfileUpdated');
  },
};

export default whirraBridge;
