/*
 * Leaves a note on the device for each haptic tap.
 */
import type { RNHaptics } from '@/features/settings';
import { noteOnDevice } from '../device/DeviceChannel';

const haptics: RNHaptics = { tap: () => noteOnDevice('Haptic tap') };

export default haptics;
