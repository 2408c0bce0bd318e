import { useRef } from 'react';
import type { FlatListInstance } from 'react-native';

/**
 * Lets a list, and those within it, count what is in view from the first scroll on. Devices tell it of the finger by
 * themselves, browsers do not.
 */
export function useInteraction() {
  const list = useRef<FlatListInstance>(null);
  const hasScrolled = useRef(false);
  const onScroll = () => {
    if (!hasScrolled.current) list.current?.recordInteraction();
    hasScrolled.current = true;
  };
  return { list, onScroll };
}
