import { type ReactNode, useRef, useState } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { FadeInView } from '../animation/fadeViews';
import { WhiteTooltipWithShadow } from '../tooltip/bubbles/WhiteTooltipWithShadow';
import { MaskedScreenWithComponents } from './MaskedScreenWithComponents';
import { TourStep, TourText, useGoOn } from './TourStep';
import { type Spot, useSpots } from './useSpots';

interface SpotlightStepProps {
  /** Finds what the step is about. Where nobody has it, the tour goes on without the step. */
  request: (take: (view: HostInstance | null) => void) => unknown;
  /** Its copy, as large as the spot. */
  children: (spot: Spot) => ReactNode;
  text: string;
  /** Leads on. Without it only the copy does. */
  buttonText?: string | undefined;
  /** Where the bubble stands. Without it: where there is more room. */
  side?: 'above' | 'below' | undefined;
  /** Which part of the spot the bubble points at, as a share of its width. */
  pointAt?: number | undefined;
  isUnexpected?: boolean | undefined;
}

/** Between the spot and what is said of it. */
const kGap = 10;

/** A step of a tour that is about one thing on the screen: all else goes dark. */
export function SpotlightStep({
  buttonText,
  children,
  isUnexpected,
  pointAt = 0.5,
  request,
  side,
  text,
}: SpotlightStepProps) {
  const step = useRef<HostInstance>(null);
  const [spot] = useSpots(step, take => request(view => take([view])), useGoOn()) ?? [];
  const [height, setHeight] = useState(0);
  return (
    <TourStep
      ref={step}
      isUnexpected={isUnexpected}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      {spot && (
        <FadeInView style={styles.whole}>
          <MaskedScreenWithComponents style={styles.mask} />
          <View style={[styles.spot, { top: spot.y, left: spot.x, width: spot.width, height: spot.height }]}>
            {children(spot)}
          </View>
          <WhiteTooltipWithShadow
            touchableComponentPosition={{ pageX: spot.x + spot.width * pointAt, pageY: spot.y, width: 0, height: 0 }}
            tooltipPosition={side ?? (spot.y + spot.height / 2 > height / 2 ? 'above' : 'below')}
            aboveStyle={{ bottom: height - spot.y + kGap }}
            belowStyle={{ top: spot.y + spot.height + kGap }}
            tooltipContent={<TourText text={text} buttonText={buttonText} />}
          />
        </FadeInView>
      )}
    </TourStep>
  );
}

const styles = StyleSheet.create({
  /** Presses beside the spot reach the step below. */
  whole: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  mask: { pointerEvents: 'none' },
  spot: { position: 'absolute' },
});
