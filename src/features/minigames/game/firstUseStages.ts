/** What a first board of hidden words explains, step by step. */
export const BoardFTUEStageWordFlip = {
  NotInFTUE: 'none',
  WordListOne: 'word_list_one',
  WordListTwo: 'word_list_two',
  WordListThree: 'word_list_three',
  TapLetter: 'tap_letter',
  Resource: 'resource',
  Hearts: 'hearts',
  FreePlay: 'free_play',
} as const;
export type BoardFTUEStageWordFlip = (typeof BoardFTUEStageWordFlip)[keyof typeof BoardFTUEStageWordFlip];

/** The same for boards of pairs. They are in order: up to `BoardFive` the player cannot leave. */
export const BoardFTUEStageMemoryMatch = {
  BoardOne: 1,
  BoardTwo: 2,
  BoardThree: 3,
  BoardFour: 4,
  BoardFive: 5,
  /** On a later board. */
  FlipReminder: 6,
  NotInFTUE: 7,
} as const;
export type BoardFTUEStageMemoryMatch = (typeof BoardFTUEStageMemoryMatch)[keyof typeof BoardFTUEStageMemoryMatch];

/** In milliseconds, outside a first use. */
export const kBoardTooltipTimeoutDelay = 5000;
