import { observer } from 'mobx-react-lite';
import { Image, type ImageStyle, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { GoalFill } from '@/ui/progress/GoalFill';
import { ProgressBar } from '@/ui/progress/ProgressBar';
import { ProgressText } from '@/ui/progress/ProgressText';

interface DailyChallengeProgressbarProps {
  readonly barStyleProp?: StyleProp<ViewStyle>;
  readonly rewardIconStyleProp?: StyleProp<ImageStyle>;
  readonly textStyleProp?: StyleProp<TextStyle>;
}

/** The way to the day's box. A word moves it, and nothing else of the card. */
export const DailyChallengeProgressbar = observer(function DailyChallengeProgressbar({
  barStyleProp,
  rewardIconStyleProp,
  textStyleProp,
}: DailyChallengeProgressbarProps) {
  const { currentChallenge } = DependencyContainer.get(DomainStoreTypes.DailyChallenge);
  const screenStore = DependencyContainer.get(ScreenStoreTypes.DailyChallenge);
  const { dailyChallengeGoal, dailyChallengeProgress, isChallengeComplete } = currentChallenge;
  return (
    <View style={styles.row}>
      <ProgressBar
        enableAnimation
        progress={Math.min(dailyChallengeProgress, dailyChallengeGoal)}
        goal={dailyChallengeGoal}
        renderBar={() => <GoalFill />}
        renderText={(progress, goal) => (
          <ProgressText style={textStyleProp}>
            {sprintf(loc('daily_challenge_progress'), numberText(progress), numberText(goal))}
          </ProgressText>
        )}
        style={[styles.bar, barStyleProp]}
      />
      <Image
        source={screenStore.dailyChallengeRewardImageSource(isChallengeComplete)}
        resizeMode="contain"
        style={[styles.box, rewardIconStyleProp]}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingRight: 16 },
  bar: { flex: 1, height: 18 },
  /** It stands at the end of the way, half over the bar. */
  box: { position: 'absolute', right: -4, width: 40, height: 38 },
});
