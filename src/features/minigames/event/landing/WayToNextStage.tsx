import { Animated, StyleSheet, View } from 'react-native';
import { MinigameEventsThemeColors } from '../../featureColours';
import { wayPlaces } from './CellMotion';
import { kWayLength } from './trackMeasures';

interface WayToNextStageProps {
  colour: string;
  isCompleted: boolean;
  shift: Animated.Value;
}

const dots = [0, 1, 2];

/** Dots, and over them the line that the player has drawn by finishing the stage. */
export const WayToNextStage = ({ colour, isCompleted, shift }: WayToNextStageProps) => (
  <View style={styles.way}>
    {dots.map(dot => (
      <View key={dot} style={[styles.dot, { backgroundColor: colour }]} />
    ))}
    {isCompleted && <Animated.View style={[styles.line, { transform: [{ translateX: shift }] }]} />}
  </View>
);

const kThickness = 4;

const styles = StyleSheet.create({
  way: {
    position: 'absolute',
    left: '100%',
    top: '50%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    width: kWayLength,
    height: kThickness,
    overflow: 'hidden',
  },
  dot: { width: 3.5, height: 3.5, borderRadius: 2 },
  /** Long enough to cover the way from each place where it rests. */
  line: {
    position: 'absolute',
    left: 0,
    width: -wayPlaces.behind,
    height: kThickness,
    backgroundColor: MinigameEventsThemeColors.stageFrameCompletedGradient[1],
  },
});
