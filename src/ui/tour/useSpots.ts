import { useEffect, useEffectEvent, useState } from 'react';
import type { HostInstance } from 'react-native';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { measureInWindowAsync } from '@/core/utils/measureAsync';

/** In points, from the upper left corner of the step. */
export interface Spot {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

/** Asks for the views. Their owner may not be there, or may answer nothing. */
type ViewsRequest = (take: (views: readonly (HostInstance | null)[]) => void) => unknown;

/** Milliseconds. The device may be turned, and lists may scroll. */
const kLook = 120;
const kPatience = 2 * kSecondInMillis;

const measures = ['x', 'y', 'width', 'height'] as const;
const isSame = (one: readonly Spot[], other: readonly Spot[] | undefined): boolean =>
  one.length === other?.length &&
  one.every((spot, place) => measures.every(measure => Math.abs(spot[measure] - other[place]![measure]) < 1));

async function measure(views: readonly (HostInstance | null)[], step: HostInstance): Promise<readonly Spot[]> {
  const [corner, ...places] = await Promise.all([step, ...views].map(measureInWindowAsync));
  return places.map(({ x, y, width, height }) => ({ x: x - corner!.x, y: y - corner!.y, width, height }));
}

/** Follows views of the screen below, once they have come to rest. `onMissing` runs when they cannot be found for two seconds. */
export function useSpots(step: { current: HostInstance | null }, request: ViewsRequest, onMissing: () => void) {
  const [spots, setSpots] = useState<readonly Spot[]>();
  const ask = useEffectEvent(request);
  const giveUp = useEffectEvent(onMissing);
  useEffect(() => {
    let last: readonly Spot[] | undefined;
    let lastSeen = Date.now();
    const take = (next: readonly Spot[]) => {
      if (next.some(({ height, width }) => width === 0 || height === 0)) return;
      lastSeen = Date.now();
      if (isSame(next, last)) setSpots(shown => (isSame(next, shown) ? shown : next));
      last = next;
    };
    const look = () => {
      ask(views => {
        if (step.current && views.length > 0 && !views.includes(null))
          measure(views, step.current).then(take, () => {});
      });
      if (TimeUtils.isRecent(lastSeen, kPatience)) return;
      clearInterval(timer);
      giveUp();
    };
    const timer = setInterval(look, kLook);
    return () => clearInterval(timer);
  }, [step]);
  return spots;
}
