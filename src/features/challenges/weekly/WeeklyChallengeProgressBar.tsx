import { observer } from 'mobx-react-lite';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { useDependency } from '@/ui/hooks/useDependency';
import { Gradient } from '@/ui/layout/Gradient';
import { ProgressBar } from '@/ui/progress/ProgressBar';
import { ProgressText } from '@/ui/progress/ProgressText';
import { semantic } from '@/ui/theme/tokens';

/** The part that follows each move: the rest of the card stays as it is. */
export const WeeklyChallengeProgressBar = observer(function WeeklyChallengeProgressBar({
  style,
}: {
  style?: StyleProp<ViewStyle>;
}) {
  const goal = useDependency(DomainStoreTypes.Challenges).currentWeeklyChallenge?.progress[0];
  if (!goal) return null;
  return (
    <ProgressBar
      enableAnimation
      progress={goal.progress}
      goal={goal.goal_value}
      renderBar={() => <Gradient colors={semantic.progressFill} end={{ x: 1, y: 0 }} style={styles.fill} />}
      renderText={(progress, target) => (
        <ProgressText>{sprintf(loc('weekly_challenge_cell_progress_bar'), progress, target)}</ProgressText>
      )}
      style={[styles.bar, style]}
    />
  );
});

const styles = StyleSheet.create({ bar: { height: 18 }, fill: { flex: 1 } });
