/*
 * Names the kinds of board failure and turns a failure, with the state around it, into a single
 * line of log text. `outcomeOf` supplies the win or lose word both for that line and for the
 * shorter `gameStatusOf`.
 */
import { RequestFailure } from '@/net/request/RequestFailure';
import type { MinigameEvent } from '../../models/MinigameEvent';
import type { MinigameEventsGameModel } from '../board/MinigameEventsGameModel';

/** What the server has not answered for. */
export const BoardFailure = { GiveUp: 'GiveUp', MoveFlush: 'MoveFlush', Recover: 'Recover' } as const;
export type BoardFailure = (typeof BoardFailure)[keyof typeof BoardFailure];

/**
 * Event and board may both be missing, since a failure can be described without them.
 */
interface Circumstances {
  readonly challengeId: number;
  readonly event: MinigameEvent | undefined;
  readonly board: MinigameEventsGameModel | undefined;
  readonly isFlushingMoves: boolean;
  readonly isWaitingForMoreMoves: boolean;
}

/**
 * A win is checked before a loss. `other` stands for an undecided board: an unfinished one gives
 * ":" in `gameStatusOf`, a won and completed one "win:complete".
 */
const outcomeOf = (board: MinigameEventsGameModel | undefined, other: string): string => {
  if (board?.isWinning) return 'win';
  return board?.isLosing ? 'lose' : other;
};

/** How a board stands, for logs. */
export const gameStatusOf = (board: MinigameEventsGameModel): string =>
  `${outcomeOf(board, '')}:${board.isCompleted ? 'complete' : ''}`;

/** One line about a failure. Its words are what developers search the logs for. */
export function describeFailure(cause: BoardFailure, error: unknown, all: Circumstances): string {
  const { board, challengeId, event, isFlushingMoves, isWaitingForMoreMoves } = all;
  const answer = error instanceof RequestFailure ? error.response?.data : undefined;
  // Missing values stay visible as the word undefined: without a board the line has
  // `gg=undefined`, `st=?` and an empty `tt=`.
  return [
    `cx=${cause}`,
    `c=${challengeId}`,
    `cg=${event?.challengeModel.minigame_active_key}`,
    `cgs=${event?.challengeModel.minigame_active_stage}`,
    `gg=${board?.id}`,
    `ggs=${board?.stage}`,
    `rs=${event?.resourceAmount}`,
    `p=${board?.numberOfPendingMoves}`,
    `ifm=${isFlushingMoves}`,
    `iwm=${isWaitingForMoreMoves}`,
    `st=${outcomeOf(board, '?')}`,
    `tt=${board ? JSON.stringify(board.tileTotals) : ''}`,
    `er=[${String(error)}]`,
    `erm=[${answer === undefined ? '' : JSON.stringify(answer)}]`,
  ].join(' ');
}
