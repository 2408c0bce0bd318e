import { WatchToEarnOutcomeCode } from '@/features/daily-challenge/dailyWords';
import { dataCache } from '../gameboard/dataCache';
import { askForFilm } from '../gameboard/script';
import { gameboard } from '../gameboard/theBoard';
import { raise } from '../RNAppBridge';
import { dailyBoards } from './theDailyBoards';

/** Players without ads have so many boards a day, and more for a film. */
export const needsFilm = (): boolean => {
  const told = dataCache.now.dailyChallengeUserModel;
  return told?.is_w2e_enabled === true && told.num_moves_remaining < 1;
};

/** Leads on to the next board. The player stays where a film was not wanted. */
export async function openNext(): Promise<void> {
  if (needsFilm()) {
    const { boardId } = dailyBoards.day ?? {};
    const { watchToEarnOutcomeCode: outcome } = await askForFilm();
    // The player may have left, or opened another board.
    if (!dailyBoards.has(gameboard.now?.game.id) || dailyBoards.day?.boardId !== boardId) return undefined;
    if (outcome === WatchToEarnOutcomeCode.NotEligible) return gameboard.close();
    if (outcome !== WatchToEarnOutcomeCode.AcceptedAndWatched) return undefined;
  }
  raise('DailyChallengeNextGameFetch');
  raise('DailyChallengeGameRequest');
  return undefined;
}
