import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { ChallengeCountdown, type ChallengeModel } from '@/features/challenges';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { EventColors } from '../featureColours';

interface InGameEventsCellFooterProps {
  challengeModel: Pick<ChallengeModel, 'isExpired' | 'timeLeft'> | null | undefined;
  /** Tomorrow there is a new one: the end of this one is no loss. */
  returnsDaily?: boolean;
  numComponents?: number;
  darkClock?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** How long an event still runs. On its last day the capsule turns red. */
export const InGameEventsCellFooter = observer(function InGameEventsCellFooter({
  challengeModel,
  returnsDaily = false,
  style,
  textStyle,
  ...props
}: InGameEventsCellFooterProps) {
  if (!challengeModel || challengeModel.isExpired) return null;
  const isShort = !returnsDaily && challengeModel.timeLeft < kDayInMillis;
  return (
    <ChallengeCountdown
      {...props}
      challengeModel={challengeModel}
      hideClock={false}
      imageSource={Images.icon_clock_ss_normal}
      stringFormat=""
      style={[styles.capsule, isShort && styles.short, style]}
      textStyle={[styles.text, textStyle]}
    />
  );
});

const styles = StyleSheet.create({
  capsule: { height: 22, paddingLeft: 7, paddingRight: 9, borderRadius: 11, backgroundColor: EventColors.time },
  short: { backgroundColor: EventColors.timeIsShort },
  text: { fontFamily: FontNames.museo500, fontSize: 13, color: NeutralColors.white },
});
