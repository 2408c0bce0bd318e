import { useEffect, useRef } from 'react';

/** What opens takes the focus, so that a screen reader goes on there, and gives it back when it goes. */
export function useFocusHere() {
  const ref = useRef<HTMLElement>(null);
  useEffect(() => {
    const before = document.activeElement;
    ref.current?.focus({ preventScroll: true });
    return () => {
      if (before instanceof HTMLElement && before.isConnected) before.focus({ preventScroll: true });
    };
  }, []);
  return ref;
}
