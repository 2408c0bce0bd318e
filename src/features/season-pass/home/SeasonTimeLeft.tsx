import { observer } from 'mobx-react-lite';
import { DomainStoreTypes } from '@/core/container';
import { durationText } from '@/core/text/durationText';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { useDependency } from '@/ui/hooks/useDependency';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, semantic } from '@/ui/theme/tokens';
import '../texts/seasonTexts';

/** How long the season still runs, for a card that tells how far the player is. It counts by itself. */
export const SeasonTimeLeft = observer(function SeasonTimeLeft() {
  const { timeLeftInCurrentSeason: timeLeft } = useDependency(DomainStoreTypes.SeasonPass);
  if (timeLeft <= 0) return null;
  return (
    <FittingText numberOfLines={1} style={style}>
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
