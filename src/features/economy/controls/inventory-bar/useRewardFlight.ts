import { type RefObject, useEffect, useRef, useState } from 'react';
import type { HostInstance } from 'react-native';
import { AppEvents } from '@/core/events/AppEvents';
import { measureInWindowAsync } from '@/core/utils/measureAsync';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import type { DoobersHandle } from '@/ui/rewards/Doobers';
import type { Point } from '@/ui/rewards/flightPath';
import type { InventoryBarDoober } from '@/ui/rewards/flyIntoInventoryBar';

interface Flight extends Pick<InventoryBarDoober, 'productId' | 'quantity'> {
  readonly from: Point;
  readonly to: Point;
  /** Tells the caller that the reward has landed. Later calls do nothing. */
  readonly land: () => void;
}

/** Some platforms never answer for a view that has left the screen. */
const kMeasuringTime = 300;

/** Rewards fly to the newest bar on screen. */
const bars: object[] = [];

/**
 * Flies rewards to the picture of their balance. The caller is always told of the end: also when nothing can fly, when
 * the next reward takes over, and when the bar goes.
 */
export function useRewardFlight(anchors: ReadonlyMap<string, HostInstance>, bar: RefObject<HostInstance | null>) {
  const doobers = useRef<DoobersHandle>(null);
  const landing = useRef<() => void>(undefined);
  const [flight, setFlight] = useState<Flight>();
  const [awaited, setAwaited] = useState<string>();

  useMountEffect(() => {
    bars.push(bar);
    return () => {
      bars.splice(bars.indexOf(bar), 1);
      landing.current?.();
    };
  });

  useEventListener(AppEvents.InventoryBarDooberEvent, async (doober: InventoryBarDoober) => {
    if (bars.at(-1) !== bar) return;
    landing.current?.();
    const { productId, quantity, componentRef, animationCompleteCallback } = doober;
    const land = () => {
      if (landing.current !== land) return;
      landing.current = undefined;
      setFlight(undefined);
      setAwaited(undefined);
      animationCompleteCallback?.();
    };
    landing.current = land;
    setAwaited(productId);
    const way = await promiseWithTimeout(findWay(bar.current, componentRef, anchors.get(productId)), kMeasuringTime);
    if (!way) land();
    else if (landing.current === land) setFlight({ productId, quantity, ...way, land });
  });

  useEffect(() => {
    if (flight) doobers.current?.startAnimation(flight.land);
  }, [flight]);

  return { doobers, flight, awaited };
}

/** From the middle of one view to the corner of another, both seen from the bar. Fails for what is not on screen. */
async function findWay(bar: HostInstance | null, start?: HostInstance | null, end?: HostInstance) {
  if (!start || !end) return undefined;
  const [origin, source, target] = await Promise.all([
    measureInWindowAsync(bar),
    measureInWindowAsync(start),
    measureInWindowAsync(end),
  ]);
  const from = {
    x: source.x + (source.width - target.width) / 2 - origin.x,
    y: source.y + (source.height - target.height) / 2 - origin.y,
  };
  const to = { x: target.x - origin.x, y: target.y - origin.y };
  return [from.x, from.y, to.x, to.y].every(Number.isFinite) ? { from, to } : undefined;
}
