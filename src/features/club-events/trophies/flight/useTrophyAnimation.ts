/*
 * Keeps one TrophyRun for as long as the component is mounted, and hands out its state and
 * controls as a tuple.
 */
import { useState } from 'react';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import type { Point } from '@/ui/rewards/flightPath';
import { TrophyRun } from './TrophyRun';

/** Totals after each award, and where its five trophies appear. */
export function useTrophyAnimation(
  totals: readonly number[],
  offsets: readonly Point[],
  start: number,
  isBoosted: boolean,
  analyticsValue: string,
  onFinished: () => void,
) {
  // Built on the first render alone: later changes to the arguments, onFinished included, do not
  // reach the run.
  const [run] = useState(() => new TrophyRun({ totals, offsets, start, isBoosted, analyticsValue, onFinished }));
  // Passed without its object, so stop must not depend on the caller's this. The same holds for
  // start and skipDooberAnimation below.
  useMountEffect(() => run.stop);
  return [run.counter, run.awards, run.count, run.start, run.skipDooberAnimation] as const;
}
