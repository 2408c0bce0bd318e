import { Easing, StyleSheet, View } from 'react-native';
import { ZoomInView } from '@/ui/animation/ZoomInView';
import { DoneMark } from '../cells/DoneMark';

/** Comes in with a bounce. */
export const EnteringCheck = () => (
  <ZoomInView animationConfig={fade} scaleAnimationConfig={bounce}>
    <DoneMark />
  </ZoomInView>
);

interface SectionChecksProps {
  /** For each goal whether it is done and claimed. */
  checks: readonly boolean[];
  color: string;
}

/** A place for each goal, and a check for those that are done. */
export const SectionChecks = ({ checks, color }: SectionChecksProps) => (
  <View style={styles.row}>
    {checks.map((isDone, place) => (
      <View key={place} style={[styles.place, { borderColor: color }]}>
        {isDone && <EnteringCheck />}
      </View>
    ))}
  </View>
);

const fade = { duration: 500, easing: (time: number) => time };
const bounce = { duration: 500, easing: Easing.elastic(1.4), startingScale: 0.01 };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 4 },
  place: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 22,
    height: 22,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 11,
  },
});
