import { observer } from 'mobx-react-lite';
import { type ImageStyle, type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { CountdownClock } from '@/ui/progress/CountdownClock';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import type { PersonalDooberEventChallengeModel } from '../models/PersonalDooberEventChallengeModel';
import '../texts/seasonTexts';

interface SeasonPassRemainingTimerProps {
  /** In place of the season that runs. */
  seasonOverride?: PersonalDooberEventChallengeModel | undefined;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  countdownClockStyle?: StyleProp<ImageStyle>;
}

/** How long a season still runs. */
export const SeasonPassRemainingTimer = observer(function SeasonPassRemainingTimer({
  countdownClockStyle,
  seasonOverride,
  style,
  textStyle,
}: SeasonPassRemainingTimerProps) {
  const { currentSeasonPassChallenge } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  const season = seasonOverride ?? currentSeasonPassChallenge;
  if (!season) return null;
  const text = [styles.text, DeviceInfoService.isSmallScreenDevice() && styles.small, textStyle];
  return (
    <View style={[styles.row, style]}>
      <Text style={text}>{loc('season_pass_ends_in')}</Text>
      <CountdownClock
        timeRemaining={season.personalChallengeModel.timeLeft}
        imageStyle={[styles.clock, countdownClockStyle]}
        textStyle={text}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4, height: 15 },
  text: { fontFamily: FontNames.museo700, fontSize: 13, color: NeutralColors.white },
  small: { fontSize: 12 },
  clock: { width: 13, height: 13, tintColor: NeutralColors.white },
});
