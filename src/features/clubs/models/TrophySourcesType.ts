/** What brings a club trophies. The servers know all of these by the same words. */
export const TrophySourcesType = {
  TrophySourceClassicGameCumulativeScore: 'TrophySourceClassicGameCumulativeScore',
  TrophySourceClassicEndOfGame: 'TrophySourceClassicEndOfGame',
  TrophySourceSoloChallengeGameDefeatBot: 'TrophySourceSoloChallengeGameDefeatBot',
  TrophySourceSoloChallengeGameCumulativeMasteryStars: 'TrophySourceSoloChallengeGameCumulativeMasteryStars',
  TrophySourceSharedGoals: 'TrophySourceSharedGoals',
  TrophySourceWatchToEarn: 'TrophySourceWatchToEarn',
  TrophySourceDailyPuzzle: 'TrophySourceDailyPuzzle',
} as const;
export type TrophySourcesType = (typeof TrophySourcesType)[keyof typeof TrophySourcesType];
