import { DependencyContainer, ServiceTypes } from '@/core/container';
import type { PersonalChallengeModel } from '@/features/challenges';
import { PersonalGoalsChallengeItem } from '../cells/PersonalGoalsChallengeItem';
import { PersonalGoalsSection } from '../models/PersonalGoalsSection';
import { goalsOfOthers } from '../slots';
import { PersonalGoalsDailyGoalsChallenge } from './PersonalGoalsDailyGoalsChallenge';
import { PersonalGoalsNullListItem } from './PersonalGoalsNullListItem';

interface PersonalGoalsListItemForTypeProps {
  type: PersonalGoalsSection;
  /** None in a section that waits for its next one. */
  challenge: PersonalChallengeModel | null;
}

/** What the list shows of a challenge. */
export function PersonalGoalsListItemForType({ type, challenge }: PersonalGoalsListItemForTypeProps) {
  const other = goalsOfOthers.find(type);
  if (other) return <other.Item />;
  if (!challenge) return <PersonalGoalsNullListItem />;
  switch (type) {
    case PersonalGoalsSection.DailyGoals:
    case PersonalGoalsSection.PremiumDailyGoals:
      return <PersonalGoalsDailyGoalsChallenge sectionType={type} challenge={challenge} />;
    case PersonalGoalsSection.WeeklyChallenge:
    case PersonalGoalsSection.ExtWeeklyChallenge:
    case PersonalGoalsSection.EventChallenge:
    case PersonalGoalsSection.WeekendChallenge:
    case PersonalGoalsSection.SeasonalChallenge:
      return <PersonalGoalsChallengeItem challenge={challenge} />;
    default: {
      const message = `Unknown challenge for personal goals: ${type}`;
      DependencyContainer.get(ServiceTypes.Logging).debug('PersonalGoalsSection', message);
      return null;
    }
  }
}
