import { BridgeObservableNames } from '@/core/bridge/BridgeObservableNames';
import { sharedValue } from '../RNAppBridge';
import { dataCache, type GoalsOnBoard } from './dataCache';
import type { Board } from './Board';
import { openDialog, tryDialog } from './script';
import { gameboard } from './theBoard';

/** Nothing for players without goals. */
export const goalsOnBoard = (): GoalsOnBoard | undefined =>
  (sharedValue(BridgeObservableNames.PGLIsEnabled) === true && dataCache.now.personalGoalsListModel) || undefined;

export const openGoals = (): void => void openDialog('personal_goals_list', {});

/** The game whose end the player has before them. */
let ended: Board['game']['id'] | undefined;

/** Once the player has seen how a game has ended, the script may remind them of goals. */
function remind(): void {
  const { now } = gameboard;
  if (now?.hasJustEnded) ended = now.game.id;
  else if (now?.game.id !== ended) ended = undefined;
  else if (ended !== undefined) {
    ended = undefined;
    if (goalsOnBoard()?.showEOGReminder) void tryDialog('personal_goals_reminder', {});
  }
}
gameboard.subscribe(remind);
