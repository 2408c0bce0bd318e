/** How a puzzle stands. */
export const GuildsDailyPuzzleGameState = { NotStarted: 'not_started', Win: 'win', Loss: 'loss' } as const;
export type GuildsDailyPuzzleGameState = (typeof GuildsDailyPuzzleGameState)[keyof typeof GuildsDailyPuzzleGameState];

/** A guess, or the letters that a foresight has ruled out. */
export const GuildsDailyPuzzleMoveType = { Move: 'move', Foresight: 'foresight' } as const;
export type GuildsDailyPuzzleMoveType = (typeof GuildsDailyPuzzleMoveType)[keyof typeof GuildsDailyPuzzleMoveType];

export const GuildsDailyPuzzleMoveLetterState = {
  Correct: 'correct',
  /** The letter is in the word, at another place. */
  IncorrectPosition: 'incorrect_position',
  NotFound: 'not_found',
  /** Typed, and not played yet. */
  CurrentGuess: 'current_guess',
} as const;
export type GuildsDailyPuzzleMoveLetterState =
  (typeof GuildsDailyPuzzleMoveLetterState)[keyof typeof GuildsDailyPuzzleMoveLetterState];

/** Squares that double or triple a letter. */
export const GuildsDailyPuzzleBonusTile = { DL: 'DL', TL: 'TL', None: 'None' } as const;
export type GuildsDailyPuzzleBonusTile = (typeof GuildsDailyPuzzleBonusTile)[keyof typeof GuildsDailyPuzzleBonusTile];

/** The same for the word of a whole row. */
export const GuildsDailyPuzzleBonusWordTile = { DW: 'DW', TW: 'TW', None: 'None' } as const;
export type GuildsDailyPuzzleBonusWordTile =
  (typeof GuildsDailyPuzzleBonusWordTile)[keyof typeof GuildsDailyPuzzleBonusWordTile];

/** What the dictionary says of the typed letters. */
export const WordValidityState = {
  NotEvalulated: 'not_evaluated',
  Valid: 'valid',
  Invalid: 'invalid',
  InvalidLength: 'invalid_length',
} as const;
export type WordValidityState = (typeof WordValidityState)[keyof typeof WordValidityState];

export const ForesightButtonState = {
  Enabled: 'enabled',
  OutOfUses: 'out_of_uses',
  OutOfLetters: 'out_of_letters',
  PuzzleEnded: 'puzzle_ended',
} as const;
export type ForesightButtonState = (typeof ForesightButtonState)[keyof typeof ForesightButtonState];

export const DailyPuzzleLayout = {
  Phone: 'phone',
  PhoneSmall: 'phone_small',
  TabletPortrait: 'tablet_portrait',
  TabletLandScape: 'tablet_landscape',
} as const;
export type DailyPuzzleLayout = (typeof DailyPuzzleLayout)[keyof typeof DailyPuzzleLayout];
