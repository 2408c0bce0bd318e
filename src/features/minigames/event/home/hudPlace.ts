import type { HostInstance } from 'react-native';

/** Home's button, for the tour that points at it. */
export const hudPlace: { current: HostInstance | null } = { current: null };
