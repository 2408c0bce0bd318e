import type { HostInstance } from 'react-native';

/** On devices nothing but touches reaches what lies behind; see the browser's variant. */
export const holdBackground = (_front: HostInstance | null, _isHeld: boolean): void => {};
