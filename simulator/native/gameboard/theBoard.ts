import { kStoreTileBoostPowerupProductId } from '@/core/catalogue/productIds';
import { savedSession } from '../../device/savedSession';
import { simulatedDevice } from '../../device/simulatedDevice';
import { dailyBoards } from '../daily/theDailyBoards';
import { wordsFor } from '../installedWords';
import { nativeGames } from '../nativeGames';
import { isPracticeGame, playPracticeMove } from '../practiceGames';
import { partyMatch } from '../parties/thePartyMatch';
import { raise } from '../RNAppBridge';
import { rivalBoards } from '../rivals/RivalBoards';
import type { Move } from '../../rules/Move';
import type { BoardPorts } from './Board';
import { Gameboard } from './Gameboard';
import { MoveSender } from './MoveSender';
import { reportOn } from './reportOn';

const mend = (gameId: number): void => raise('ResyncGamesRequested', [gameId]);

export const moveSender = new MoveSender({
  games: nativeGames,
  request: (requestId, move) => raise('SendMoveRequested', { payload: { move }, requestId }),
  mend,
});

/** The script asks by itself for a game that it opens: only what is still missing after that is asked for here. */
const kPatience = 1500;
/** Nobody waits any longer for a game to open. */
const kLongest = 6000;
function mendWhatStaysBroken(gameId: number): void {
  setTimeout(() => {
    if (gameboard.awaitedId === gameId) gameboard.close();
  }, kLongest);
  setTimeout(() => {
    const game = nativeGames.all.find(({ id }) => id === gameId);
    if (!game || game.moves?.some(move => !move)) mend(gameId);
  }, kPatience);
}

/** The player's games, and those that no list has. */
const games: BoardPorts['games'] = {
  get all() {
    return [...dailyBoards.all, ...rivalBoards.all, ...nativeGames.all];
  },
  subscribe(listener) {
    const leave = [dailyBoards, rivalBoards, nativeGames].map(source => source.subscribe(listener));
    return () => leave.forEach(stop => stop());
  },
};

function send(move: Move): void {
  // The server takes the piece with the word, however late that arrives.
  if (move.data?.tile_boost)
    raise('LocallyDecrementInventoryItem', { product_identifier: kStoreTileBoostPowerupProductId });
  if (dailyBoards.has(move.game_id)) dailyBoards.addMove(move);
  else if (rivalBoards.has(move.game_id)) rivalBoards.send(move);
  else if (isPracticeGame(move.game_id)) playPracticeMove(move);
  else moveSender.send(move);
}

/** The board of this device. */
export const gameboard = new Gameboard({
  games,
  userId: () => savedSession.now.userId ?? undefined,
  wordsFor,
  send,
  mend: mendWhatStaysBroken,
  now: Date.now,
});

reportOn(gameboard, partyMatch);

simulatedDevice.subscribe('online', isOnline => isOnline && moveSender.sendWaiting());
simulatedDevice.subscribe('foreground', isInFront => isInFront && moveSender.sendWaiting());
moveSender.sendWaiting();
