import { useSyncExternalStore } from 'react';
import { Dimensions as WebDimensions } from 'react-native-web';
import { simulatedDevice } from '../device/simulatedDevice';

type Measures = { width: number; height: number; scale: number; fontScale: number };

/** The device's screen is the page it runs in, not the monitor around it. */
function measure(): Record<'window' | 'screen', Measures> {
  const window = { ...WebDimensions.get('window'), fontScale: simulatedDevice.settings.textSize };
  return { window, screen: window };
}

let current: ReturnType<typeof measure> | undefined;
const listeners = new Set<(measures: ReturnType<typeof measure>) => void>();

function announce(): void {
  current = measure();
  for (const listener of listeners) listener(current);
}

WebDimensions.addEventListener('change', announce);
// The page has its new size before the app hears which model it is on now, and with it of the system's bars.
simulatedDevice.subscribe('model', announce);

export const Dimensions = {
  get: (name: 'window' | 'screen'): Measures => (current ??= measure())[name],
  addEventListener(_event: 'change', listener: (measures: ReturnType<typeof measure>) => void) {
    listeners.add(listener);
    return { remove: () => void listeners.delete(listener) };
  },
};

const subscribe = (listener: () => void) => Dimensions.addEventListener('change', listener).remove;

const measureWindow = (): Measures => Dimensions.get('window');

export const useWindowDimensions = (): Measures => useSyncExternalStore(subscribe, measureWindow, measureWindow);
