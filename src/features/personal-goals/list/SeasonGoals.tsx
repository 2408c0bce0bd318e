import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Animated } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import type { GoalTarget } from '../neighbours';
import { PersonalGoalsList } from './PersonalGoalsList';

interface SeasonGoalsProps {
  /** The season's screen only passes on what it is asked to show. */
  scrollToGoal?: object | undefined;
  scrollToSection?: string | undefined;
  /** What the screen's header covers of the list. */
  topRoom: number;
}

/** The goals beside the path of the season that their points lead along. */
export default observer(function SeasonGoals({ scrollToGoal, scrollToSection, topRoom }: SeasonGoalsProps) {
  const { told } = DependencyContainer.get(DomainStoreTypes.PersonalGoals);
  const [scrollPosition] = useState(() => new Animated.Value(0));
  return (
    <ScreenWithLoadingSpinner name="SeasonGoals" isLoading={told.isListAwaited}>
      <PersonalGoalsList
        {...({ scrollToGoal, scrollToSection } as GoalTarget)}
        scrollPosition={scrollPosition}
        topInset={topRoom}
        isComplete={false}
      />
    </ScreenWithLoadingSpinner>
  );
});
