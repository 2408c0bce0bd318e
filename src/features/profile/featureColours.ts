/** Comparisons of two players. */
export const StatisticsColors = { tied: '#8CCDEA' } as const;
