import { fetchInstalled } from '../../device/deviceNetwork';
import { savedSession } from '../../device/savedSession';
import { simulatedDevice } from '../../device/simulatedDevice';
import { alphabetOf } from '../../rules/letters';
import { WordList } from '../../rules/words/WordList';
import { nativeGames } from '../nativeGames';
import { raise } from '../RNAppBridge';
import buildConfig from '../RNBuildConfig';
import { Gameboard } from './Gameboard';
import { MoveSender } from './MoveSender';
import { reportOn } from './reportOn';

const mend = (gameId: number): void => raise('ResyncGamesRequested', [gameId]);

export const moveSender = new MoveSender({
  games: nativeGames,
  request: (requestId, move) => raise('SendMoveRequested', { payload: { move }, requestId }),
  mend,
});

/** The board of this device. */
export const gameboard = new Gameboard({
  games: nativeGames,
  userId: () => savedSession.now.userId ?? undefined,
  async wordsFor(language) {
    const file = await fetchInstalled(new URL(`../simulator/words/${language}`, buildConfig.serverAddress));
    return new WordList(alphabetOf(language), new Uint32Array(await file.arrayBuffer()));
  },
  send: move => moveSender.send(move),
  mend,
  now: Date.now,
});

reportOn(gameboard);

simulatedDevice.subscribe('online', isOnline => isOnline && moveSender.sendWaiting());
simulatedDevice.subscribe('foreground', isInFront => isInFront && moveSender.sendWaiting());
moveSender.sendWaiting();
