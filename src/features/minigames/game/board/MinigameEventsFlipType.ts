/** What became of one tap on a board. */
export const MinigameEventsFlipType = {
  RejectFlip: 'reject',
  NormalFlip: 'normal',
  SparkFlip: 'spark',
  /** A word is complete, or a pair. */
  WordCompletionFlip: 'word_completion',
  WinningFlip: 'winning',
  /** Also where the same flip has won: ask `isWinning` first where it matters. */
  LosingFlip: 'losing',
  LosingAfterWordCompletionFlip: 'losing_after_word_completion',
} as const;
export type MinigameEventsFlipType = (typeof MinigameEventsFlipType)[keyof typeof MinigameEventsFlipType];

interface HuntFlip {
  readonly isLosing: boolean;
  readonly isSpark: boolean;
  readonly isWinning: boolean;
  readonly isWord: boolean;
}

/** For a tile that has been turned over in a word hunt. */
export function huntFlipTypeOf({ isLosing, isSpark, isWinning, isWord }: HuntFlip): MinigameEventsFlipType {
  const { LosingAfterWordCompletionFlip, LosingFlip, NormalFlip, SparkFlip, WinningFlip, WordCompletionFlip } =
    MinigameEventsFlipType;
  if (isLosing) return isWord && !isWinning ? LosingAfterWordCompletionFlip : LosingFlip;
  if (isWinning) return WinningFlip;
  if (isWord) return WordCompletionFlip;
  return isSpark ? SparkFlip : NormalFlip;
}
