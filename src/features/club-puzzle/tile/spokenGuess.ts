import { loc } from '@/core/text/loc';
import { spokenLabel } from '@/core/text/spokenLabel';
import { sprintf } from '@/core/text/sprintf';
import type { GuildsDailyPuzzleGameModel } from '../models/GuildsDailyPuzzleGameModel';
import { letterStates } from '../models/letterStates';
import { GuildsDailyPuzzleMoveLetterState } from '../models/puzzleNames';
import '../texts/puzzleTexts';

const { Correct, IncorrectPosition, NotFound } = GuildsDailyPuzzleMoveLetterState;

const texts: Partial<Record<GuildsDailyPuzzleMoveLetterState, string>> = {
  [Correct]: 'guilds_daily_puzzle_spoken_right',
  [IncorrectPosition]: 'guilds_daily_puzzle_spoken_elsewhere',
  [NotFound]: 'guilds_daily_puzzle_spoken_missing',
};

/** What the colour of a letter says. Nothing where nothing is known. */
export const spokenState = (state: GuildsDailyPuzzleMoveLetterState | undefined): string | undefined =>
  state && texts[state] && loc(texts[state]);

/** "chair: C elsewhere, H not there, …". In small letters readers say a word and do not spell it. */
export function spokenGuess(guess: string, word: string): string {
  const states = letterStates(guess, word);
  const letters = Array.from(guess).map((letter, place) => {
    // One of the same letters counts, the others are too many.
    const isTooMany = states[place] === NotFound && word.includes(letter);
    return `${letter} ${isTooMany ? loc('guilds_daily_puzzle_spoken_once') : spokenState(states[place])}`;
  });
  return `${guess.toLowerCase()}: ${spokenLabel(...letters)}`;
}

/** The letters that a foresight has shown to be too many: "K, Z not there". */
export const spokenRuledOut = (letters: string): string =>
  `${spokenLabel(...Array.from(letters))} ${spokenState(NotFound)}`;

const factors = { DL: 2, TL: 3, DW: 2, TW: 3, None: 0 };

/** What a row of the board shows: the guess, or what is typed there, and what a word is worth in it. Rows count from 0. */
export function spokenRow(game: GuildsDailyPuzzleGameModel, row: number): string {
  const { board, guessMoves } = game;
  const name = sprintf(loc('guilds_daily_puzzle_spoken_row'), row + 1);
  const guess = guessMoves[row]?.moveData;
  if (guess) return spokenLabel(name, spokenGuess(guess, board?.winningWord ?? ''));
  const wordFactor = factors[board?.bonus_word_tiles[row] ?? 'None'];
  const bonuses = (board?.bonus_letter_tiles[row] ?? []).map(
    (tile, place) =>
      factors[tile] > 0 && sprintf(loc('guilds_daily_puzzle_spoken_letter_bonus'), place + 1, factors[tile]),
  );
  return spokenLabel(
    name,
    ...(row === guessMoves.length ? Array.from(game.currentGuess) : []),
    wordFactor > 0 && sprintf(loc('guilds_daily_puzzle_spoken_word_bonus'), wordFactor),
    ...bonuses,
  );
}
