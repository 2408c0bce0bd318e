import { useEffect, useRef, useState } from 'react';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';

/** Counts to each new value within a second, quickly first and then slower. */
export function useCount(value: number, duration = 1000): number {
  const [shown, setShown] = useState(value);
  const latest = useRef(value);
  useEffect(() => {
    const from = latest.current;
    const begun = Date.now();
    let frame = 0;
    const count = () => {
      const share = isMotionReduced() ? 1 : Math.min((Date.now() - begun) / duration, 1);
      latest.current = Math.round(from + (value - from) * easings.outCubic(share));
      setShown(latest.current);
      if (share < 1) frame = requestAnimationFrame(count);
    };
    if (from !== value) count();
    return () => cancelAnimationFrame(frame);
  }, [duration, value]);
  return shown;
}
