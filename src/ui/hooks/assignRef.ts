import type { Ref } from 'react';

/** Passes an instance on to a `ref` from elsewhere, whichever kind it is. */
export function assignRef<T>(ref: Ref<T> | undefined, instance: T | null): void | (() => void) {
  if (typeof ref === 'function') return ref(instance);
  if (ref) ref.current = instance;
  return undefined;
}
