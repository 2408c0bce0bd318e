import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { ScreenStoreTypes } from '@/core/container';
import type { PersonalChallengeModel, PersonalGoalModel } from '@/features/challenges';
import { useDependency } from '@/ui/hooks/useDependency';
import { GoalRow } from './GoalRow';
import { PersonalGoalsGoalCell } from './PersonalGoalsGoalCell';

interface PersonalGoalsChallengeItemProps {
  challenge: PersonalChallengeModel;
}

const keyOf = (challenge: PersonalChallengeModel, goal: PersonalGoalModel) => `${challenge.id} ${goal.index}`;

/** What a list of goals shows of a challenge: of a chain the goal that is next, else all of them. */
export const PersonalGoalsChallengeItem = ({ challenge }: PersonalGoalsChallengeItemProps) =>
  challenge.isChained ? (
    <Chain key={challenge.id} challenge={challenge} />
  ) : (
    <Goals key={challenge.id} challenge={challenge} />
  );

const Chain = observer(({ challenge }: PersonalGoalsChallengeItemProps) => {
  const next = useDependency(ScreenStoreTypes.PersonalGoals).getActiveGoalForChallenge(challenge);
  /** The next goal waits until the points of the one before it have landed. */
  const [held, hold] = useState<PersonalGoalModel>();
  const goal = held ?? next;
  const [first] = useState(goal);
  if (!goal) return null;
  return (
    <PersonalGoalsGoalCell
      key={keyOf(challenge, goal)}
      challenge={challenge}
      goal={goal}
      showSegmentedProgress
      fadesIn={goal !== first}
      holdPlace={isHeld => hold(isHeld ? goal : undefined)}
    />
  );
});

const Goals = observer(({ challenge }: PersonalGoalsChallengeItemProps) => {
  const store = useDependency(ScreenStoreTypes.PersonalGoals);
  // What can be claimed comes first. As long as the player looks on, every row stays in its place.
  const [order] = useState(() => store.sortDailyGoals(challenge, [...challenge.progress]).map(({ index }) => index));
  const goals = challenge.progress.toSorted((one, other) => order.indexOf(one.index) - order.indexOf(other.index));
  const [first] = goals;
  const shown = first && new GoalRow(challenge, first).standsForAll ? [first] : goals;
  return (
    <View>
      {shown.map(goal => (
        <PersonalGoalsGoalCell key={keyOf(challenge, goal)} challenge={challenge} goal={goal} />
      ))}
    </View>
  );
});
