/*
 * Puts the name of each logged event into the device's notes, marked as Facebook's.
 */
import type { RNFacebookAppEvents } from '@/features/install-attribution/services/marketingServices';
import { noteOnDevice } from '../device/DeviceChannel';

const facebookAppEvents: RNFacebookAppEvents = {
  logEvent: name => noteOnDevice(`Facebook: ${name}`),
};

export default facebookAppEvents;
