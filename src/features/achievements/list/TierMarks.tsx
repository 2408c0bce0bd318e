/*
 * Draws a column of small squares that shows how far an achievement has come, reading isCompleted
 * during the observer's render so that MobX can follow it.
 */
import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AchievementColors } from '../featureColours';
import type { AchievementTierModel } from '../models/AchievementTierModel';

interface TierMarksProps {
  /**
   * Drawn from top to bottom as given, without sorting. Each index must occur once, since it is
   * the key.
   */
  tiers: readonly AchievementTierModel[];
  style?: StyleProp<ViewStyle>;
}

/** One for each tier, lit where it is reached. */
export const TierMarks = observer(function TierMarks({ style, tiers }: TierMarksProps) {
  return (
    <View style={[styles.column, style]}>
      {tiers.map(({ index, isCompleted }) => (
        <View key={index} style={[styles.mark, isCompleted && styles.reached]} />
      ))}
    </View>
  );
});

/**
 * The reached style comes second, so its background wins. Its lower edge is an inset shadow, which
 * leaves the size as it is.
 */
const styles = StyleSheet.create({
  column: { gap: 4 },
  mark: { width: 9, height: 9, borderRadius: 3, backgroundColor: AchievementColors.tierAhead },
  reached: {
    backgroundColor: AchievementColors.tierReached,
    boxShadow: `inset 0 -1.5px 0 ${AchievementColors.tierReachedBack}`,
  },
});
