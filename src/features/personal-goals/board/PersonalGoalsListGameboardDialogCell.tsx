/*
 * Draws one goal as a row: its facts on the left and, at the end, a claim button, a tag for a new
 * goal, or nothing. Completion decides both the colours and what stands at the end, and it takes
 * precedence over the tag. As an observer the row changes by itself when the goal is reached while
 * the panel is open.
 */
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PersonalChallengeModel, PersonalGoalModel } from '@/features/challenges';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { Gradient } from '@/ui/layout/Gradient';
import { GoalFacts } from '../cells/GoalFacts';
import { GoalRow } from '../cells/GoalRow';
import { NewGoalTag } from '../cells/goalTags';
import '../cells/texts/goalCellTexts';
import { boardPanelColours } from './boardPanelColours';
import { PersonalGoalsGameboardClaimButton } from './PersonalGoalsGameboardClaimButton';

interface PersonalGoalsListGameboardDialogCellProps {
  challenge: PersonalChallengeModel;
  goal: PersonalGoalModel;
  /** The player has not seen it before. */
  showNewTag?: boolean;
  /** Above the row stands another one, or a title. */
  hasLine?: boolean;
}

/** A goal for which the game on the board counts. Once it is reached, a button leads to its reward. */
export const PersonalGoalsListGameboardDialogCell = observer((props: PersonalGoalsListGameboardDialogCellProps) => {
  const { challenge, goal, hasLine = false, showNewTag = false } = props;
  // Rebuilt only when another challenge or goal is passed in. Progress within the same models does
  // not replace the row.
  const row = useMemo(() => new GoalRow(challenge, goal), [challenge, goal]);
  const isNarrow = useIsNarrow();
  const colours = boardPanelColours();
  return (
    <Gradient
      colors={goal.completed ? colours.claimableGround : clear}
      style={[
        styles.row,
        isNarrow && styles.narrow,
        hasLine && { borderTopWidth: 1, borderTopColor: goal.completed ? colours.claimableLine : colours.line },
      ]}
    >
      <GoalFacts row={row} colours={colours} />
      {goal.completed ? (
        <PersonalGoalsGameboardClaimButton row={row} colours={colours} />
      ) : (
        showNewTag && (
          <View style={styles.tag}>
            <NewGoalTag />
          </View>
        )
      )}
    </Gradient>
  );
});

/**
 * Lets an unfinished goal use the same Gradient element as a completed one, with the panel's
 * ground showing through. Swapping the wrapper for a View instead would remount the whole row at
 * the moment of completion.
 */
const clear = ['transparent'];

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 72,
    paddingVertical: 8,
    paddingHorizontal: 12,
  },
  narrow: { gap: 8, paddingHorizontal: 8 },
  tag: { alignSelf: 'flex-start', marginTop: 2 },
});
