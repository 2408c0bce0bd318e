/** A board's id ends with the second in which its week does. */
const endOf = (leaderboardId: string): number => Number(leaderboardId.split('_').at(-1));

/** Of two weeks of a board. One of the player's devices may be behind the others. */
export const laterWeek = (one: string, other = ''): string => (endOf(other) > endOf(one) ? other : one);
