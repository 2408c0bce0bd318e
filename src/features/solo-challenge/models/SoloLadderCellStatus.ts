/** A row's part in the ladder's movements. */
export const SoloLadderCellStatus = {
  Locked: 'Locked',
  Unlocked: 'Unlocked',
  Completed: 'Completed',
  AboutToComplete: 'AboutToComplete',
  AboutToCompleteMastery: 'AboutToCompleteMastery',
  AboutToUnlock: 'AboutToUnlock',
  AboutToLock: 'AboutToLock',
} as const;
export type SoloLadderCellStatus = (typeof SoloLadderCellStatus)[keyof typeof SoloLadderCellStatus];

const { AboutToComplete, AboutToCompleteMastery, Completed, Unlocked } = SoloLadderCellStatus;

/** The bot to play next. One that has just been beaten looks like it until the ladder has moved on. */
export const isNextUp = (status: SoloLadderCellStatus): boolean => status === Unlocked || status === AboutToComplete;
export const isBeaten = (status: SoloLadderCellStatus): boolean =>
  status === Completed || status === AboutToCompleteMastery;
/** The player has seen that it can be played. */
export const isWithinReach = (status: SoloLadderCellStatus): boolean => isNextUp(status) || isBeaten(status);
