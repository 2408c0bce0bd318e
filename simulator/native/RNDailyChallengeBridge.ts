/*
 * Opens a daily board sent as JSON and hands its farewell to dailyBoards.
 */
import type { DailyBoardOnBoard, RNDailyChallengeBridge } from '@/features/daily-challenge/RNDailyChallengeBridge';
import { dailyBoards } from './daily/theDailyBoards';
import { gameboard } from './gameboard/theBoard';
import { partyMatch } from './parties/thePartyMatch';

const dailyChallengeBridge: RNDailyChallengeBridge = {
  showGame(board) {
    // The party match is closed first, then put supplies the id that open needs.
    partyMatch.close();
    const id = dailyBoards.put(JSON.parse(board) as DailyBoardOnBoard);
    gameboard.open(id);
  },
  showCompletionDialog: () => dailyBoards.sayGoodbye(),
};

export default dailyChallengeBridge;
