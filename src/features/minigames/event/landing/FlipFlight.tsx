import { observer } from 'mobx-react-lite';
import { type RefObject, useRef, useState } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { measureInWindowAsync } from '@/core/utils/measureAsync';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { Doobers, type DoobersHandle } from '@/ui/rewards/Doobers';
import type { Point } from '@/ui/rewards/flightPath';
import type { MinigameEvent } from '../../models/MinigameEvent';
import type { LandingVisit } from './LandingVisit';

interface FlipFlightProps {
  event: MinigameEvent;
  visit: LandingVisit;
  /** Where they are counted. */
  target: RefObject<HostInstance | null>;
}

const kIcon = { width: 33, height: 30 };
/** They come out of the meter larger than they land. */
const kStartScale = (35 / kIcon.width) * 1.3;

/** What a full meter gives flies to the play button. */
export const FlipFlight = observer(function FlipFlight({ event, target, visit }: FlipFlightProps) {
  const { getResourceEarnedConfig } = DependencyContainer.get(DomainStoreTypes.MinigameEvents);
  const { getResourceImageSource } = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  const origin = useRef<HostInstance>(null);
  const doobers = useRef<DoobersHandle>(null);
  const [destination, setDestination] = useState<Point>();

  useMountEffect(() => {
    visit.fly = onLanded => {
      const fly = async () => {
        const [from, to] = await Promise.all([
          measureInWindowAsync(origin.current),
          measureInWindowAsync(target.current),
        ]);
        setDestination({ x: to.x - from.x, y: to.y - from.y });
        // The copies take their way as they were last drawn.
        requestAnimationFrame(() => (doobers.current ? doobers.current.startAnimation(() => onLanded()) : onLanded()));
      };
      // Without both places the flips arrive unseen.
      fly().catch(onLanded);
    };
    return () => void (visit.fly = null);
  });
  return (
    <View ref={origin} collapsable={false} style={styles.origin}>
      <Doobers
        ref={doobers}
        count={getResourceEarnedConfig()}
        source={getResourceImageSource(event.challengeId)}
        {...kIcon}
        animationDuration={300}
        to={destination}
        scaleFrom={{ x: kStartScale, y: kStartScale }}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  /** Over the flip at the meter's end. */
  origin: { position: 'absolute', right: 8, top: -4, ...kIcon, zIndex: 1, pointerEvents: 'none' },
});
