/** What became of one tap on a board. */
export const MinigameEventsFlipType = {
  RejectFlip: 'reject',
  NormalFlip: 'normal',
  SparkFlip: 'spark',
  /** A word is complete, or a pair. */
  WordCompletionFlip: 'word_completion',
  WinningFlip: 'winning',
  /** Also where the same flip has won: whoever cares asks `isWinning` first. */
  LosingFlip: 'losing',
  LosingAfterWordCompletionFlip: 'losing_after_word_completion',
} as const;
export type MinigameEventsFlipType = (typeof MinigameEventsFlipType)[keyof typeof MinigameEventsFlipType];
