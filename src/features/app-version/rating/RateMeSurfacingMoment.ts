/** What must have happened since the last question for a rating. The servers send these names. */
export const RateMeSurfacingMoment = {
  None: 'None',
  StorePurchase: 'StorePurchase',
  MoveScore: 'MoveScore',
  GameWon: 'GameWon',
} as const;
export type RateMeSurfacingMoment = (typeof RateMeSurfacingMoment)[keyof typeof RateMeSurfacingMoment];
