import { useState } from 'react';
import { Animated } from 'react-native';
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
export default function SeasonGoals({ scrollToGoal, scrollToSection, topRoom }: SeasonGoalsProps) {
  const [scrollPosition] = useState(() => new Animated.Value(0));
  return (
    <PersonalGoalsList
      {...({ scrollToGoal, scrollToSection } as GoalTarget)}
      scrollPosition={scrollPosition}
      topInset={topRoom}
      isComplete={false}
    />
  );
}
