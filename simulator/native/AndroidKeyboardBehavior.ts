/*
 * Notes each requested keyboard mode on the device; 16 'shrinks the window', unlisted numbers
 * 'stay away'.
 */
import { noteOnDevice } from '../device/DeviceChannel';

/** By Android's own flags. */
const modes: Readonly<Record<number, string>> = { 16: 'shrinks the window', 32: 'moves the window up' };

export default {
  setSoftInputMode: (mode: number) => noteOnDevice(`the keyboard ${modes[mode] ?? 'stays away'}`),
};
