import { observer } from 'mobx-react-lite';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { getTierBoxImage } from '@/features/rewards';
import { GoalFill } from '@/ui/progress/GoalFill';
import { ProgressBar } from '@/ui/progress/ProgressBar';
import { ProgressText } from '@/ui/progress/ProgressText';
import { boxOfTier } from '../models/boxOfTier';
import type { GoalOnLadder } from '../models/goalAfter';
import './texts/homeTexts';

interface SoloChallengeTierProgressBarProps extends GoalOnLadder {
  /** Where there is little room. */
  abbreviated?: boolean | undefined;
  style?: StyleProp<ViewStyle>;
}

/** How many bots of the tier are beaten, and the box on its top. */
export const SoloChallengeTierProgressBar = observer(function SoloChallengeTierProgressBar({
  abbreviated = false,
  goal,
  ladder,
  style,
}: SoloChallengeTierProgressBarProps) {
  const tier = ladder.sections.find(({ data }) => data.includes(goal));
  if (!tier) return null;
  const boxName = boxOfTier(tier);
  const format = loc(abbreviated ? 'solo_challenge_tier_progress_text_short' : 'solo_challenge_tier_progress_text');
  return (
    <View style={[styles.row, style]}>
      <ProgressBar
        enableAnimation
        progress={tier.data.filter(({ index }) => index < goal.index).length}
        goal={tier.data.length}
        renderBar={() => <GoalFill />}
        renderText={(beaten, all) => (
          <ProgressText>{sprintf(format, numberText(beaten), numberText(all))}</ProgressText>
        )}
        style={styles.bar}
      />
      {boxName && (
        <Image
          source={getTierBoxImage(boxName, false)}
          resizeMode="contain"
          style={[styles.box, abbreviated && styles.smallBox]}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  bar: { flex: 1, height: 18 },
  box: { width: 46, height: 42, marginLeft: -42 },
  smallBox: { width: 32, height: 29, marginLeft: -26 },
});
