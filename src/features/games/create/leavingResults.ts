import { runInAction } from 'mobx';
import type { GameModel } from '../models/GameModel';

/** A finished game goes off the results while its rematch begins. Players who have to try again find it where it was. */
export async function leavingResults(
  finished: GameModel,
  begin: () => Promise<GameModel | undefined>,
): Promise<GameModel | undefined> {
  const { hasPlayerSeenGameOver } = finished;
  const mark = (hasSeen: boolean) => runInAction(() => (finished.hasPlayerSeenGameOver = hasSeen));
  mark(true);
  let next: GameModel | undefined;
  try {
    next = await begin();
    return next;
  } finally {
    if (!next) mark(hasPlayerSeenGameOver);
  }
}
