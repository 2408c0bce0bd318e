/** Whether the club's trophies count double. */
export const BoostState = {
  Inactive: 'inactive',
  Active: 'active',
  /** It runs, and is about to end. */
  Expiring: 'expiring',
} as const;
export type BoostState = (typeof BoostState)[keyof typeof BoostState];
