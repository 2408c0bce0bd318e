import { NativeModules } from 'react-native';
import { afterEach, expect, it, vi } from 'vitest';
import { simulatedDevice } from '@simulator/device/simulatedDevice';
import { LoggingService } from '../logging/LoggingService';
import { ConnectivityStore, type RNConnectivity } from './ConnectivityStore';

afterEach(() => {
  vi.restoreAllMocks();
  simulatedDevice.change({ online: true });
});

const create = async () => {
  const store = new ConnectivityStore(new LoggingService());
  await store.whenInitialized;
  return store;
};

it('follows the network from the start on', async () => {
  simulatedDevice.change({ online: false });
  const store = await create();
  expect(store.isOnline).toBe(false);
  simulatedDevice.change({ online: true });
  expect(store.isOnline).toBe(true);
});

it('keeps its state when the device cannot answer', async () => {
  const store = await create();
  vi.spyOn(console, 'warn').mockReturnValue();
  vi.spyOn(NativeModules['RNConnectivity'] as RNConnectivity, 'isOnline').mockRejectedValue(new Error('busy'));
  await store.updateConnectivity();
  expect(store.isOnline).toBe(true);
});
