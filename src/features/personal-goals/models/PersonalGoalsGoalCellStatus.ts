/** What a goal's row shows and what a press on it does. */
export const PersonalGoalsGoalCellStatus = {
  Unstarted: 'unstarted',
  Started: 'started',
  /** Done: its reward can be claimed. */
  Completed: 'completed',
  /** Its points fly to the bar. */
  Claiming: 'claiming',
  Claimed: 'claimed',
  /** Claimed before: one line. */
  Archived: 'archived',
  /** The next one to work on, after a claim. */
  Highlighted: 'highlighted',
  Locked: 'locked',
  Unlocking: 'unlocking',
} as const;
export type PersonalGoalsGoalCellStatus =
  (typeof PersonalGoalsGoalCellStatus)[keyof typeof PersonalGoalsGoalCellStatus];
