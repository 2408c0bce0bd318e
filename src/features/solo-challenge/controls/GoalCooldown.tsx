import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { freeInText } from '../models/freeInText';
import { hasToWait, type SoloGoal } from '../models/goals';

/** When a bot that rests is free again. */
export const GoalCooldown = observer(function GoalCooldown({ goal, isNarrow }: { goal: SoloGoal; isNarrow: boolean }) {
  if (!hasToWait(goal)) return null;
  return (
    <FittingText numberOfLines={isNarrow ? 2 : 1} style={styles.text}>
      {freeInText(goal, isNarrow)}
    </FittingText>
  );
});

const styles = StyleSheet.create({
  text: { marginTop: 2, fontFamily: FontNames.museo300, fontSize: 13, color: NeutralColors.slate },
});
