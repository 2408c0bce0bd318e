import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { loc } from '@/core/text/loc';
import { LocUtils } from '@/core/text/LocUtils';
import { kHourInMillis } from '@/core/time/TimeConstants';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { hasToWait, type SoloGoal } from '../models/goals';

/** When a bot that rests is free again. */
export const GoalCooldown = observer(function GoalCooldown({ goal, isNarrow }: { goal: SoloGoal; isNarrow: boolean }) {
  const wait = goal.nextAttemptRemainingTimeInMillis;
  if (!hasToWait(goal)) return null;
  return (
    <FittingText numberOfLines={1} style={styles.text}>
      {LocUtils.getStringFromTimeInterval(
        wait,
        loc('lrm3_solo_series_free_in'),
        wait > kHourInMillis && !isNarrow ? 2 : 1,
      )}
    </FittingText>
  );
});

const styles = StyleSheet.create({
  text: { marginTop: 2, fontFamily: FontNames.museo300, fontSize: 13, color: NeutralColors.slate },
});
