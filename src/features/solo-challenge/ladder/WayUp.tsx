/*
 * Draws the line behind a ladder cell as two halves, the upper one first. A half that is done when
 * it mounts is simply solid; one that becomes done later gets a solid strip that slides up over
 * its dots.
 */
import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { between } from '@/ui/animation/between';
import { useTransition } from '@/ui/animation/useTransition';
import { SoloLadderColors } from '../featureColours';
import { kSCLadderCellHeight } from '../models/soloConstants';
import { kWayUp } from './movements';

export const kWayWidth = 5;

interface WayUpProps {
  /** Up to the portrait. Nothing leads to the first bot. */
  lower: boolean | undefined;
  /** Above it. */
  upper: boolean;
}

/** The way up behind a portrait: green as far as the player has come, dotted ahead. */
export const WayUp = ({ lower, upper }: WayUpProps) => (
  <>
    <Half isDone={upper} />
    {lower !== undefined && <Half isDone={lower} />}
  </>
);

function Half({ isDone }: { isDone: boolean }) {
  // Keeps the value from the first render. Comparing it with the current prop tells a step made
  // before the eyes of the player from an old one, which is not animated again.
  const [wasDone] = useState(isDone);
  return (
    <View style={styles.half}>
      <View style={[styles.fill, wasDone ? styles.done : styles.ahead]} />
      {isDone && !wasDone && <Climbing />}
    </View>
  );
}

const Climbing = () => {
  // Starts half a cell lower, the height of this half, and rises to 0. The half clips what hangs
  // out below.
  const progress = useTransition({}, { duration: kWayUp });
  return (
    <Animated.View
      style={[styles.fill, styles.done, { transform: [{ translateY: between(progress, kSCLadderCellHeight / 2, 0) }] }]}
    />
  );
};

/**
 * Dots of about 5 points across, repeated every 10 points by the background size below.
 */
const dots = `radial-gradient(circle, ${SoloLadderColors.wayAhead} 2.4px, transparent 2.9px)`;

const styles = StyleSheet.create({
  half: { height: '50%', overflow: 'hidden' },
  fill: StyleSheet.absoluteFill,
  done: { backgroundColor: SoloLadderColors.way },
  ahead: { backgroundImage: dots, backgroundSize: '5px 10px' },
});
