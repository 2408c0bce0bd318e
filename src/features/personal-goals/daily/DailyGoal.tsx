/*
 * Draws one goal of the day as a row: its description, then a check mark or the count so far, then
 * the reward if there is one. It keeps no state and follows its props alone.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import type { PackageModel } from '@/features/economy';
import { PackageThumbnail } from '@/ui/progress/PackageThumbnail';
import { Fonts, semantic } from '@/ui/theme/tokens';

interface DailyGoalProps {
  goalDescription: string;
  progress: number;
  /** As high as the progress has to get. */
  goal: number;
  /** What the player gets for it. */
  packageModel?: PackageModel | undefined;
  /**
   * Can be set while `progress` is still below `goal`; the goal then counts as reached all the
   * same.
   */
  completed: boolean;
}

/** One of the day's goals in the drawer. */
export function DailyGoal({ completed, goal, goalDescription, packageModel, progress }: DailyGoalProps) {
  // Either sign is enough: 3 of 3 shows the check mark even before `completed` is set, while 2 of
  // 3 shows the count. The same value fades the reward.
  const isReached = completed || progress >= goal;
  return (
    <View style={styles.row}>
      <Text style={styles.description}>{goalDescription}</Text>
      {isReached ? (
        <View accessible role="img" accessibilityLabel={loc('lrm3_daily_goals_completed')} style={styles.reached}>
          <Image source={Images.icon_checkmark_without_container} resizeMode="contain" style={styles.check} />
        </View>
      ) : (
        <Text style={styles.progress}>
          {sprintf(loc('lrm3_daily_goal_completion_v2'), numberText(progress), numberText(goal))}
        </Text>
      )}
      {packageModel && (
        <View style={[styles.reward, isReached && styles.given]}>
          <PackageThumbnail packageModel={packageModel} />
        </View>
      )}
    </View>
  );
}

/**
 * The description takes the width that is left, and the row may grow beyond 44 points where it
 * wraps.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44, paddingHorizontal: 14 },
  description: { ...Fonts.header2, flex: 1, color: semantic.textOnVelvet },
  progress: { ...Fonts.label3, color: semantic.textOnVelvet, opacity: 0.85 },
  reached: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
    backgroundColor: semantic.good,
  },
  check: { width: 14, height: 14 },
  reward: { width: 36, height: 36 },
  given: { opacity: 0.5 },
});
