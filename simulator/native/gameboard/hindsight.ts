/*
 * Shows which word would have been best in place of the player's last one. The first look at a
 * move is charged and noted on the device; the position before that move is then rebuilt and
 * searched.
 */
import { kStoreHindsightProductId } from '@/core/catalogue/productIds';
import { deviceStorage } from '../../device/deviceStorage';
import { kindOf, type Move } from '../../rules/Move';
import type { Play } from '../../rules/rankedPlays';
import { replay, seatOf } from '../../rules/replay';
import { wordsFor } from '../installedWords';
import { isPracticeGame } from '../practiceGames';
import { findHelp } from './findHelp';
import type { Board } from './Board';
import { spendAnyway } from './script';

/**
 * Holds one move index per game id, so a newer word in the same game has to be paid for again.
 */
const kPaid = 'RNGameboardBridge.hindsight';
type Paid = Readonly<Record<string, number>>;
const paidMoves = () => JSON.parse(deviceStorage.get(kPaid) ?? '{}') as Paid;

/** The player's last word. */
export const lastOwnWord = ({ game, seat }: Board): Move | undefined =>
  game.moves?.findLast(move => move && kindOf(move) === 'play' && seatOf(game, move.user_id) === seat) ?? undefined;

/** Looking at it again costs nothing. */
export function isHindsightPaid(board: Board): boolean {
  const word = lastOwnWord(board);
  return word !== undefined && paidMoves()[board.game.id] === word.move_index;
}

/** The best word that the player could have laid instead of the last one. */
export async function lookBack(board: Board): Promise<Play | undefined> {
  const { game, seat } = board;
  // Callers must make sure that there is an own word; without one this throws, before anything is
  // spent.
  const { data, move_index } = lastOwnWord(board)!;
  if (!isHindsightPaid(board)) {
    spendAnyway({
      product_identifier: kStoreHindsightProductId,
      game_id: game.id,
      offline_game: isPracticeGame(game.id),
    });
    // Noted before the search, so that a second look during it is not charged again.
    deviceStorage.set(kPaid, JSON.stringify({ ...paidMoves(), [game.id]: move_index }));
  }
  // The slice ends before the word itself: with move_index 4 the moves 0 to 3 are replayed. The
  // word's own tile boost is put back, so that the search counts with it.
  const position = {
    ...replay({ ...game, moves: game.moves?.slice(0, move_index) }),
    tileBoost: data?.tile_boost,
  };
  const words = await wordsFor(position.language);
  return (await findHelp({ position, seat, words, rules: {} })).bestWord;
}
