import { useState } from 'react';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { useDismissAtEnd } from '@/features/board/later';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { PersonalGoalsListGameboardDialogCell } from './PersonalGoalsListGameboardDialogCell';
import { PersonalGoalsListGameboardDialogContainer } from './PersonalGoalsListGameboardDialogContainer';
import { showGoalsOverBoard } from './showGoalsOverBoard';

const kWidth = 300;
const kTimeToRead = 5 * kSecondInMillis;

/** Reminds the player of a goal that this game brings on, and goes by itself. A press on it opens all of them. */
export default function PersonalGoalsListTooltipDialog() {
  const goalsScreens = DependencyContainer.get(ScreenStoreTypes.PersonalGoals);
  const dialogController = useDialogController();
  const [goal] = useState(() => goalsScreens.goalToRemindOf);
  // It would lie over the result.
  useDismissAtEnd();
  useMountEffect(() => {
    if (goal) goalsScreens.noteReminder();
    // An empty dialog would hold back whatever waits for the end of it.
    const timer = setTimeout(() => void dialogController?.dismiss(), goal ? kTimeToRead : 0);
    return () => clearTimeout(timer);
  });
  if (!goal) return null;
  const open = async () => {
    await dialogController?.dismiss();
    await showGoalsOverBoard();
  };
  return (
    <PersonalGoalsListGameboardDialogContainer isPassing width={kWidth}>
      <BetterTouchableOpacity onPress={open}>
        <PersonalGoalsListGameboardDialogCell challenge={goal.personalChallengeModel} goal={goal.personalGoalModel} />
      </BetterTouchableOpacity>
    </PersonalGoalsListGameboardDialogContainer>
  );
}
