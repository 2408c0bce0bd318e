/*
 * Shows three dots in a row that hop one after another for as long as they are mounted. Each dot
 * has its own animated value, and all of them run inside one loop, which starts on mount and stops
 * on unmount. With reduced motion no loop starts, and the dots stand still in their places.
 */
import { useState } from 'react';
import { Animated, type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { easings } from '../../animation/easings';
import { isMotionReduced } from '../../animation/reducedMotion';
import { useMountEffect } from '../../hooks/useMountEffect';
import { FontNames, NeutralColors } from '../../theme/tokens';

const kHop = -8;
/** All in milliseconds. */
const kHopDuration = 150;
const kPause = 500;
/**
 * One dot is drawn for each entry, so a further offset also means a further dot.
 */
const offsets = [0, 100, 200];

const hop = (value: Animated.Value, offset: number) => {
  // No work that waits for the end of movements has to wait for these.
  const timing = { duration: kHopDuration, easing: easings.ease, useNativeDriver: true, isInteraction: false };
  const to = (toValue: number) => Animated.timing(value, { toValue, ...timing });
  // Offset, way up, way down and pause add up to 800, 900 and 1000 ms for the three dots. The loop
  // starts again only when the longest has ended, so all share a beat of 1000 ms and never drift
  // apart.
  return Animated.sequence([Animated.delay(offset), to(kHop), to(0), Animated.delay(kPause)]);
};

interface WaitingProps {
  color?: ColorValue;
  style?: StyleProp<ViewStyle>;
}

/** Dots that hop where a player's name will stand. */
export const GameStartPlayerNameWaitingComponent = ({ color = NeutralColors.quillInk, style }: WaitingProps) => {
  const [dots] = useState(() => offsets.map(() => new Animated.Value(0)));
  useMountEffect(() => {
    if (isMotionReduced()) return undefined;
    const dance = Animated.loop(Animated.parallel(dots.map((value, place) => hop(value, offsets[place]!))));
    dance.start();
    return () => dance.stop();
  });
  return (
    <View style={[styles.row, style]}>
      {dots.map((translateY, place) => (
        <Animated.Text key={place} style={[styles.dot, { color, transform: [{ translateY }] }]}>
          .
        </Animated.Text>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  dot: { fontFamily: FontNames.museo700, fontSize: 22 },
});
