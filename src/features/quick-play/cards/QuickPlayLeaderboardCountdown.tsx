import { observer } from 'mobx-react-lite';
import { type ImageStyle, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { CountdownClock } from '@/ui/progress/CountdownClock';
import { NeutralColors } from '@/ui/theme/tokens';

interface QuickPlayLeaderboardCountdownProps {
  stringFormat?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  imageStyle?: StyleProp<ImageStyle>;
}

/** How long the week of the leaderboard still runs. */
export const QuickPlayLeaderboardCountdown = observer(function QuickPlayLeaderboardCountdown({
  stringFormat = loc('lrm3_quick_play_event_time_left_long'),
  style,
  textStyle,
  imageStyle,
}: QuickPlayLeaderboardCountdownProps) {
  const { timeLeft } = DependencyContainer.get(DomainStoreTypes.QuickPlayEventsLeaderboard);
  return (
    <CountdownClock
      timeRemaining={timeLeft}
      stringFormat={stringFormat}
      numComponents={1}
      imageSource={Images.icon_clock_ss_normal}
      style={style}
      imageStyle={[styles.clock, imageStyle]}
      textStyle={[styles.text, textStyle]}
    />
  );
});

const styles = StyleSheet.create({
  clock: { width: 12, height: 12 },
  text: { fontSize: 13, color: NeutralColors.white },
});
