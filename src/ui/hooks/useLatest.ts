import { type RefObject, useEffect, useRef } from 'react';

/** What the component was last drawn with, for listeners and timers that live longer than one drawing. */
export function useLatest<T>(value: T): RefObject<T> {
  const latest = useRef(value);
  useEffect(() => {
    latest.current = value;
  });
  return latest;
}
