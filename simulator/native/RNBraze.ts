/*
 * Notes what the messaging service is told; the takesAttributes setting decides whether attributes
 * are accepted.
 */
import type { RNBraze } from '@/features/marketing-messages/services/RNBraze';
import { noteOnDevice } from '../device/DeviceChannel';
import { simulatedDevice } from '../device/simulatedDevice';

async function take(key: string, value: unknown): Promise<boolean> {
  // Read at each call, so a changed setting counts from the next attribute on.
  const isTaken = simulatedDevice.settings.takesAttributes;
  noteOnDevice(isTaken ? `Braze: ${key} is ${String(value)}` : `Braze refuses ${key}`);
  return isTaken;
}

/** The service behind the maker's messages, without the messages. */
const braze: RNBraze = {
  changeUser: id => noteOnDevice(`Braze knows ${id}`),
  setCustomUserAttribute: take,
  // Seconds become the milliseconds that Date expects: 86,400 gives 86,400,000, one day after the
  // epoch.
  setDateCustomUserAttribute: (key, seconds) => take(key, new Date(seconds * 1000)),
  logCustomEvent: (name, properties) => noteOnDevice(`Braze: ${name}`, properties),
  logPurchase: (productId, price, currency) => noteOnDevice(`Braze: ${productId} for ${price} ${currency}`),
};

export default braze;
