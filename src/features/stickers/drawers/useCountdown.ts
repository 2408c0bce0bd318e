import { useEffect, useEffectEvent, useState } from 'react';
import { kSecondInMillis } from '@/core/time/TimeConstants';

/** Counts seconds down to 0 and calls `onEnd` there, unless it is stopped before. */
export function useCountdown(seconds: number, onEnd: () => void) {
  const [left, setLeft] = useState(seconds);
  const [isRunning, setRunning] = useState(true);
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    if (!isRunning) return undefined;
    if (left <= 0) return end();
    const timer = setTimeout(() => setLeft(left - 1), kSecondInMillis);
    return () => clearTimeout(timer);
  }, [left, isRunning]);
  return { left, isRunning, stop: () => setRunning(false) };
}
