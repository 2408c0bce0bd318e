/*
 * Checks a move against a position and answers with the first objection as a text, or with
 * undefined. The kind of move decides the path: a word passes place, blocked squares, rack,
 * joining, spelling, word list and points in that order, while a swap is held against rack and
 * bag. Neither path changes the position.
 */
import { isOnRack, rackTileOf } from './letters';
import { kindOf, type Move } from './Move';
import { directionOf, newTilesOf, type Position, type Seat } from './replay';
import { spell } from './spell';
import type { WordList } from './words/WordList';

/** Why a player cannot make this move now; nothing where it is in order. Whose turn it is, is for the caller to see. */
export function faultOf(position: Position, seat: Seat, move: Move, words: WordList): string | undefined {
  const kind = kindOf(move);
  if (kind === 'play') return faultOfPlay(position, seat, move, words);
  if (kind === 'swap') return faultOfSwap(position, seat, move);
  return move.points ? 'Only words bring points' : undefined;
}

function faultOfSwap(position: Position, seat: Seat, { text = '' }: Move): string | undefined {
  const given = text.split('');
  if (!isOnRack(position.racks[seat], given)) return 'These tiles are not on the rack';
  // Changing as many tiles as the bag holds is still allowed, one more is not.
  return given.length > position.bag.length ? 'The bag holds too few tiles' : undefined;
}

function faultOfPlay(position: Position, seat: Seat, move: Move, words: WordList): string | undefined {
  const { layout, squares } = position;
  const { text = '', from_x, from_y, to_x, to_y } = move;
  const isOnBoard = [from_x, from_y].every(Number.isInteger) && to_x < layout.width && to_y < layout.height;
  const length = directionOf(move) === 'across' ? to_x - from_x : to_y - from_y;
  const isStraight = from_x === to_x || from_y === to_y;
  // Both ends belong to the word: columns 3 to 7 give a length of 4 and need five letters.
  if (!isOnBoard || !isStraight || length + 1 !== text.length) return 'The word does not lie where the move says';

  const laid = newTilesOf(move, layout, squares);
  if (laid.some(({ square }) => layout.blocked.has(square))) return 'A square is blocked';
  if (
    !isOnRack(
      position.racks[seat],
      laid.map(({ tile }) => rackTileOf(tile)),
    )
  )
    return 'These tiles are not on the rack';
  const spelling = spell(position, laid);
  if (!spelling?.isJoined) return 'The tiles do not join the others';
  // Blanks stand in lower case in the text, so it is raised before the comparison.
  if (spelling.words[0] !== text.toUpperCase()) return `The board reads ${spelling.words[0]}, not ${text}`;
  const unknown = spelling.words.find(word => !words.has(word));
  if (unknown) return `${unknown} is no word`;
  // The move brings its own points, which must equal the count made here.
  return spelling.points === move.points ? undefined : `The word counts ${spelling.points}, not ${move.points}`;
}
