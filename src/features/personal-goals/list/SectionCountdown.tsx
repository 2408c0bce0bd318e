import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kDayInMillis, kHourInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { PersonalGoalsSection } from '../models/PersonalGoalsSection';
import type { PersonalGoalsSectionData } from '../models/PersonalGoalsSectionData';
import { SectionTime } from './SectionHead';

interface SectionCountdownProps {
  sectionType: PersonalGoalsSection;
  challenges: PersonalGoalsSectionData['data'];
  isCompleteAndClaimed: boolean;
}

/** Goals change at this time of the day, UTC. */
const kChange = 7 * kHourInMillis;
/** These sections get new goals at no set time. */
const withoutNext: readonly PersonalGoalsSection[] = [
  PersonalGoalsSection.WeekendChallenge,
  PersonalGoalsSection.SeasonalChallenge,
];

const timeToNextChange = (): number => kDayInMillis - ((TimeUtils.serverNow(kMinuteInMillis) - kChange) % kDayInMillis);

/** How long the player has for a section's goals, or has to wait for the next ones. It alone is drawn each minute. */
export const SectionCountdown = observer(function SectionCountdown(props: SectionCountdownProps) {
  const { challenges, isCompleteAndClaimed, sectionType } = props;
  const { getNextUpcomingChallenge } = DependencyContainer.get(ScreenStoreTypes.PersonalGoals);
  const [challenge] = challenges;
  // The next goals may be there already.
  if (!challenge && !DependencyContainer.get(DomainStoreTypes.PersonalGoals).told.list.isKnown) return null;
  const isOver = !challenge || isCompleteAndClaimed;
  if (challenge && isOver && withoutNext.includes(sectionType)) return null;
  const time = challenge?.timeLeft ?? getNextUpcomingChallenge(sectionType)?.timeUntilStart ?? timeToNextChange();
  return <SectionTime time={time} isOver={isOver} />;
});
