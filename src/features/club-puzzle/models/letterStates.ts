import { GuildsDailyPuzzleMoveLetterState } from './puzzleNames';

const { Correct, IncorrectPosition, NotFound } = GuildsDailyPuzzleMoveLetterState;

/** A letter that the guess has more often than the word: the right places come first, the others from the left. */
export function letterStates(guess: string, word: string): readonly GuildsDailyPuzzleMoveLetterState[] {
  const left = Array.from(word).filter((letter, place) => letter !== guess[place]);
  return Array.from(guess).map((letter, place) => {
    if (letter === word[place]) return Correct;
    const found = left.indexOf(letter);
    if (found < 0) return NotFound;
    left.splice(found, 1);
    return IncorrectPosition;
  });
}
