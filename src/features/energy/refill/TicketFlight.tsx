import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type HostInstance, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { measureInWindowAsync } from '@/core/utils/measureAsync';
import { Doobers, type DoobersHandle } from '@/ui/rewards/Doobers';
import type { FlightPath } from '@/ui/rewards/flightPath';

/** In milliseconds: one flight, and from one start to the next. */
const kFlightDuration = 600;
const kStagger = 40;

/** A view, or where one lies in the window. */
export type Place = HostInstance | null | Awaited<ReturnType<typeof measureInWindowAsync>>;

const measure = async (place: Place) => (place && 'x' in place ? place : measureInWindowAsync(place));

export interface TicketFlightHandle {
  /** Settles when the last ticket has landed. Fails where the way cannot be measured. */
  fly(from: Place, to: Place, count: number, onLanded?: () => void): Promise<void>;
}

interface TicketFlightProps {
  image: ImageSourcePropType;
  ref: Ref<TicketFlightHandle>;
}

interface Flight {
  readonly path: FlightPath;
  readonly count: number;
  readonly onLanded: () => void;
  readonly onEnd: () => void;
}

/** Tickets that fly over the view around it, from one place in it to another. */
export const TicketFlight = ({ image, ref }: TicketFlightProps) => {
  const layer = useRef<HostInstance>(null);
  const doobers = useRef<DoobersHandle>(null);
  const [flight, setFlight] = useState<Flight>();

  useEffect(() => {
    if (!flight) return undefined;
    const { count, onEnd, onLanded } = flight;
    const landings = Array.from({ length: count }, (_, ticket) =>
      setTimeout(onLanded, kFlightDuration + ticket * kStagger),
    );
    const stopCounting = () => landings.forEach(clearTimeout);
    doobers.current?.startAnimation(() => {
      stopCounting();
      onEnd();
    });
    return stopCounting;
  }, [flight]);

  useImperativeHandle(ref, () => ({
    async fly(from, to, count, onLanded = () => {}) {
      const [start, end, origin] = await Promise.all([measure(from), measure(to), measure(layer.current)]);
      // Dialogs are drawn smaller on narrow screens, and with them all that flies in them.
      const scale = origin.width / kLayerWidth;
      const middleOf = ({ x, y, width, height }: typeof origin) => ({
        x: (x + width / 2 - origin.x) / scale - kTicket.width / 2,
        y: (y + height / 2 - origin.y) / scale - kTicket.height / 2,
      });
      const path = { from: middleOf(start), to: middleOf(end) };
      await new Promise<void>(onEnd => setFlight({ path, count, onLanded, onEnd }));
    },
  }));

  return (
    <View ref={layer} collapsable={false} style={styles.layer}>
      <Doobers
        ref={doobers}
        {...flight?.path}
        {...kTicket}
        count={flight?.count ?? 0}
        source={image}
        animationDuration={kFlightDuration}
        staggerDelay={kStagger}
      />
    </View>
  );
};

const kTicket = { width: 74, height: 55 };
/** Only there to be measured. */
const kLayerWidth = 100;

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0, width: kLayerWidth, height: 1, pointerEvents: 'none' },
});
