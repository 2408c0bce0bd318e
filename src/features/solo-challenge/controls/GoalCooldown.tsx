/*
 * Shows the waiting time of a goal as a small line of text, and nothing at all once the goal no
 * longer has to wait.
 */
import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { freeInText } from '../models/freeInText';
import { hasToWait, type SoloGoal } from '../models/goals';

interface GoalCooldownProps {
  readonly goal: SoloGoal;
  readonly isNarrow: boolean;
  readonly style?: StyleProp<TextStyle>;
}

/** When a bot that rests is free again. */
export const GoalCooldown = observer(function GoalCooldown({ goal, isNarrow, style }: GoalCooldownProps) {
  if (!hasToWait(goal)) return null;
  // On narrow screens the text may take two lines, but system font scaling stops at 1.1, so 13
  // grows to 14.3 at most. Elsewhere it has one line and no limit set here. The caller's style
  // comes last and wins.
  return (
    <FittingText
      numberOfLines={isNarrow ? 2 : 1}
      maxFontSizeMultiplier={isNarrow ? 1.1 : undefined}
      style={[styles.text, style]}
    >
      {freeInText(goal, isNarrow)}
    </FittingText>
  );
});

const styles = StyleSheet.create({
  text: { marginTop: 2, fontFamily: FontNames.museo300, fontSize: 13, lineHeight: 16, color: NeutralColors.slate },
});
