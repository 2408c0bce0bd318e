/** What has become of a change to a game's data. */
export const GameDataFate = {
  Taken: 'taken',
  /** The server will not have it, however often it is sent. */
  Refused: 'refused',
  /** There was no answer. */
  Unheard: 'unheard',
} as const;
export type GameDataFate = (typeof GameDataFate)[keyof typeof GameDataFate];
