/*
 * Serves the requests that players make about their minigame boards, and plays turns for another
 * device of the same player. inEvent finds the event and checks that it is running before a
 * handler gets the player, the event's id and the sent fields. The handlers change boards and
 * flips first and call tellProgress afterwards, so that the devices hear of the new state. What a
 * board looks like after its moves is reckoned by standOf each time.
 */
import { isObject } from '@/core/utils/isObject';
import { signedIn } from '../accounts';
import { changeRecord, isRunning } from '../challenges/challenges';
import type { Player } from '../players';
import { purseOf, tellPurse } from '../purses';
import { now, refuse } from '../service';
import { flipsOf, minigameChallenge, setFlips } from './balances';
import {
  boardById,
  currentBoard,
  documentOf,
  giveUp,
  isPairs,
  kExtraTurns,
  standOf,
  tellProgress,
  turnOver,
} from './boards';
import { kFlipsPerMeter, kRecoveredHearts, kRecoveryPrice, kStages, minigames } from './plannedMinigames';
import { stageOf } from './stages';

/** What a board of pairs costs. */
const kEntry = kFlipsPerMeter;

/** Lets a player into an event that has a board for them. */
const inEvent = (act: (player: Player, eventId: number, body: Record<string, unknown>) => unknown) =>
  signedIn((player, { body, query }) => {
    // What is sent in a body comes first; a request without one, such as GET, has its fields in
    // the address.
    const fields = isObject(body) ? body : query;
    const eventId = Number(fields['challenge_id']);
    const event = minigames.find(({ id, hasStages }) => id === eventId && hasStages !== false);
    if (!event) return refuse(404, { message: 'There is no such event' });
    if (!isRunning(minigameChallenge(eventId))) return refuse(410, { message: 'The event is over' });
    // After the last stage no further board is to be dealt. A request that names its board still
    // passes, so that moves of the last board can be sent again and answered.
    if (stageOf(player, eventId) >= kStages && fields['board_id'] === undefined) {
      return refuse(404, { message: 'All stages are done' });
    }
    return act(player, eventId, fields);
  });

/**
 * A board is paid for once: entering again changes nothing. Boards of a word hunt are paid from
 * the start and cost flips by the tile instead.
 */
async function enter(player: Player, eventId: number) {
  const board = await currentBoard(player, eventId);
  if (board.isPaid) return {};
  // Nothing is awaited between this check and the payment, so a second request cannot come in
  // between and pay again.
  if (flipsOf(player, eventId) < kEntry) return refuse(412, { message: 'There are too few flips' });
  setFlips(player, eventId, flipsOf(player, eventId) - kEntry);
  board.isPaid = true;
  // currentBoard left the key empty for the unpaid board; from now on the record names it.
  changeRecord(player, minigameChallenge(eventId), { minigame_active_key: board.id });
  tellProgress(player, eventId);
  return {};
}

interface SentMove {
  readonly i: number;
  readonly p: number;
  readonly t: number;
}

/**
 * Moves may arrive again or in any order. On a board with three moves, a request with places 4, 2
 * and 3 has 2 compared with the known move, then takes 3 and 4 as new ones. If one is refused,
 * those taken before it stay.
 */
async function takeMoves(player: Player, eventId: number, { board_id, moves }: Record<string, unknown>) {
  const sent = Object.values(isObject(moves) ? moves : {}) as SentMove[];
  const board = boardById(player, eventId, board_id);
  if (!board) return refuse(409, { message: 'That is another board' });
  for (const { i, p, t } of sent.toSorted((a, b) => a.i - b.i)) {
    const known = board.moves[i];
    if (known) {
      // Only the tile is compared; another time for the same turn does no harm.
      if (known.p !== p) return refuse(409, { message: 'Another tile was turned over' });
      continue;
    }
    // Reckoned anew for each move, because the one before may have closed a pair again, lost the
    // board or won it.
    const { isLost, open } = standOf(board);
    const isOnBoard = Number.isInteger(p) && p >= 0 && p < board.layout.width * board.layout.height;
    // A new move has to have the very next place: with four moves known, 4 is taken and 5 is
    // refused.
    if (i !== board.moves.length || board.isOver || !board.isPaid || isLost || open.has(p) || !isOnBoard) {
      return refuse(409, { message: 'This tile cannot be turned over now' });
    }
    // In a word hunt each tile costs a flip, taken before the tile is turned over. Boards of pairs
    // were paid for on entering.
    if (!isPairs(eventId)) {
      if (flipsOf(player, eventId) === 0) return refuse(412, { message: 'There are no flips left' });
      setFlips(player, eventId, flipsOf(player, eventId) - 1);
    }
    turnOver(player, board, { p, t });
  }
  // Moves that are sent again for a won board get here too, and get the same answer as the first
  // time.
  const { damage, isWon } = standOf(board);
  // The next board is there before anybody hears of it.
  if (isWon && stageOf(player, eventId) < kStages) await currentBoard(player, eventId);
  tellProgress(player, eventId, isWon);
  return { completed: board.isOver, total_damage: damage };
}

async function recover(player: Player, eventId: number) {
  const board = await currentBoard(player, eventId);
  if (!standOf(board).isLost) return refuse(409, { message: 'The board is not lost' });
  const purse = purseOf(player);
  if (purse.coins < kRecoveryPrice) return refuse(412, { message: 'There are too few coins' });
  purse.coins -= kRecoveryPrice;
  tellPurse(player);
  // What is bought is taken off the damage. A board of 6 by 7 pairs is lost after 38 turns; ten
  // more bring the damage down to 28, and the board can go on.
  board.bought += isPairs(eventId) ? kExtraTurns : kRecoveredHearts;
  tellProgress(player, eventId);
  return { game: documentOf(board), coin_balance: purse.coins };
}

/**
 * Giving up needs a lost board, restarting does not. In both cases the stage stays the same and
 * currentBoard deals another board for it, which has to be paid for again if it is one of pairs.
 */
async function startOver(player: Player, eventId: number, isLost: boolean) {
  const board = await currentBoard(player, eventId);
  if (isLost && !standOf(board).isLost) return refuse(409, { message: 'The board is not lost' });
  giveUp(player, board);
  await currentBoard(player, eventId);
  tellProgress(player, eventId);
  return { completed: true };
}

export const boardRoutes = {
  'GET hubix/minigames/board': inEvent(async (player, eventId) => documentOf(await currentBoard(player, eventId))),
  'POST hubix/minigames/enter': inEvent(enter),
  'POST hubix/minigames/moves': inEvent(takeMoves),
  'POST hubix/minigames/recover': inEvent(recover),
  'POST hubix/minigames/give_up': inEvent((player, eventId) => startOver(player, eventId, true)),
  'POST hubix/minigames/restart': inEvent((player, eventId) => startOver(player, eventId, false)),
};

/** Turns over all that is wanted but one tile, as another device would, and for nothing. */
export async function playAllButOne(player: Player, eventId: number): Promise<void> {
  const board = await currentBoard(player, eventId);
  const { open } = standOf(board);
  // Words may cross, so a tile that belongs to two of them is listed once. Otherwise it would be
  // turned over twice.
  const missing = Object.values(board.layout.words)
    .flat()
    .filter((tile, place, all) => !open.has(tile) && all.indexOf(tile) === place);
  for (const p of missing.slice(0, -1)) {
    turnOver(player, board, { p, t: now() });
    // These turns are a present.
    if (isPairs(eventId)) board.bought += 1;
  }
  tellProgress(player, eventId);
}

/** The other device turns over two tiles. */
export async function playOn(player: Player, eventId: number): Promise<void> {
  const board = await currentBoard(player, eventId);
  const { open } = standOf(board);
  // Sparks are left out, so these turns cost no hearts. The lowest tiles that are still closed
  // come first.
  const hidden = Array.from({ length: board.layout.width * board.layout.height }, (_, tile) => tile).filter(
    tile => !open.has(tile) && !board.layout.sparks.includes(tile),
  );
  for (const p of hidden.slice(0, 2)) {
    // The other device plays even without flips; the count just stops at 0.
    if (!isPairs(eventId)) setFlips(player, eventId, Math.max(0, flipsOf(player, eventId) - 1));
    turnOver(player, board, { p, t: now() });
  }
  tellProgress(player, eventId);
}
