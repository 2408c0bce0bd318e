import { observer } from 'mobx-react-lite';
import {
  StyleSheet,
  Text,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { CountdownClock } from '@/ui/progress/CountdownClock';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import type { ChallengeModel } from '../models/ChallengeModel';
import '../texts/challengeTexts';

interface ChallengeCountdownProps {
  challengeModel: Pick<ChallengeModel, 'isExpired' | 'timeLeft'> | null | undefined;
  /** "%s left" unless given. */
  stringFormat?: string | undefined;
  /** Stands there once the challenge is over; without it nothing does. */
  expiredText?: string | undefined;
  hideClock?: boolean | undefined;
  /** For light ground. */
  darkClock?: boolean | undefined;
  /** In place of the clock. */
  imageSource?: ImageSourcePropType | undefined;
  clockStyle?: StyleProp<ImageStyle>;
  /** How many units the time may take. */
  numComponents?: number | undefined;
  adjustsFontSizeToFit?: boolean | undefined;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** How long a challenge still runs. */
export const ChallengeCountdown = observer(function ChallengeCountdown({
  challengeModel,
  stringFormat = loc('leaderboard_time_left'),
  expiredText,
  hideClock = true,
  darkClock = false,
  imageSource = darkClock ? Images.icon_clock_wc_normal : Images.icon_clock_ss_normal,
  clockStyle,
  textStyle,
  ...clockProps
}: ChallengeCountdownProps) {
  if (!challengeModel) return null;
  if (challengeModel.isExpired) {
    return expiredText ? (
      <Text numberOfLines={1} style={[styles.text, textStyle]}>
        {expiredText}
      </Text>
    ) : null;
  }
  return (
    <CountdownClock
      {...clockProps}
      timeRemaining={challengeModel.timeLeft}
      stringFormat={stringFormat}
      hideClock={hideClock}
      imageSource={imageSource}
      imageStyle={[styles.clock, clockStyle]}
      textStyle={textStyle}
    />
  );
});

const styles = StyleSheet.create({
  clock: { width: 12, height: 12 },
  text: { fontFamily: FontNames.museo300, fontSize: 13, textAlign: 'right', color: NeutralColors.slate },
});
