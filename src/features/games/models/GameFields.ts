import { lazyObservable, Model, object, raw, serialisable, takeFields } from '@/core/model';
import type { UserModel } from '@/features/players';
import { GameDataModel } from './GameDataModel';
import { kStandardFlavor, type GameFlavor } from './GameFlavor';
import type { MoveModel, MoveRecord } from './MoveModel';
import { placeMoves } from './placeMoves';
import { keptMoves, keptPlayers } from './storedForms';

/** What a player has done in a game: their points and how many moves they made. */
export type Tally = readonly [points: number, moves: number];

/** What is known of one match. Players are the objects of the user store, moves stand at their index. */
export abstract class GameFields extends Model {
  /** Below 0 for a game that lives on this device alone. */
  @serialisable() @lazyObservable accessor id = 0;
  /** The name of a `GameCreateType`, with "Fast" in front of it for a fast game. */
  @serialisable() @lazyObservable accessor create_type = '';
  /** In ISO form. */
  @serialisable() @lazyObservable accessor created_at = '';
  @serialisable() @lazyObservable accessor created_by_user_id = 0;
  /** The player to move, when the server last sent the game. `turnUserId` also counts the moves since. */
  @serialisable() @lazyObservable accessor current_move_user_id = 0;
  /** How many moves had been made then. */
  @serialisable() @lazyObservable accessor movesAtLastWord = 0;
  /** Decides the order in the tile bag. */
  @serialisable() @lazyObservable accessor random_seed = 0;
  @serialisable() @lazyObservable accessor moves_count = 0;
  @serialisable() @lazyObservable accessor is_matchmaking = false;
  @serialisable() @lazyObservable accessor was_matchmaking = false;
  @serialisable() @lazyObservable accessor is_over = false;
  @serialisable() @lazyObservable accessor previous_game_id: number | undefined;

  @serialisable(keptPlayers()) @lazyObservable accessor users: readonly UserModel[] = [];
  /** A place is empty where the device has not received the move. */
  @serialisable(keptMoves()) @lazyObservable accessor moves: readonly (MoveModel | undefined)[] = [];
  @serialisable(object(GameDataModel)) @lazyObservable accessor game_data = new GameDataModel();

  @lazyObservable accessor flavor: GameFlavor = kStandardFlavor;
  /** The tiles with which each side plays, where they are not the usual ones. */
  @serialisable() @lazyObservable accessor localPlayerTileset: string | number | undefined;
  @serialisable() @lazyObservable accessor opponentTileset: string | number | undefined;
  @serialisable() @lazyObservable accessor hasPlayerSeenGameOver = false;
  /** The player took it off the list. */
  @serialisable() @lazyObservable accessor isHiddenByUser = false;
  /** By player. Finished games have it in place of the moves that this device no longer keeps. */
  @serialisable(raw()) @lazyObservable accessor tally: Readonly<Record<number, Tally>> | undefined;

  /** Takes over what the server says of the game itself; of its players the store takes care. */
  update(record: GameRecord): void {
    if (Array.isArray(record.moves)) this.addMoves(record.moves);
    if (record.tally && this.moves.includes(undefined)) this.tally = record.tally;
    this.game_data.update(record.game_data);
    takeFields(this, record, serverFields);
    if (record.current_move_user_id) this.movesAtLastWord = record.moves_count ?? this.moves.length;
  }

  /** Places each move at its index. Throws where a server's game would lose a move to one that is still pending. */
  addMoves(moves: readonly MoveRecord[]): void {
    placeMoves(this, moves);
  }

  /** The server sends the moves anew. Their number stays known meanwhile. */
  deleteMoves(): void {
    this.moves = [];
    this.tally = undefined;
  }

  /** Takes over what the native list keeps of the game for this device. */
  updateLocalData(data: Partial<GameRecord>): void {
    takeFields(this, data, deviceFields);
    // The server knows nothing of games on this device alone: their moves come from the native list.
    if (this.id < 0 && Array.isArray(data.moves)) this.addMoves(data.moves);
  }
}

const serverFields = [
  'id',
  'create_type',
  'created_at',
  'created_by_user_id',
  'current_move_user_id',
  'random_seed',
  'moves_count',
  'is_matchmaking',
  'was_matchmaking',
  'is_over',
  'previous_game_id',
] as const satisfies readonly (keyof GameFields)[];
const deviceFields = ['hasPlayerSeenGameOver', 'isHiddenByUser'] as const satisfies readonly (keyof GameFields)[];

/** A game as the servers and the native part send it. */
export interface GameRecord {
  readonly id: number;
  readonly moves_count?: number;
  readonly current_move_user_id?: number;
  readonly moves?: readonly MoveRecord[];
  readonly game_data?: object | null;
  /** In place of moves that are left out, as `abridged` does. */
  readonly tally?: Readonly<Record<number, Tally>>;
  readonly users?: readonly PlayerRecord[];
  readonly [field: string]: unknown;
}

export interface PlayerRecord {
  readonly id: number;
  readonly custom_tileset_id_for_game?: string | number;
}
