import type { DailyBoardOnBoard } from '@/features/daily-challenge/RNDailyChallengeBridge';
import type { Move } from '../../rules/Move';
import type { BoardGame } from '../gameboard/Board';

/** The day's challenge around the open board. */
export type Day = {
  readonly boardId: string;
  /** With the points of this board, once its word is laid. */
  readonly progress: number;
  readonly goal: number;
  /** What the word has brought. */
  readonly gain?: number;
  /** The script has said that the day is over. */
  readonly isGoodbye: boolean;
};

type Ports = {
  userId(): number | undefined;
  /** Hands the word to the script, which brings it to the server. */
  tell(boardId: string, move: Move): void;
};

/** Who has laid the other words. */
const kNobody = 0;

/** The small board of the daily challenge: one at a time, for one word. */
export class DailyBoards {
  all: readonly BoardGame[] = [];
  day: Day | undefined;
  private readonly listeners = new Set<() => void>();

  constructor(private readonly ports: Ports) {}

  subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  has(gameId: number | undefined): boolean {
    return this.all.some(({ id }) => id === gameId);
  }

  /** Answers the id under which the board can be opened. */
  put({ game, gameId, goal, playerIndex, progress }: DailyBoardOnBoard): number {
    const userId = this.ports.userId() ?? kNobody;
    const record = game as unknown as BoardGame;
    const moves = (record.moves ?? []).map(
      (move, index) => move && { ...move, user_id: index % 2 === playerIndex ? userId : kNobody },
    );
    const id = Number(gameId);
    const created_by_user_id = playerIndex === 0 ? userId : kNobody;
    this.day = { boardId: gameId, progress, goal, isGoodbye: false };
    this.change([{ ...record, id, created_by_user_id, moves, users: [{ id: userId }] }]);
    return id;
  }

  addMove(move: Move): void {
    const { day } = this;
    if (!day) return;
    this.day = { ...day, progress: day.progress + move.points, gain: move.points };
    this.change(this.all.map(game => ({ ...game, moves: [...(game.moves ?? []), move] })));
    this.ports.tell(day.boardId, move);
  }

  sayGoodbye(): void {
    if (!this.day) return;
    this.day = { ...this.day, isGoodbye: true };
    this.change(this.all);
  }

  clear = (): void => {
    this.day = undefined;
    this.change([]);
  };

  private change(all: readonly BoardGame[]): void {
    this.all = all;
    for (const listener of this.listeners) listener();
  }
}
