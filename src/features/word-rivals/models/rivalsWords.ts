/** Where this device stands with its game. */
export const WordRivalsFlowState = { Idle: 'Idle', LookingForMatch: 'LookingForMatch', Playing: 'Playing' } as const;
export type WordRivalsFlowState = (typeof WordRivalsFlowState)[keyof typeof WordRivalsFlowState];

export const WordRivalsErrorType = { Throw: 'Throw' } as const;
export type WordRivalsErrorType = (typeof WordRivalsErrorType)[keyof typeof WordRivalsErrorType];

/** What the server tells of at once, by the name on the wire. */
export const WordRivalWhirraEvent = {
  /** The time for a move has run out. */
  AutoPass: 'word_rivals_auto_pass_move',
  /** Tiles are on offer. */
  GameDataUpdate: 'word_rivals_pending_draft_move',
  /** A match has been found, or a draft is over. */
  GameUpdate: 'word_rivals_game_update',
  Move: 'word_rivals_move',
} as const;
export type WordRivalWhirraEvent = (typeof WordRivalWhirraEvent)[keyof typeof WordRivalWhirraEvent];
