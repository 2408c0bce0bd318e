import { AppEvents } from '@/core/events/AppEvents';

/** The same app event for each goal, under a name of its own. */
const ofGoal =
  (event: string) =>
  (challengeId: number, goalIndex: number): string =>
    `${event}${challengeId}${goalIndex}`;

/** Starts or stops the pulse of the goal's button. */
export const getPulseAnimationEventForCellIndex = ofGoal(AppEvents.PulsingAnimationPersonalGoalsButton);
/** The goal's points have landed. */
export const getDooberAnimationFinishedEventForCellIndex = ofGoal(AppEvents.PglDooberFinishedEvent);
export const getHighlightGoalEventForCellIndex = ofGoal(AppEvents.PglHighlightGoalRequest);
/** The goal's collection coins have landed. */
export const getCollectionCoinAnimationFinishedEventForCellIndex = ofGoal(
  AppEvents.PglCollectionCoinAnimationFinishedEvent,
);
