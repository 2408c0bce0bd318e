import type { RefObject } from 'react';
import type { HostInstance } from 'react-native';

/** The touchable that was pressed last. Its ref is empty once it has left the screen. */
export const lastPress: { view?: RefObject<HostInstance | null> } = {};
