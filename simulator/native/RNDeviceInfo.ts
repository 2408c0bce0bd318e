/*
 * Describes the simulated phone or tablet. Model, system and size are fixed at load, while safe
 * area, advertising id and language are functions that read the settings at each call.
 */
import type { RNDeviceInfo } from '@/core/device/RNDeviceInfo';
import { frameOf, isTablet as isTabletOf } from '../device/deviceSettings';
import { deviceId } from '../device/deviceStorage';
import { isFramed } from '../device/isFramed';
import { simulatedDevice } from '../device/simulatedDevice';
import { sendEvent } from './sendEvent';

simulatedDevice.subscribe('language', language => sendEvent('PreferredLocaleChanged', language));

/**
 * Read once, so another platform shows only after a reload.
 */
const { platform } = simulatedDevice.settings;
const isAndroid = platform === 'android';
const isTablet = isTabletOf(simulatedDevice.settings);

const deviceInfo: RNDeviceInfo = {
  model: isAndroid ? (isTablet ? 'Slate 11' : 'Pebble 8') : isTablet ? 'Tablet14,3' : 'Phone16,1',
  manufacturer: 'Simulator',
  systemVersion: isAndroid ? '16' : '26.1',
  uniqueId: `simulated-${deviceId}`,
  vendorId: `00000000-0000-4000-8000-${deviceId.padStart(12, '0')}`,
  isTablet,
  maxMemoryMB: 512,
  totalMemoryMB: 8192,
  webViewVersion: /Chrome\/([\d.]+)/.exec(globalThis.navigator?.userAgent ?? '')?.[1] ?? '',
  // Insets apply only inside a frame; otherwise top and bottom are 0.
  getSafeArea: () => (isFramed() ? frameOf(simulatedDevice.settings) : { top: 0, bottom: 0 }),
  // Only 'allowed' yields an id made from deviceId, padded to the twelve places of a UUID's last
  // group: '42' would become '000000000042'.
  getAdvertisingIdentifier: () =>
    simulatedDevice.settings.tracking === 'allowed'
      ? `0ad00000-0000-4000-8000-${deviceId.padStart(12, '0')}`
      : '00000000-0000-0000-0000-000000000000',
  getCarrier: () => '',
  getPreferredLocale: () => simulatedDevice.settings.language,
};

export default deviceInfo;
