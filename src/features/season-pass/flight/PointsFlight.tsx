import { type RefObject, useRef, useState } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { measureInWindowAsync } from '@/core/utils/measureAsync';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { Doobers, type DoobersHandle } from '@/ui/rewards/Doobers';
import type { Point } from '@/ui/rewards/flightPath';
import { motion } from '@/ui/theme/tokens';
import { pointsImageSource } from '../controls/PointsPicture';

/** The payload of `PglDooberEvent`: where a reward lies in the window, and which event tells that it has landed. */
export interface PointsFlightRequest extends Point {
  readonly finishedEventName: string;
}

interface Flight {
  readonly id: number;
  readonly from: Point;
  readonly to: Point;
}

let flightCount = 0;

interface PointsFlightProps {
  /** What the keys fly to: the icon in the header's bar. */
  target: RefObject<HostInstance | null>;
}

/**
 * Flies the keys of claimed goals to the bar of the header that it stands in. Rows wait until their keys have landed,
 * so each flight ends, also where nothing can fly.
 */
export const PointsFlight = ({ target }: PointsFlightProps) => {
  const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
  const layer = useRef<HostInstance>(null);
  /** Those that have not ended, by number. */
  const [awaited] = useState(() => new Map<number, string>());
  const [flights, setFlights] = useState<Flight[]>([]);

  function end(id: number): void {
    const finishedEventName = awaited.get(id);
    if (!finishedEventName) return;
    awaited.delete(id);
    setFlights(all => all.filter(flight => flight.id !== id));
    // The caller may have named the second one itself: it comes once.
    for (const event of new Set([finishedEventName, AppEvents.PglDooberFinishedEvent])) {
      eventEmitterService.emitWithType(event, true);
    }
  }

  useEventListener(AppEvents.PglDooberEvent, async ({ finishedEventName, x, y }: PointsFlightRequest) => {
    const id = ++flightCount;
    awaited.set(id, finishedEventName);
    eventEmitterService.emit(AppEvents.PglStartClaimKeyEvent);
    if (isMotionReduced()) return end(id);
    try {
      const [icon, origin] = await Promise.all([
        measureInWindowAsync(target.current),
        measureInWindowAsync(layer.current),
      ]);
      const from = { x: x - origin.x, y: y - origin.y };
      const to = {
        x: icon.x + (icon.width - kKey.width) / 2 - origin.x,
        y: icon.y + (icon.height - kKey.height) / 2 - origin.y,
      };
      setFlights(all => [...all, { id, from, to }]);
    } catch {
      end(id);
    }
  });
  useMountEffect(() => () => [...awaited.keys()].forEach(end));

  return (
    <View ref={layer} collapsable={false} style={styles.layer}>
      {flights.map(({ id, ...way }) => (
        <Keys key={id} {...way} onEnd={() => end(id)} />
      ))}
    </View>
  );
};

interface KeysProps {
  from: Point;
  to: Point;
  onEnd: () => void;
}

const Keys = ({ from, to, onEnd }: KeysProps) => {
  const doobers = useRef<DoobersHandle>(null);
  useMountEffect(() => doobers.current?.startAnimation(onEnd));
  return (
    <Doobers
      ref={doobers}
      source={pointsImageSource()}
      {...kKey}
      from={from}
      to={to}
      scalePath={kScalePath}
      count={10}
      animationDuration={motion.coinFlight.duration}
      staggerDelay={motion.coinFlight.stagger}
    />
  );
};

const kKey = { width: 24, height: 19 };
const kScalePath = { time: [0, 0.4, 1], scale: [1, 1.25, 0.8] };

const styles = StyleSheet.create({
  /** Only there to be measured: what flies leaves it at once. */
  layer: { position: 'absolute', top: 0, left: 0, width: 1, height: 1, zIndex: 1, pointerEvents: 'none' },
});

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [AppEvents.PglDooberEvent]: [request: PointsFlightRequest];
  }
}
