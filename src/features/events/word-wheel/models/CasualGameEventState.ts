/** Where the player stands with an event. */
export const CasualGameEventState = {
  /** The next puzzles open later. */
  Locked: 'locked',
  BasicUnlocked: 'basic_unlocked',
  /** The next puzzles open later, or for a price. */
  UnlockForSale: 'unlock_for_sale',
  BonusForSale: 'bonus_for_sale',
  BonusUnlocked: 'bonus_unlocked',
  Completed: 'completed',
} as const;
export type CasualGameEventState = (typeof CasualGameEventState)[keyof typeof CasualGameEventState];
