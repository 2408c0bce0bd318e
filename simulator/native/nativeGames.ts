import type { GameSnapshot } from '@/core/bridge/RNGameListBridge';
import { recordsOf } from '@/core/utils/isObject';
import { deviceStorage } from '../device/deviceStorage';
import { savedSession } from '../device/savedSession';
import type { Move } from '../rules/Move';
import type { BoardGame } from './gameboard/Board';

/** A record as the game server sends it, with its moves by index. One with the id 0 waits to be sent. */
export type NativeGame = BoardGame;

/** Moves that end a game stand in `from_x` as 94 and more; 101 is a swap. */
export const isOver = ({ moves }: NativeGame): boolean => {
  const code = moves?.at(-1)?.from_x ?? 0;
  return code >= 94 && code !== 101;
};

/** The server does not know yet how such a game ended: it could not give it back. */
const hasWaitingMove = ({ moves = [] }: NativeGame): boolean => moves.some(move => move?.id === 0);

type PracticeGames = Readonly<Record<number, readonly NativeGame[]>>;

/** Another player's games are never shown. */
type Kept = {
  readonly userId?: number | null | undefined;
  readonly games: readonly NativeGame[];
  /** The practice games of players who have signed out: no server could give them back. */
  readonly practiceGames?: PracticeGames;
};

const kKey = 'nativeGames';
const kMissing = -1;

const withMoves = (known: NativeGame['moves'] = [], added: readonly Move[] = []): NativeGame['moves'] => {
  const moves = [...known];
  for (const move of added) moves[move.move_index] = move;
  return Array.from(moves, move => move ?? null);
};

/** The games as the native list knows them. It keeps those in play between launches, and all that nobody else has. */
class NativeGames {
  private userId: number | null | undefined;
  private games = new Map<number, NativeGame>();
  private practiceGames: PracticeGames;
  private readonly listeners = new Set<() => void>();

  constructor() {
    const kept = JSON.parse(deviceStorage.get(kKey) ?? '{"games":[]}') as Kept;
    this.userId = kept.userId;
    this.practiceGames = kept.practiceGames ?? {};
    this.replace(kept.games);
    savedSession.whenEnded(() => this.save());
  }

  get all(): readonly NativeGame[] {
    return [...this.own.values()];
  }

  merge(records: readonly object[]): void {
    for (const record of records as readonly NativeGame[]) {
      const known = this.own.get(record.id);
      const moves = withMoves(
        known?.moves,
        record.moves?.filter(move => !!move),
      );
      const users = record.users && { users: recordsOf(record.users) };
      this.games.set(record.id, { ...known, ...record, ...users, moves });
    }
    this.save();
  }

  /** Calls the listener after each change. */
  subscribe(listener: () => void): () => void {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  }

  /** Forgets the moves that wait, from this one on: the server has refused it. */
  withdraw({ game_id, move_index }: Pick<Move, 'game_id' | 'move_index'>): void {
    const game = this.own.get(game_id);
    if (game)
      this.damage({ ...game, moves: game.moves?.filter((move, index) => move?.id !== 0 || index < move_index) });
  }

  addMove(move: Move): void {
    if (this.own.has(move.game_id)) this.merge([{ id: move.game_id, moves: [move] }]);
  }

  damage(game: NativeGame): void {
    this.own.set(game.id, game);
    this.save();
  }

  /** Takes the records as they are, whatever was known of these games. Moves that go on from there still wait. */
  put(records: readonly object[]): void {
    const waiting = (records as readonly NativeGame[]).flatMap(({ id, moves = [] }) => {
      const known = this.own.get(id)?.moves ?? [];
      return known
        .filter((move, index) => move?.id === 0 && index >= moves.length)
        .map(move => ({ id, moves: [move] }));
    });
    for (const { id } of records as readonly NativeGame[]) this.own.delete(id);
    this.merge([...records, ...waiting]);
  }

  keepOnly(serverGameIds: readonly number[]): void {
    this.replace(this.all.filter(({ id }) => id < 0 || serverGameIds.includes(id)));
    this.save();
  }

  /** The games of which this list has other moves or players than the script, or which the script lacks. */
  differences({ games, serverGameIds }: GameSnapshot): readonly NativeGame[] {
    return this.all.filter(game => {
      const { id, moves = [], users = [] } = game;
      const other = games[id];
      if (!other) return !isOver(game) && (id < 0 || serverGameIds.includes(id));
      const ownMoves = moves.map(move => move?.id ?? kMissing);
      return ownMoves.join() !== other.moves.join() || users.map(user => user.id).join() !== other.users.join();
    });
  }

  private get own(): Map<number, NativeGame> {
    const { userId } = savedSession.now;
    if (userId !== this.userId) this.changePlayer(userId);
    return this.games;
  }

  private changePlayer(userId: number | null | undefined): void {
    const practiceGames = [...this.games.values()].filter(({ id }) => id < 0);
    const { [userId ?? 0]: own = [], ...others } = this.practiceGames;
    const kept = this.userId && practiceGames.length > 0 ? { [this.userId]: practiceGames } : {};
    this.practiceGames = { ...others, ...kept };
    this.userId = userId;
    this.replace(own);
  }

  private replace(games: readonly NativeGame[]): void {
    this.games = new Map(games.map(game => [game.id, game]));
  }

  private save(): void {
    const games = this.all.filter(game => game.id < 0 || !isOver(game) || hasWaitingMove(game));
    const { userId, practiceGames } = this;
    deviceStorage.set(kKey, JSON.stringify({ userId, games, practiceGames } satisfies Kept));
    for (const listener of this.listeners) listener();
  }
}

export const nativeGames = new NativeGames();
