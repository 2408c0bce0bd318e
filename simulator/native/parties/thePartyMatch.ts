import { savedSession } from '../../device/savedSession';
import { Gameboard } from '../gameboard/Gameboard';
import { wordsFor } from '../installedWords';
import { raise } from '../RNAppBridge';
import { PartyGames } from './PartyGames';
import { PartyMatch } from './PartyMatch';

const games = new PartyGames();
const userId = () => savedSession.now.userId ?? undefined;

const gameboard = new Gameboard({
  games,
  userId,
  wordsFor,
  send(move) {
    const party_id = partyMatch.now.match?.match_id;
    games.addMove(move);
    raise('PartySendMove', { party_id, game_id: move.game_id, move });
  },
  mend: () => {},
  now: Date.now,
});

/** The match on this device's screen. */
export const partyMatch = new PartyMatch(gameboard, games, { userId, raise });
