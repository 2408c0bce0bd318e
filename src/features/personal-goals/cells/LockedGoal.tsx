/*
 * Draws the row of a goal that is still locked, with its texts on the left and a button on the
 * right. What the player reads depends on whether the goal stays a surprise: then a general name
 * replaces the description. Row and button share one press handler, so a tap anywhere leads to the
 * same place.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { Gradient } from '@/ui/layout/Gradient';
import { PrimaryColors, radii } from '@/ui/theme/tokens';
import { getPulseAnimationEventForCellIndex } from '../links/cellEvents';
import { PersonalGoalsGoalCellStatus } from '../models/PersonalGoalsGoalCellStatus';
import { LockedGoalColors } from '../featureColours';
import { DailyGoalCellLockedOverlay } from './DailyGoalCellLockedOverlay';
import { descriptionOf } from './descriptionOf';
import { kLockedBack, lockedRowHeight } from './goalCellHeights';
import type { GoalRow } from './GoalRow';
import { PersonalGoalsClaimButton } from './PersonalGoalsClaimButton';

/** There are two of them as a rule. */
function nameOf({ challenge, isPremiumGoal }: GoalRow): string {
  if (!isPremiumGoal) return loc('guild_goal_locked');
  const count = challenge.numGoals;
  // Two has a text of its own. For 3, loc gets the count to choose the wording and sprintf writes
  // the number into it.
  return count === 2 ? loc('pgl_two_premium_goals') : sprintf(loc('pgl_premium_goals', { count }), count);
}

/** A goal that needs the season's pass, or a club. One that stays a surprise stands for all of its challenge. */
export const LockedGoal = observer(({ row, onPress }: { row: GoalRow; onPress: () => unknown }) => {
  const { challenge, goal, obscureGoalContent } = row;
  const isNarrow = useIsNarrow();
  // The button's spoken label uses this text too, so a surprise is not given away to those who
  // listen.
  const description = obscureGoalContent ? nameOf(row) : descriptionOf(row);
  // The outer touchable is hidden as an element of its own; otherwise it would swallow the button
  // inside it for a screen reader.
  return (
    <BetterTouchableOpacity
      accessible={false}
      accessibilityRole="none"
      activeOpacity={1}
      onPress={onPress}
      style={styles.place}
    >
      <Gradient
        colors={LockedGoalColors.ground}
        style={[styles.row, isNarrow && styles.narrow, { height: lockedRowHeight() }]}
      >
        <DailyGoalCellLockedOverlay
          type={goal.type}
          goalDescription={description}
          obscureGoalContent={obscureGoalContent}
        />
        <PersonalGoalsClaimButton
          eventKey={getPulseAnimationEventForCellIndex(challenge.id, goal.index)}
          uiStatus={PersonalGoalsGoalCellStatus.Locked}
          goalDescription={description}
          buttonPressed={onPress}
          colours={button}
        />
      </Gradient>
    </BetterTouchableOpacity>
  );
});

/**
 * A locked button is drawn filled, from claim. The go colour is still needed, for the pulse around
 * it.
 */
const button = {
  claim: LockedGoalColors.button,
  go: PrimaryColors.sunflower,
  goPressed: PrimaryColors.sunflower,
  goPressedLabel: LockedGoalColors.back,
};

/**
 * The shadow takes no room in the layout, so the padding below the row reserves exactly its depth.
 * Both use kLockedBack for that reason.
 */
const styles = StyleSheet.create({
  place: { paddingBottom: kLockedBack },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingLeft: 12,
    paddingRight: 14,
    borderRadius: radii.card,
    boxShadow: `0 ${kLockedBack}px 0 ${LockedGoalColors.back}, inset 0 0 0 2px ${PrimaryColors.sunflower}`,
  },
  narrow: { gap: 8, paddingLeft: 8, paddingRight: 8 },
});
