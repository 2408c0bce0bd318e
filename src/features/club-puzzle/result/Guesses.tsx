/*
 * Draws guessed words as rows of coloured tiles. `Guesses` picks the real guesses out of the moves
 * and settles the tile size; `Word` then compares each guess with the answer and colours its
 * letters. `Word` can also be used alone for a single word.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { letterStates } from '../models/letterStates';
import { GuildsDailyPuzzleMoveLetterState, GuildsDailyPuzzleMoveType } from '../models/puzzleNames';
import type { PuzzleResult } from '../models/sharedResult';
import { spokenGuess } from '../tile/spokenGuess';
import { GuildsDailyPuzzleTile } from '../tile/GuildsDailyPuzzleTile';

/** Below it everything is a little smaller. */
export const kLowWindow = 740;
const kTile = 27;
const kLargeTile = 40;
/** For all rows of the sheet, in points. */
const kRoomForRows = 212;
const kLowRoom = 180;
const kBetweenRows = 9;

interface GuessesProps extends Pick<PuzzleResult, 'moves' | 'word'> {
  /** It stands in the club's chat. */
  readonly isSharedMessage?: boolean | undefined;
}

/** All that the player has guessed, row by row. */
export function Guesses({ isSharedMessage = false, moves, word }: GuessesProps) {
  const { height } = useWindowDimensions();
  // Other kinds of moves get no row. The row keys use each move's own index, which this filter
  // leaves unchanged.
  const guesses = moves.filter(({ type }) => type === GuildsDailyPuzzleMoveType.Move);
  // Shares the room among the rows and takes off the gap. Six guesses in a high window get 212 / 6
  // - 9, about 26 points; four would get 44 and are held at 40. With no guesses the division gives
  // Infinity, which the limit also catches.
  const fitting = Math.min(kLargeTile, (height < kLowWindow ? kLowRoom : kRoomForRows) / guesses.length - kBetweenRows);
  return (
    <View style={[styles.guesses, isSharedMessage && styles.smallGuesses]}>
      {guesses.map(({ data, index }) => (
        <View
          key={`guess:${index}`}
          accessible
          role="img"
          aria-label={spokenGuess(data.toUpperCase(), word.toUpperCase())}
          style={[styles.guess, isSharedMessage && styles.smallGuess]}
        >
          <Word word={word} guess={data} size={isSharedMessage ? kTile : fitting} isShared={isSharedMessage} />
        </View>
      ))}
    </View>
  );
}

interface WordProps {
  readonly word: string;
  readonly guess: string;
  readonly size: number;
  readonly isShared?: boolean | undefined;
}

/** A guess, in the colours of what it has shown. */
export function Word({ guess, isShared = false, size, word }: WordProps) {
  // Both words are put in upper case before comparing, so a difference in case can't change a
  // colour.
  const letters = guess.toUpperCase();
  const states = letterStates(letters, word.toUpperCase());
  const isPlain = isShared && DeviceInfoService.isLowEndDevice();
  return Array.from(letters).map((letter, place) => (
    <GuildsDailyPuzzleTile
      key={place}
      letter={letter}
      letterState={states[place] ?? GuildsDailyPuzzleMoveLetterState.NotFound}
      size={size}
      hideLetterScore
      renderGradientBackground={isPlain}
    />
  ));
}

const styles = StyleSheet.create({
  guesses: { alignItems: 'center', gap: kBetweenRows, paddingTop: 16, paddingBottom: 9 },
  smallGuesses: { gap: 6, paddingTop: 10, paddingBottom: 5 },
  guess: { flexDirection: 'row', gap: 6 },
  smallGuess: { gap: 4 },
});
