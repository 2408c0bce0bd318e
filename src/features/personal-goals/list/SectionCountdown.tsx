import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { kDayInMillis, kHourInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { CountdownClock } from '@/ui/progress/CountdownClock';
import { FontNames } from '@/ui/theme/tokens';
import { currentGoalRowColours } from '../cells/goalRowColours';
import { PersonalGoalsSection } from '../models/PersonalGoalsSection';
import type { PersonalGoalsSectionData } from '../models/PersonalGoalsSectionData';

interface SectionCountdownProps {
  sectionType: PersonalGoalsSection;
  challenges: PersonalGoalsSectionData['data'];
  isCompleteAndClaimed: boolean;
}

/** Goals change at this time of the day, UTC. */
const kChange = 7 * kHourInMillis;
/** They come when they like. */
const withoutNext: readonly PersonalGoalsSection[] = [
  PersonalGoalsSection.WeekendChallenge,
  PersonalGoalsSection.SeasonalChallenge,
];

const timeToNextChange = (): number => kDayInMillis - ((TimeUtils.serverNow(kMinuteInMillis) - kChange) % kDayInMillis);

/** How long the player has for a section's goals, or has to wait for the next ones. It alone is drawn each minute. */
export const SectionCountdown = observer(function SectionCountdown(props: SectionCountdownProps) {
  const { challenges, isCompleteAndClaimed, sectionType } = props;
  const { text } = currentGoalRowColours();
  const { getNextUpcomingChallenge } = DependencyContainer.get(ScreenStoreTypes.PersonalGoals);
  const [challenge] = challenges;
  const isOver = !challenge || isCompleteAndClaimed;
  if (challenge && isOver && withoutNext.includes(sectionType)) return null;
  return (
    <CountdownClock
      timeRemaining={challenge?.timeLeft ?? getNextUpcomingChallenge(sectionType)?.timeUntilStart ?? timeToNextChange()}
      stringFormat={loc(isOver ? 'pgl_next_time_format' : 'pgl_time_left_format')}
      numComponents={1}
      adjustsFontSizeToFit
      imageStyle={[styles.clock, { tintColor: text }]}
      textStyle={[styles.text, { color: text }]}
      style={styles.countdown}
    />
  );
});

const styles = StyleSheet.create({
  countdown: { flexShrink: 1 },
  clock: { width: 15, height: 15 },
  text: { flexShrink: 1, marginLeft: 5, fontFamily: FontNames.museo500, fontSize: 14, lineHeight: 18 },
});
