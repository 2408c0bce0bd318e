import { useEffect, useState } from 'react';

/** How many parts of something large are drawn: one more with each frame, so that none waits for all of them. */
export function usePartByPart(count: number, isAtOnce: boolean): number {
  const [drawn, setDrawn] = useState(isAtOnce ? count : 0);
  useEffect(() => {
    if (drawn >= count) return undefined;
    const frame = requestAnimationFrame(() => setDrawn(drawn + 1));
    return () => cancelAnimationFrame(frame);
  }, [count, drawn]);
  return drawn;
}
