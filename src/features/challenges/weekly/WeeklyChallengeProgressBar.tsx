import { observer } from 'mobx-react-lite';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { GoalFill } from '@/ui/progress/GoalFill';
import { ProgressBar } from '@/ui/progress/ProgressBar';
import { ProgressText } from '@/ui/progress/ProgressText';

/** The part that follows each move: the rest of the card stays as it is. */
export const WeeklyChallengeProgressBar = observer(function WeeklyChallengeProgressBar({
  style,
}: {
  style?: StyleProp<ViewStyle>;
}) {
  const goal = DependencyContainer.get(DomainStoreTypes.Challenges).currentWeeklyChallenge?.progress[0];
  if (!goal) return null;
  return (
    <ProgressBar
      enableAnimation
      progress={goal.progress}
      goal={goal.goal_value}
      renderBar={() => <GoalFill />}
      renderText={(progress, target) => (
        <ProgressText>
          {sprintf(loc('weekly_challenge_cell_progress_bar'), numberText(progress), numberText(target))}
        </ProgressText>
      )}
      style={[styles.bar, style]}
    />
  );
});

const styles = StyleSheet.create({ bar: { height: 18 } });
