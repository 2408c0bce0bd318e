/*
 * Animates pictures from the wallet to the place where they were spent. An event for spent energy
 * or tokens makes begin measure both ends and store a flight; the render then places Doobers at
 * the start, and an effect sets it going. The callback that came with the event is called at the
 * end, or at once if measuring fails, so the sender is not left waiting.
 */
import { type RefObject, useEffect, useRef, useState } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import { AppEvents } from '@/core/events/AppEvents';
import { measureInWindowAsync } from '@/core/utils/measureAsync';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { Doobers, type DoobersHandle } from '@/ui/rewards/Doobers';
import type { SpentOnGoal } from './pressGoal';

const kTicket = 24;
/** Milliseconds for each point of the way. */
const kPace = 1.2;

/**
 * Slow, then faster: the first half of the time covers 0.4 of the way.
 */
const kPath = { time: [0, 0.5, 1], path: [0, 0.4, 1] };
/**
 * Swells to 1.2 at half time, is back to 1 at 0.9, and shrinks to 0.4 on arrival.
 */
const kScales = { time: [0, 0.5, 0.9, 1], scale: [1, 1.2, 1, 0.4] };

interface Flight extends SpentOnGoal {
  readonly source: Picture;
  /**
   * Both points are relative to the sky, not to the window.
   */
  readonly from: Point;
  readonly to: Point;
}

interface Point {
  readonly x: number;
  readonly y: number;
}

/** Tickets and tokens that fly from the wallet to the button which has taken them. Over the whole screen. */
export function TicketFlight({ wallet }: { wallet: RefObject<HostInstance | null> }) {
  // The origin for all positions here. It is kept from being collapsed so that there is a native
  // view to measure.
  const sky = useRef<HostInstance>(null);
  const doobers = useRef<DoobersHandle>(null);
  const [flight, setFlight] = useState<Flight>();
  // Called while rendering with the picture, it returns the listener that takes the event.
  const begin = (source: Picture) => async (spent: SpentOnGoal) => {
    try {
      // Measured anew for each event, since the layout may have changed since the last.
      const [origin, from] = await Promise.all([
        measureInWindowAsync(sky.current),
        measureInWindowAsync(wallet.current),
      ]);
      // With the sky at y 50 in the window and the wallet at y 70, the flight starts at y 20.
      const inSky = ({ x, y }: Point) => ({ x: x - origin.x, y: y - origin.y });
      // A fresh object each time, so the effect below runs even when two flights are alike.
      setFlight({ ...spent, source, from: inSky(from), to: inSky(spent.iconPosition) });
    } catch {
      // The game does not need it.
      spent.onAnimationStopped({ finished: sky.current !== null });
    }
  };
  useEventListener(AppEvents.SoloChallengeLadderEnergySpent, begin(Images.sc_ticket_small));
  useEventListener(AppEvents.SoloChallengeLadderTokensSpent, begin(Images.icon_sc_token));
  useEventListener(
    AppEvents.SoloChallengeEnergyWalletRefRequest,
    ({ refCallback }: { readonly refCallback: (view: HostInstance | null) => unknown }) => refCallback(wallet.current),
  );
  // Runs after the commit, when Doobers already has the count, picture and way of this flight.
  useEffect(() => flight && doobers.current?.startAnimation(flight.onAnimationStopped), [flight]);
  const { from, to } = flight ?? { from: { x: 0, y: 0 }, to: { x: 0, y: 0 } };
  // The duration depends on the height alone: 400 points up or down take 480 milliseconds, however
  // far the flight goes sideways.
  const way = { x: to.x - from.x, y: to.y - from.y };
  return (
    <View ref={sky} collapsable={false} style={styles.sky}>
      <View style={{ left: from.x, top: from.y }}>
        <Doobers
          ref={doobers}
          count={flight?.cost ?? 0}
          source={flight?.source ?? Images.sc_ticket_small}
          width={kTicket}
          height={kTicket}
          animationDuration={Math.abs(way.y) * kPace}
          to={way}
          pathX={kPath}
          pathY={kPath}
          scalePath={kScales}
        />
      </View>
    </View>
  );
}

/**
 * Touches pass through to the ladder beneath.
 */
const styles = StyleSheet.create({ sky: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
