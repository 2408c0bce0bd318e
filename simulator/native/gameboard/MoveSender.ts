import type { Move } from '../../rules/Move';
import type { BoardGame } from './Board';

type Ports = {
  readonly games: {
    readonly all: readonly BoardGame[];
    merge(records: readonly object[]): void;
    withdraw(move: Move): void;
  };
  /** Hands a move to the script, which brings it to the server and then answers with the same id. */
  request(requestId: string, move: Move): void;
  mend(gameId: number): void;
};

/** The server has it already. */
const kKnown = 409;
const kRefused = 412;

/** Whatever else comes back, 601 above all, means that the move has to be sent again. */
const isFinal = (status: number) => status >= 400 && status < 500;

/** Moves that the server has not confirmed. They stay in the games' copy until it has, over any number of launches. */
export class MoveSender {
  private readonly underWay = new Map<string, Move>();
  private lastRequest = 0;

  constructor(private readonly ports: Ports) {}

  send(move: Move): void {
    this.ports.games.merge([{ id: move.game_id, moves: [move] }]);
    this.sendWaiting();
  }

  /** In the order in which they were made. */
  sendWaiting = (): void => {
    const waiting = this.ports.games.all
      .flatMap(({ moves }) => moves ?? [])
      .filter(move => move?.id === 0 && !this.isUnderWay(move));
    for (const move of waiting.toSorted((a, b) => a!.created_at.localeCompare(b!.created_at))) this.request(move!);
  };

  private request(move: Move): void {
    const requestId = `move-${++this.lastRequest}`;
    this.underWay.set(requestId, move);
    this.ports.request(requestId, move);
  }

  private isUnderWay = ({ game_id, move_index }: Move): boolean =>
    [...this.underWay.values()].some(move => move.game_id === game_id && move.move_index === move_index);

  answered(response: { readonly move?: object }, status: number, requestId: string): void {
    const move = this.underWay.get(requestId);
    this.underWay.delete(requestId);
    if (!move) return;
    if (response.move && status === 200) {
      this.ports.games.merge([{ id: move.game_id, moves: [response.move] }]);
      // What was played after it may have waited for it.
      this.sendWaiting();
    } else if (status === kKnown) this.ports.mend(move.game_id);
    else if (isFinal(status)) {
      this.ports.games.withdraw(move);
      // The script mends a game by itself whose move was refused.
      if (status !== kRefused) this.ports.mend(move.game_id);
    }
  }
}
