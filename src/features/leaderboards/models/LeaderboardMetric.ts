/** What players are compared by. `Global` is the weekly board with its prizes, the others are boards among friends. */
export const LeaderboardMetric = {
  AverageWordPoints: 'average_word_points',
  Global: 'global',
  TotalPoints: 'total_points',
} as const;
export type LeaderboardMetric = (typeof LeaderboardMetric)[keyof typeof LeaderboardMetric];
