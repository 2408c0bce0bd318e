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
