/*
 * Turns analytics calls into notes on the device: events with their values, the user's id and the
 * reset.
 */
import type { RNFirebaseAnalytics } from '@/features/install-attribution/services/marketingServices';
import { noteOnDevice } from '../device/DeviceChannel';

const firebaseAnalytics: RNFirebaseAnalytics = {
  logEvent: (name, values) => noteOnDevice(`Firebase: ${name}`, values),
  // Null and undefined are noted as nobody.
  setUserId: id => noteOnDevice(`Firebase knows ${id ?? 'nobody'}`),
  resetAnalyticsData: () => noteOnDevice('Firebase has forgotten the player'),
};

export default firebaseAnalytics;
