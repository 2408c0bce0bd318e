import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { Gradient } from '@/ui/layout/Gradient';
import type { SeasonGradient } from '../models/SeasonTheme';

/** The light that sweeps over the row: how often, and how long it then rests. Its times are in milliseconds. */
const kSweeps = 3;
const kSweep = { duration: 2 * kSecondInMillis, delay: 500 };
const kRest = 30 * kSecondInMillis;

const toTheRight = { start: { x: 0, y: 0.5 }, end: { x: 1, y: 0.5 } };

/** Lies over the ground of the first level with something to claim. */
export const RowHighlight = ({ colours }: { colours: SeasonGradient | undefined }) => (
  <>
    {colours && <Gradient colors={[colours.start, colours.end]} {...toTheRight} style={styles.whole} />}
    {!isMotionReduced() && <Sweep />}
  </>
);

function Sweep() {
  const [sweep] = useState(() => new Animated.Value(0));
  useEffect(() => {
    let rest: ReturnType<typeof setTimeout>;
    const once = Animated.timing(sweep, {
      ...kSweep,
      toValue: 1,
      easing: easings.ease,
      isInteraction: false,
      useNativeDriver: true,
    });
    const loop = Animated.loop(once, { iterations: kSweeps });
    const begin = () => loop.start(() => (rest = setTimeout(begin, kRest)));
    begin();
    return () => {
      // Its end begins the rest.
      loop.stop();
      clearTimeout(rest);
    };
  }, [sweep]);
  const opacity = sweep.interpolate({ inputRange: [0, 0.8, 1], outputRange: [1, 1, 0] });
  return (
    <Animated.View style={[styles.whole, { opacity, transform: [{ scaleX: sweep }] }]}>
      <Gradient colors={light} {...toTheRight} style={styles.whole} />
    </Animated.View>
  );
}

/** Half of the way to the brightest. */
const light = ['#FFFFFF01', '#FFFFFF55'];

const styles = StyleSheet.create({ whole: StyleSheet.absoluteFill });
