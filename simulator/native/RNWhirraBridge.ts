/*
 * Notes what the script passes on from the realtime connection and reacts to two kinds of message,
 * found by plain text search without parsing the line.
 */
import type { RNWhirraBridge } from '@/net/realtime/WhirraDispatcher';
import { noteOnDevice } from '../device/DeviceChannel';
import { hearOfGoals } from './RNPGLBridge';
import { sendEvent } from './sendEvent';

const whirraBridge: RNWhirraBridge = {
  processMessage: line => {
    noteOnDevice('The native part hears', line);
    if (line.includes('type:wl|profile-updated')) sendEvent('ProfileUpdated');
    if (line.includes('type:wl|goals-switched')) void hearOfGoals();
  },
};

export default whirraBridge;
