import { useRef } from 'react';
import type { HostInstance } from 'react-native';
import { AppEvents } from '@/core/events/AppEvents';
import type { PersonalChallengeModel } from '@/features/challenges';
import { useEventListener } from '@/ui/hooks/useEventListener';
import type { ViewRequest } from '@/ui/tour/ViewRequest';
import { PersonalGoalsChallengeItem } from '../cells/PersonalGoalsChallengeItem';
import { PersonalGoalsSection } from '../models/PersonalGoalsSection';

interface PersonalGoalsDailyGoalsChallengeProps {
  sectionType: PersonalGoalsSection;
  challenge: PersonalChallengeModel;
}

/** The goals of a day. Introductions point at the first one that everybody has. */
export function PersonalGoalsDailyGoalsChallenge({ challenge, sectionType }: PersonalGoalsDailyGoalsChallengeProps) {
  const firstCell = useRef<HostInstance>(null);
  useEventListener(AppEvents.PglItemCellRefRequest, ({ refCallback }: ViewRequest) => refCallback(firstCell.current));
  const isForAll = sectionType === PersonalGoalsSection.DailyGoals;
  return <PersonalGoalsChallengeItem challenge={challenge} firstCellRef={isForAll ? firstCell : undefined} />;
}
