/*
 * Joins two sources, the panel's `foreground` setting and the page's visibility, into one status.
 * Both report to `tell`, which passes a change on to the listeners; `useAppState` draws on the
 * same set.
 */
import { useSyncExternalStore } from 'react';
import { simulatedDevice } from '../device/simulatedDevice';

type Status = 'active' | 'background';

const isHidden = () => globalThis.document?.visibilityState === 'hidden';
const status = (): Status => (simulatedDevice.settings.foreground && !isHidden() ? 'active' : 'background');

const listeners = new Set<(status: Status) => void>();
let told = status();

const tell = () => {
  // One source can change without effect: if the page is hidden while `foreground` is already
  // false, the status stays `background` and nobody is told.
  if (told === status()) return;
  told = status();
  for (const listener of listeners) listener(told);
};
simulatedDevice.subscribe('foreground', tell);
globalThis.document?.addEventListener('visibilitychange', tell);

/** In the background when the panel says so, or when the browser hides the page. */
export const AppState = {
  isAvailable: true,
  get currentState(): Status {
    return status();
  },
  addEventListener(event: string, listener: (status: Status) => void) {
    if (event === 'change') listeners.add(listener);
    return { remove: () => void listeners.delete(listener) };
  },
};

const subscribe = (listener: () => void) => AppState.addEventListener('change', listener).remove;

export const useAppState = (): Status => useSyncExternalStore(subscribe, status);
