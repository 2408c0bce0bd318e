import { WordRivalsErrorType } from './rivalsWords';

/** Something was asked for that does not fit the state of the game. */
export class WordRivalsError extends Error {
  readonly type = WordRivalsErrorType.Throw;
}
