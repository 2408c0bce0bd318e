import { useState } from 'react';
import { Animated } from 'react-native';
import { PersonalGoalsList } from './PersonalGoalsList';

interface SeasonGoalsProps {
  /** What the screen's header covers of the list. */
  topRoom: number;
}

/** The goals beside the path of the season that their points lead along. */
export default function SeasonGoals({ topRoom }: SeasonGoalsProps) {
  const [scrollPosition] = useState(() => new Animated.Value(0));
  return <PersonalGoalsList scrollPosition={scrollPosition} topInset={topRoom} isComplete={false} />;
}
