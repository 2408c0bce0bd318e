import type { RNWhirraBridge } from '@/net/realtime/WhirraDispatcher';
import { noteOnDevice } from '../device/DeviceChannel';

const whirraBridge: RNWhirraBridge = {
  processMessage: line => noteOnDevice('The native part hears', line),
};

export default whirraBridge;
