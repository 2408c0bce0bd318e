/*
 * Shows the layer in which won trophies fly to their counter. Its layout is measured first; the
 * resulting area lets the counter and the awards be drawn, and once they are there their places
 * are measured and the flight begins. A tap skips the awards, and a failed measurement closes the
 * dialog.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { spokenLabel } from '@/core/text/spokenLabel';
import { measureInWindowAsync } from '@/core/utils/measureAsync';
import { PressArea } from '@/ui/controls/PressArea';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { DialogBackButtonHandler } from '@/ui/dialog/standard/DialogBackButtonHandler';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { useAnnouncement } from '@/ui/platform/announce';
import type { TrophyWalletHudProps } from '../models/TrophyWalletHudProps';
import { AwardView } from './AwardView';
import { EarnedTrophies } from './EarnedTrophies';
import { FlightArea } from './FlightArea';
import { type Area, counterTop, measureFlights, trophyPoint } from './flightPlaces';
import { kDooberOffsets } from './TrophyDoober';
import { TrophyHudCounter } from './TrophyHudCounter';
import { useTrophyAnimation } from './useTrophyAnimation';

/** What cannot be measured by then does not fly: somebody may be waiting for the end. */
const kPatience = 2 * kSecondInMillis;

type Flights = Awaited<ReturnType<typeof measureFlights>>;

/** Trophies that the player has just won fly into their counter. A tap ends it. */
export default function TrophyWalletHud(props: TrophyWalletHudProps) {
  const dialogController = useDialogController();
  const close = () => void dialogController?.dismiss();
  // The initialiser runs once, so all renders share one instance. A new one per render would read
  // the stores again in mid-flight and forget whether the gain has been told.
  const [earned] = useState(() => new EarnedTrophies(props));
  const { isBoosted, start, texts, totals } = earned;
  useAnnouncement(spokenLabel(...texts.flatMap(({ source, description, boost }) => [source, description, boost])));
  const animation = useTrophyAnimation(totals, kDooberOffsets, start, isBoosted, props.sourceType, close);
  const [counter, awards, count, fly, skip] = animation;
  const layer = useRef<HostInstance>(null);
  // Undefined until the layer is measured. A later layout replaces it and moves the views, but
  // doesn't start a second flight.
  const [area, setArea] = useState<Area>();
  const { doobers, target } = useTakeOff(area, fly, close);
  // Returns `tell` as the cleanup instead of calling it, so the leagues hear of the gain when the
  // dialog goes away, for whatever reason.
  useMountEffect(() => earned.tell);
  return (
    <FlightArea sourceType={props.sourceType}>
      <DialogBackButtonHandler />
      <View
        ref={layer}
        collapsable={false}
        onLayout={() => void measureInWindowAsync(layer.current).then(setArea, close)}
        style={StyleSheet.absoluteFill}
      >
        <PressArea onPress={skip} style={StyleSheet.absoluteFill} />
        {area && (
          <View pointerEvents="none" style={StyleSheet.absoluteFill}>
            <TrophyHudCounter
              count={start}
              movingCount={count}
              trophyImageScale={counter.trophyImageScale}
              sparkleProgress={counter.sparkleProgress}
              setRef={target}
              style={{
                position: 'absolute',
                right: 0,
                top: counterTop(props, area),
                opacity: counter.opacity,
                transform: [{ translateX: counter.translateX }],
              }}
            />
            {awards.map((award, index) => (
              <AwardView
                key={index}
                award={award}
                text={texts[index]!}
                point={trophyPoint(props, area)}
                area={area}
                setDoober={(place, order) => {
                  // One award is enough to measure: all of them use the same point and offsets, so
                  // the ways to the counter are the same.
                  if (index === 0) doobers.current[order] = place;
                }}
              />
            ))}
          </View>
        )}
      </View>
    </FlightArea>
  );
}

/** The trophies take off as soon as it is known where they are, and where they fly to. */
function useTakeOff(area: Area | undefined, fly: (flights: Flights) => Promise<unknown>, close: () => void) {
  const target = useRef<HostInstance>(null);
  const doobers = useRef<(HostInstance | null)[]>([]);
  // A ref, because the timer and a pending measurement have to see the change at once and nothing
  // drawn depends on it.
  const hasBegun = useRef(false);
  useMountEffect(() => {
    // Counts from mounting, so it covers both the layout and the measuring; once the flight has
    // begun it does nothing.
    const timer = setTimeout(() => !hasBegun.current && close(), kPatience);
    return () => clearTimeout(timer);
  });
  // An effect event sees the latest `fly` and `close` without making them dependencies, so only a
  // new area runs the effect.
  const begin = useEffectEvent(() => {
    if (!area || hasBegun.current) return;
    const begin = async () => {
      const flights = await measureFlights(target.current, doobers.current);
      // Asked again after the wait: two areas in quick succession can both be measuring, and only
      // the first to finish may fly.
      if (hasBegun.current) return;
      hasBegun.current = true;
      await fly(flights);
    };
    // Catches a failure of the flight as well as one of the measuring.
    begin().catch(close);
  });
  // Runs after the render with an area is committed, when the refs to the counter and the trophies
  // are filled.
  useEffect(() => begin(), [area]);
  return { doobers, target };
}
