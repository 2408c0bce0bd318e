import { GameType } from '@/core/bridge/GameType';
import type { BoardGame } from '../Board';
import { gameTypeOf } from '../gameTypeOf';

type LadderData = { readonly challenge_id?: number; readonly goal_index?: number };

export const isOnLadder = ({ create_type }: BoardGame): boolean => gameTypeOf(create_type) === GameType.SoloSeries;

/** The ladder that a game belongs to, and the place of its bot there. */
export function ladderOf(game: BoardGame): { readonly challengeId: number; readonly goalIndex: number } | undefined {
  const { challenge_id: challengeId, goal_index: goalIndex } = (game.game_data ?? {}) as LadderData;
  return isOnLadder(game) && challengeId && goalIndex !== undefined ? { challengeId, goalIndex } : undefined;
}
