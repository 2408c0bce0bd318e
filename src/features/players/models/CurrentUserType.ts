/** How long the signed-in player has been away, if they have played at all. */
export const CurrentUserType = {
  New: 'New',
  Lapser: 'Lapser',
  Current: 'Current',
  /** Until it has been worked out. */
  Unknown: 'Unknown',
} as const;

export type CurrentUserType = (typeof CurrentUserType)[keyof typeof CurrentUserType];

/** The weeks without a move after which a player counts as lapsed. */
export const kLapsedThreshold = 4;
