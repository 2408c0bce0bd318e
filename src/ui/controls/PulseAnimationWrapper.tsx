import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { between } from '../animation/between';
import { easings } from '../animation/easings';
import { isMotionReduced } from '../animation/reducedMotion';
import { useEventListener } from '../hooks/useEventListener';

export interface PulseRequest {
  readonly shouldStartAnimation: boolean;
  /** Called when the pulse that is playing has ended, however that came about. */
  readonly onAnimationStopped?: (() => void) | undefined;
}

interface PulseAnimationWrapperProps {
  /** The event that starts and stops the pulse, with a `PulseRequest`. */
  eventKey: string;
  pulseColor: string;
  /** How far the pulse grows, as multiples of the control's size. */
  pulseDistanceScaleX?: number;
  pulseDistanceScaleY?: number;
  /** Milliseconds of one pulse, and of the pause between two. */
  duration?: number;
  delayBetweenPulse?: number;
  /** Pulses to play after one start; -1 for no end. */
  iterations?: number;
  /** Above 1 the pulse stays opaque for a while before it fades. */
  opacityStart?: number;
  finishTransparent?: boolean;
  borderRadius?: number;
  innerContainerStyle?: StyleProp<ViewStyle>;
  pulseStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Sends waves out from behind a control that wants to be noticed, when an event says so. */
export const PulseAnimationWrapper = observer(function PulseAnimationWrapper({
  eventKey,
  pulseColor,
  pulseDistanceScaleX = 1.2,
  pulseDistanceScaleY = 1.5,
  duration = 1000,
  delayBetweenPulse = 300,
  iterations = -1,
  opacityStart = 1,
  finishTransparent = true,
  borderRadius = 24,
  innerContainerStyle,
  pulseStyle,
  style,
  children,
}: PulseAnimationWrapperProps) {
  const [isPulsing, progress] = usePulses(eventKey, { duration, delayBetweenPulse, iterations });
  const growth = isMotionReduced()
    ? []
    : [{ scaleX: between(progress, 1, pulseDistanceScaleX) }, { scaleY: between(progress, 1, pulseDistanceScaleY) }];
  const wave = { backgroundColor: pulseColor, borderRadius, transform: growth };
  return (
    <View style={style}>
      {isPulsing && (
        <Animated.View
          pointerEvents="none"
          style={[
            styles.wave,
            wave,
            pulseStyle,
            { opacity: between(progress, opacityStart, finishTransparent ? 0 : 1) },
          ]}
        />
      )}
      <View style={innerContainerStyle}>{children}</View>
    </View>
  );
});

type Rhythm = Required<Pick<PulseAnimationWrapperProps, 'delayBetweenPulse' | 'duration' | 'iterations'>>;

/** Whether waves run, and how far the present one has come: from 0 to 1. */
function usePulses(eventKey: string, { delayBetweenPulse, duration, iterations }: Rhythm) {
  const [isPulsing, setPulsing] = useState(false);
  const [progress] = useState(() => new Animated.Value(0));
  const onStopped = useRef<PulseRequest['onAnimationStopped']>(undefined);

  useEventListener(eventKey, ({ shouldStartAnimation, onAnimationStopped }: PulseRequest) => {
    onStopped.current = onAnimationStopped ?? onStopped.current;
    setPulsing(shouldStartAnimation);
  });

  const pulse = useEffectEvent(() => {
    if (!isPulsing) return undefined;
    const wave = { toValue: 1, duration, easing: easings.outQuad, useNativeDriver: true, isInteraction: false };
    const pulse = Animated.sequence([Animated.timing(progress, wave), Animated.delay(delayBetweenPulse)]);
    const pulses = Animated.loop(pulse, { iterations });
    progress.setValue(0);
    pulses.start(({ finished }) => finished && setPulsing(false));
    return () => {
      pulses.stop();
      const tell = onStopped.current;
      onStopped.current = undefined;
      tell?.();
    };
  });
  useEffect(() => pulse(), [isPulsing]);
  return [isPulsing, progress] as const;
}

const styles = StyleSheet.create({ wave: StyleSheet.absoluteFill });

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [pulse: `PulsingAnimation${string}`]: [request: PulseRequest];
    [pulse: `${string}PulseAnimation`]: [request: PulseRequest];
  }
}
