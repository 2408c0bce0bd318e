import { useEffect } from 'react';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { useEventListener } from '../hooks/useEventListener';
import { useLatest } from '../hooks/useLatest';

const listeners = new Set<() => void>();

/** For the outermost view: it hears of each touch before anything takes it, and takes none itself. */
export function tellOfTouch(): boolean {
  for (const listener of listeners) listener();
  return false;
}

/** Tells of every touch, wherever it goes: to the script's views, or to the native board. */
export function useTouchAnywhere(listener: () => unknown): void {
  const latest = useLatest(listener);
  useEffect(() => {
    const hear = () => void latest.current();
    listeners.add(hear);
    return () => void listeners.delete(hear);
  }, []);
  useEventListener(HybridAppEvents.GameboardTouched, listener);
}
