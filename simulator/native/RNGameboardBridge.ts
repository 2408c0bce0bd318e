import type { RNGameboardBridge } from '@/core/bridge/RNGameboardBridge';
import { noteOnDevice } from '../device/DeviceChannel';

/** What the board is told; there is no board yet. */
const gameboardBridge: Partial<RNGameboardBridge> = {
  callback: (callbackId, text) => noteOnDevice(`the board's request ${callbackId} is answered`, text),
};

export default gameboardBridge;
