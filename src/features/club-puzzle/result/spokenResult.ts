/*
 * Puts a finished puzzle into one line of speech, made of the header and the parts that
 * spokenLabel joins. A win names stars, streak, rewards and guesses; a loss gives its title and
 * the word that was sought.
 */
import { countedText } from '@/core/text/countedText';
import { loc } from '@/core/text/loc';
import { spokenLabel } from '@/core/text/spokenLabel';
import { sprintf } from '@/core/text/sprintf';
import { GuildsDailyPuzzleMoveType } from '../models/puzzleNames';
import type { PuzzleResult } from '../models/sharedResult';
import '../texts/puzzleTexts';

/** "Secret word: Solved!, In 4 guesses, 3 of 3 stars, 7 days in a row, …" */
export function spokenResult({ isWin, maxStars, moves, rewards, stars, streak, word }: PuzzleResult): string {
  // Both the count and the words read out at the end come from this list, so moves of other types
  // affect neither.
  const guesses = moves.filter(({ type }) => type === GuildsDailyPuzzleMoveType.Move);
  const count = guesses.length;
  const outcome = isWin
    ? [
        loc('guilds_daily_puzzle_result_title_won'),
        sprintf(loc('guilds_daily_puzzle_result_win_message', { count }), count),
        sprintf(loc('guilds_daily_puzzle_result_banner_text'), stars, maxStars),
        `${streak} ${loc('guilds_daily_puzzle_result_streak', { count: streak })}`,
        ...Object.entries(rewards).map(([id, { quantity }]) => countedText(id, quantity)),
        ...guesses.map(({ data }) => data.toLowerCase()),
      ]
    : [loc('guilds_daily_puzzle_result_title_lose'), `${word.toLowerCase()} ${loc('guilds_daily_puzzle_result_word')}`];
  return `${loc('guilds_daily_puzzle_header_title')}: ${spokenLabel(...outcome)}`;
}
