import { observer } from 'mobx-react-lite';
import { type Ref, useState } from 'react';
import { type HostInstance, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { PersonalChallengeModel, PersonalGoalModel } from '@/features/challenges';
import { GoalRow } from './GoalRow';
import { PersonalGoalsGoalCell } from './PersonalGoalsGoalCell';

interface PersonalGoalsChallengeItemProps {
  challenge: PersonalChallengeModel;
  /** The first row, for introductions that point at it. */
  firstCellRef?: Ref<HostInstance> | undefined;
}

const keyOf = (challenge: PersonalChallengeModel, goal: PersonalGoalModel) => `${challenge.id} ${goal.index}`;

/** What a list of goals shows of a challenge: of a chain the goal that is next, else all of them. */
export const PersonalGoalsChallengeItem = (props: PersonalGoalsChallengeItemProps) =>
  props.challenge.isChained ? (
    <Chain key={props.challenge.id} {...props} />
  ) : (
    <Goals key={props.challenge.id} {...props} />
  );

const Chain = observer(({ challenge }: PersonalGoalsChallengeItemProps) => {
  const next = DependencyContainer.get(ScreenStoreTypes.PersonalGoals).getActiveGoalForChallenge(challenge);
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

const Goals = observer(({ challenge, firstCellRef }: PersonalGoalsChallengeItemProps) => {
  const store = DependencyContainer.get(ScreenStoreTypes.PersonalGoals);
  // What can be claimed comes first. As long as the player looks on, every row stays in its place.
  const [order] = useState(() => store.sortDailyGoals(challenge, [...challenge.progress]).map(({ index }) => index));
  const goals = challenge.progress.toSorted((one, other) => order.indexOf(one.index) - order.indexOf(other.index));
  const [first] = goals;
  const shown = first && new GoalRow(challenge, first).standsForAll ? [first] : goals;
  return (
    <View>
      {shown.map((goal, place) => (
        <PersonalGoalsGoalCell
          key={keyOf(challenge, goal)}
          challenge={challenge}
          goal={goal}
          innerCellRef={place === 0 ? firstCellRef : undefined}
        />
      ))}
    </View>
  );
});
