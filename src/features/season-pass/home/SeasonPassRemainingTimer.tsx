import { observer } from 'mobx-react-lite';
import type { StyleProp, TextStyle } from 'react-native';
import { DomainStoreTypes } from '@/core/container';
import { durationText } from '@/core/text/durationText';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { useDependency } from '@/ui/hooks/useDependency';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, semantic } from '@/ui/theme/tokens';
import type { PersonalDooberEventChallengeModel } from '../models/PersonalDooberEventChallengeModel';
import '../texts/seasonTexts';

interface SeasonPassRemainingTimerProps {
  /** In place of the season that runs. */
  seasonOverride?: PersonalDooberEventChallengeModel | undefined;
  textStyle?: StyleProp<TextStyle>;
}

/** How long a season still runs. It counts by itself. */
export const SeasonPassRemainingTimer = observer(function SeasonPassRemainingTimer({
  seasonOverride,
  textStyle,
}: SeasonPassRemainingTimerProps) {
  const { currentSeasonPassChallenge } = useDependency(DomainStoreTypes.SeasonPass);
  const timeLeft = (seasonOverride ?? currentSeasonPassChallenge)?.personalChallengeModel.timeLeft ?? 0;
  if (timeLeft <= 0) return null;
  return (
    <FittingText numberOfLines={1} style={[style, textStyle]}>
      {sprintf(loc('season_pass_time_left'), durationText(timeLeft, { units: 1, long: true }))}
    </FittingText>
  );
});

const style = {
  fontFamily: FontNames.museo500,
  fontSize: 13,
  lineHeight: 16,
  color: semantic.quietTextOnVelvet,
} as const;
