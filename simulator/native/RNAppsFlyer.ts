/*
 * Stands for the attribution service by noting what it is told; the attribution setting decides
 * whether starting succeeds.
 */
import type { RNAppsFlyer } from '@/features/install-attribution/services/marketingServices';
import { noteOnDevice } from '../device/DeviceChannel';
import { deviceId } from '../device/deviceStorage';
import { simulatedDevice } from '../device/simulatedDevice';

/**
 * Replaced as a whole by each setAdditionalData, never merged.
 */
let additionalData: object = {};

/** The attribution service, which campaigns ask what became of their links. */
const appsFlyer: RNAppsFlyer = {
  setOneLinkCustomDomains: async () => {},
  async start({ devKey }) {
    if (simulatedDevice.settings.attribution === 'fails') throw new Error('The attribution service does not answer');
    noteOnDevice('AppsFlyer has started');
    return devKey ? 'ok' : null;
  },
  getAppsFlyerUID: async () => `attributed-${deviceId}`,
  setCustomerUserId: id => noteOnDevice(`AppsFlyer knows ${id ?? 'nobody'}`),
  setAdditionalData(data) {
    additionalData = data;
  },
  // The additional data is spread last, so it wins over an event value of the same name.
  logEvent: async (name, values) => noteOnDevice(`AppsFlyer: ${name}`, { ...values, ...additionalData }),
};

export default appsFlyer;
