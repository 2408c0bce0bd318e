import { observer } from 'mobx-react-lite';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { FittingText } from '@/ui/platform/FittingText';
import { ProgressBarWithReward, type ProgressBarWithRewardProps } from '@/ui/progress/ProgressBarWithReward';
import { AccentColors, FontNames, NeutralColors, ShadowStyles } from '@/ui/theme/tokens';

interface FillStyle {
  readonly backgroundColor?: string;
}

/** What the bar asks of an event. */
interface EventWithGoal {
  readonly progress: number;
  readonly goal: number;
  readonly completionBannerText?: string | undefined;
  readonly config?:
    | {
        readonly styles?:
          | {
              readonly progress_bar_container?: ViewStyle | undefined;
              readonly progress_bar_fill?: FillStyle | undefined;
              readonly progress_bar_fill_right?: FillStyle | undefined;
            }
          | undefined;
      }
    | null
    | undefined;
}

interface EventInfoDialogProgressBarProps extends Omit<Partial<ProgressBarWithRewardProps>, 'style'> {
  challenge: EventWithGoal;
  /** In place of the event's own. */
  customProgress?: number | undefined;
  customGoal?: number | undefined;
  /** Shows a full bar where the banner would stand. */
  forceProgressBar?: boolean | undefined;
  style?: StyleProp<ViewStyle>;
}

/** How far the player has come in an event. A banner takes the bar's place once the goal is reached. */
export const EventInfoDialogProgressBar = observer(function EventInfoDialogProgressBar({
  challenge,
  customProgress,
  customGoal,
  forceProgressBar = false,
  style,
  ...props
}: EventInfoDialogProgressBarProps) {
  const progress = customProgress ?? challenge.progress;
  const goal = customGoal ?? challenge.goal;
  if (progress >= goal && !forceProgressBar) {
    return (
      <View style={[styles.banner, style]}>
        <FittingText numberOfLines={1} style={styles.text}>
          {challenge.completionBannerText}
        </FittingText>
      </View>
    );
  }
  const { progress_bar_container, progress_bar_fill, progress_bar_fill_right } = challenge.config?.styles ?? {};
  return (
    <ProgressBarWithReward
      style={[styles.bar, progress_bar_container]}
      containerStyle={style}
      goal={goal}
      progress={progress}
      progressBarFillColor={progress_bar_fill?.backgroundColor}
      progressBarFillRightColor={progress_bar_fill_right?.backgroundColor}
      {...props}
    />
  );
});

const styles = StyleSheet.create({
  banner: {
    alignItems: 'center',
    justifyContent: 'center',
    width: '100%',
    height: 30,
    paddingHorizontal: 12,
    backgroundColor: AccentColors.leaf,
    ...ShadowStyles.card,
  },
  text: { fontFamily: FontNames.museo700, fontSize: 16, textAlign: 'center', color: NeutralColors.white },
  bar: { width: '100%', height: '100%' },
});
