import { createContext } from 'react';
import type { Animated } from 'react-native';

/** How far the surrounding touchable is pressed, from 0 to 1, for content that moves with it. */
export const PressContext = createContext<Animated.Value | undefined>(undefined);
