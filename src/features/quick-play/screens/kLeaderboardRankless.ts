/** Stands in the place of a rank for players who have none. */
export const kLeaderboardRankless = '--';
