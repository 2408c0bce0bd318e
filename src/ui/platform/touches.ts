import { useEffect, useEffectEvent } from 'react';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { useEventListener } from '../hooks/useEventListener';

const listeners = new Set<() => void>();

/** For the outermost view: it hears of each touch before anything takes it, and takes none itself. */
export function tellOfTouch(): boolean {
  for (const listener of listeners) listener();
  return false;
}

/** Tells of every touch, wherever it goes: to the script's views, or to the native board. */
export function useTouchAnywhere(listener: () => unknown): void {
  const tell = useEffectEvent(listener);
  useEffect(() => {
    const hear = () => void tell();
    listeners.add(hear);
    return () => void listeners.delete(hear);
  }, []);
  useEventListener(HybridAppEvents.GameboardTouched, listener);
}
