/*
 * Draws one goal of a challenge as a row and carries out its press. A GoalRow made from the
 * challenge and the goal holds the state, and its uiStatus decides between a locked piece and a
 * folding row with facts, button and unlock animation. Events named after the challenge id and
 * goal index change that state from outside. The same hook answers a completed or highlighted
 * status with a pulse event, which reaches the claim button through its eventKey.
 */
import { observer } from 'mobx-react-lite';
import { type Ref, useEffect, useEffectEvent, useMemo } from 'react';
import { StyleSheet, View, type HostInstance } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import type { PersonalChallengeModel, PersonalGoalModel } from '@/features/challenges';
import { FadeInView } from '@/ui/animation/fadeViews';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { Gradient } from '@/ui/layout/Gradient';
import { InteractionManager } from '@/ui/platform/InteractionManager';
import { motion } from '@/ui/theme/tokens';
import { getHighlightGoalEventForCellIndex, getPulseAnimationEventForCellIndex } from '../links/cellEvents';
import { PersonalGoalsGoalCellStatus as Status } from '../models/PersonalGoalsGoalCellStatus';
import { type HoldPlace } from './claimGoal';
import { descriptionOf } from './descriptionOf';
import { FoldedGoal } from './FoldedGoal';
import { FoldingRow } from './FoldingRow';
import { getExpectedGoalHeight } from './goalCellHeights';
import { GoalChain } from './GoalChain';
import { GoalFacts } from './GoalFacts';
import { GoalRow } from './GoalRow';
import { currentGoalRowColours } from './goalRowColours';
import { LockedGoal } from './LockedGoal';
import { PersonalGoalsClaimButton } from './PersonalGoalsClaimButton';
import { pressGoal } from './pressGoal';
import './texts/goalCellTexts';
import { UnlockAnimation } from './UnlockAnimation';

interface PersonalGoalsGoalCellProps {
  challenge: PersonalChallengeModel;
  /**
   * Without a goal the cell draws nothing, which agrees with the height of 0 that
   * getExpectedGoalHeight gives for it.
   */
  goal: PersonalGoalModel | null | undefined;
  /** Above the goal stand the steps of its chain. */
  showSegmentedProgress?: boolean;
  /** For introductions that point at the row. */
  innerCellRef?: Ref<HostInstance> | undefined;
  /**
   * Goes on to pressGoal with every press; the cell itself never calls it.
   */
  holdPlace?: HoldPlace;
  /** The goal takes the place of another one. */
  fadesIn?: boolean;
}

/** Milliseconds: a goal to go on with lights up first. */
const kUntilHighlightPulse = 2400;

/** One goal: what it asks, how far the player is, what it pays, and the one thing to do. Key it by challenge and goal. */
export const PersonalGoalsGoalCell = Object.assign(
  observer(({ goal, ...props }: PersonalGoalsGoalCellProps) => (goal ? <Goal {...props} goal={goal} /> : null)),
  { getExpectedGoalHeight },
);

/**
 * A component of its own, so that its hooks run only where there is a goal.
 */
const Goal = observer((props: PersonalGoalsGoalCellProps & { goal: PersonalGoalModel }) => {
  const { challenge, goal, innerCellRef, showSegmentedProgress = false } = props;
  // claimGoal writes the claim stage and the highlight on this object, so renders have to share
  // one instance. Another challenge or goal object starts with a fresh row.
  const row = useMemo(() => new GoalRow(challenge, goal), [challenge, goal]);
  useRowEvents(row);
  const isNarrow = useIsNarrow();
  // Every hook has to stay above this line. Whether the row is hidden or locked can change between
  // renders, and React needs the same hooks in the same order each time.
  if (row.isHidden) return null;

  // Shared by the locked piece, the row's surface and the claim button, so all of them do the
  // same.
  const press = () => pressGoal(row, props.holdPlace);
  const { uiStatus } = row;
  if (uiStatus === Status.Locked) return <LockedGoal row={row} onPress={press} />;
  // Read while rendering, so that the observer draws again when the season's theme changes.
  const colours = currentGoalRowColours();
  // Claiming keeps the look of Completed, so the ground and the top line do not change when one
  // status follows the other.
  const isClaimable = uiStatus === Status.Completed || uiStatus === Status.Claiming;
  // Both heights come from the function that lists lay out from, so the drawn row and its reserved
  // place agree. With texts of the usual size a row is 68 high, or 108 with the steps of its
  // chain; folded it is 42 in both cases.
  return (
    <FoldingRow
      isFolded={row.isFolded}
      height={getExpectedGoalHeight(goal, false, showSegmentedProgress)}
      foldedHeight={getExpectedGoalHeight(goal, true, showSegmentedProgress)}
      folded={() => <FoldedGoal row={row} colours={colours} />}
      whole={() => (
        <Gradient colors={colours.ground} end={{ x: 1, y: 0 }} style={styles.fill}>
          {showSegmentedProgress && <GoalChain challenge={challenge} goal={goal} start={row.start} colours={colours} />}
          <FadeInView animationConfig={{ duration: props.fadesIn ? motion.fade.duration : 0 }} style={styles.fill}>
            <BetterTouchableOpacity
              accessible={false}
              accessibilityRole="none"
              activeOpacity={1}
              disabled={uiStatus === Status.Claimed || uiStatus === Status.Unlocking}
              onPress={press}
              style={styles.fill}
            >
              <Gradient
                colors={isClaimable ? colours.claimableGround : clear}
                style={[
                  styles.row,
                  isNarrow && styles.narrow,
                  { borderTopColor: isClaimable ? colours.claimableLine : colours.line },
                ]}
              >
                <View ref={innerCellRef} collapsable={false} style={styles.inner} />
                <GoalFacts row={row} colours={colours} />
                <PersonalGoalsClaimButton
                  eventKey={getPulseAnimationEventForCellIndex(challenge.id, goal.index)}
                  uiStatus={uiStatus}
                  goalDescription={descriptionOf(row)}
                  buttonPressed={press}
                  colours={colours}
                  shouldResetIfInactive
                />
              </Gradient>
            </BetterTouchableOpacity>
          </FadeInView>
          {uiStatus === Status.Unlocking && <UnlockAnimation onEnd={() => row.endUnlocking()} />}
        </Gradient>
      )}
    />
  );
});

/** What reaches a row from outside, and the pulse of its button. */
function useRowEvents(row: GoalRow): void {
  const events = DependencyContainer.get(ServiceTypes.EventEmitter);
  // These reads happen within Goal's render, so a new uiStatus renders it again and lets the
  // effect below run.
  const { challenge, goal, isPremiumGoal, uiStatus } = row;

  useEffect(() => row.mount(), [row]);
  useEventListener(getHighlightGoalEventForCellIndex(challenge.id, goal.index), () => row.setHighlighted(true));
  // The condition sits in the argument, because the hook itself has to be called for every goal.
  useEventListener(isPremiumGoal ? AppEvents.ShowPremiumGoalUnlockAnimation : undefined, () => row.startUnlocking());

  // An effect event sees the latest values without making them dependencies. What it returns
  // becomes the cleanup of the effect that calls it.
  const callForPlayer = useEffectEvent(() => {
    if (uiStatus !== Status.Completed && uiStatus !== Status.Highlighted) return undefined;
    const isHighlighted = uiStatus === Status.Highlighted;
    // A highlight lasts until its pulse has stopped and is then taken back. A completed goal
    // passes no callback, since its status does not end with the animation.
    const pulse = () =>
      events.emit(getPulseAnimationEventForCellIndex(challenge.id, goal.index), {
        shouldStartAnimation: true,
        onAnimationStopped: isHighlighted ? () => row.setHighlighted(false) : undefined,
      });
    if (isHighlighted) {
      // If the status changes after 1000 of the 2400 milliseconds, the cleanup clears the timer
      // and this pulse is never sent.
      const timer = setTimeout(pulse, kUntilHighlightPulse);
      return () => clearTimeout(timer);
    }
    return InteractionManager.runAfterInteractions(() => requestAnimationFrame(pulse));
  });
  // Only another row or status calls again; a render for any other reason does not repeat the
  // pulse.
  useEffect(() => callForPlayer(), [row, uiStatus]);
}

/**
 * Lets the inner Gradient stay mounted when a goal becomes claimable, so that only its colours
 * change and its children keep their state.
 */
const clear = ['transparent'];

const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    flex: 1,
    paddingLeft: 12,
    paddingRight: 14,
    borderTopWidth: 1,
  },
  narrow: { gap: 8, paddingLeft: 8, paddingRight: 8 },
  inner: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
