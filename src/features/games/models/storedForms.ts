import { custom, type Schema } from '@/core/model';
import { toJson, type Json } from '@/core/model/mapping';
import type { UserModel } from '@/features/players';
import type { UserStore } from '@/features/players/stores/UserStore';
import { UserGroup } from '@/features/players';
import type { GameFields } from './GameFields';
import { MoveModel } from './MoveModel';

/** Handed to the restore of whatever holds games: they share their players with the user store. */
interface KnownPlayers {
  readonly userStore: Pick<UserStore, 'currentUserId' | 'getOrAddUser'>;
}

/** The players of a game, as their ids. */
export const keptPlayers = (): Schema =>
  custom(
    (users: readonly UserModel[]) => users.map(({ id }) => id),
    (ids, { args }) => {
      const { userStore } = args as KnownPlayers;
      // A player whose own record was not there yet has been written as 0.
      const known = (ids as readonly number[]).map(id => id || userStore.currentUserId).filter(id => id !== null);
      return known.map(id => userStore.getOrAddUser(id, UserGroup.CurrentOpponents));
    },
  );

/** What is kept of a move; its game and its index follow from where it stands. */
const keptFields = [
  'id',
  'user_id',
  'from_x',
  'from_y',
  'to_x',
  'to_y',
  'points',
  'created_at',
  'text',
  'words',
  'data',
] as const satisfies readonly (keyof MoveModel)[];

type KeptMove = readonly unknown[];
/** The game's id, then each move, or how many are missing in a row. */
type KeptMoves = readonly (number | KeptMove)[];

export const keptMove = (move: MoveModel): KeptMove => {
  const json = toJson(move);
  const kept = keptFields.map(name => json[name]);
  // Few moves bring anything along.
  return json.data ? kept : kept.slice(0, -1);
};

/** The moves of a game, as short as they can be: they are most of what the device keeps. */
export const keptMoves = (): Schema =>
  custom(
    (moves: GameFields['moves'], _name, { id }: GameFields): KeptMoves => [
      id,
      ...moves.map(move => (move ? keptMove(move) : 1)),
    ],
    json => {
      const [gameId, ...kept] = json as KeptMoves;
      const moves: (MoveModel | undefined)[] = [];
      for (const each of kept) {
        if (typeof each === 'number') moves.push(...Array<undefined>(each).fill(undefined));
        else moves.push(moveOf(each, gameId as number, moves.length));
      }
      return moves;
    },
  );

function moveOf(kept: KeptMove, game_id: number, move_index: number): MoveModel {
  const record: Json = { game_id, move_index };
  for (const [place, name] of keptFields.entries()) record[name] = kept[place];
  const move = new MoveModel();
  move.update(record);
  return move;
}
