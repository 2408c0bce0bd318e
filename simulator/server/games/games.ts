import type { Move } from '../../rules/Move';
import { replay, type Position } from '../../rules/replay';
import { playerById, players, type Player } from '../players';
import { memory, now } from '../service';
import { storedGames } from './storedGames';

/** A game as the server keeps it. Whatever else a record tells follows from this. */
export type Game = {
  readonly id: number;
  readonly create_type: string;
  readonly created_at: string;
  readonly created_by_user_id: number;
  readonly random_seed: number;
  readonly previous_game_id?: number;
  readonly is_easy_to_begin?: boolean;
  was_matchmaking: boolean;
  /** Who begins comes first; alone while the server looks for an opponent. */
  playerIds: readonly number[];
  game_data: Readonly<Record<string, unknown>> & { readonly game_lang?: string };
  moves: readonly Move[];
  /** The tile styles that players have chosen for this game alone, by player. */
  tileSets?: Readonly<Record<number, string>>;
  /** When it changed beside its moves: an opponent was found, or tiles were chosen. Counted with the ids of the moves. */
  changedAt?: number;
  /** Both have asked for it: the opponent sees it before the first move. */
  isWantedByBoth?: boolean;
};

/** Running games that a player can have at once. */
export const kMaxGames = 40;

export const games = memory(scenario => {
  const all = scenario === 'everyday' ? storedGames(players.now, now()) : [];
  const lastMoveId = Math.max(0, ...all.flatMap(({ moves }) => moves.map(({ id }) => id)));
  return { all, lastMoveId, lastOldMoveId: lastMoveId };
});

export const gameById = (id: unknown): Game | undefined => games.now.all.find(game => game.id === Number(id));

export const kWordRivals = 'QuickPlayEventWordRivals';
/** It is played in one go, and stands in no list. */
export const isOfRivals = ({ create_type }: Game): boolean => create_type === kWordRivals;

/** Those that the player's lists may show. */
export const gamesOf = ({ id }: Pick<Player, 'id'>): Game[] =>
  games.now.all.filter(game => game.playerIds.includes(id) && !isOfRivals(game));

const positions = new WeakMap<Game['moves'], Position>();

export function positionOf(game: Game): Position {
  const position = positions.get(game.moves) ?? replay(game);
  positions.set(game.moves, position);
  return position;
}

export const isOver = (game: Game): boolean => positionOf(game).result !== undefined;

/** The player whose move it is; nobody's while the server still looks for that player. */
export const moverOf = (game: Game): number | undefined => game.playerIds[positionOf(game).turn];

export const opponentOf = ({ playerIds }: Game, { id }: Pick<Player, 'id'>): Player | undefined =>
  playerById(playerIds.find(other => other !== id) ?? 0);

/** Since the world began. */
export const isNewMove = ({ id }: Pick<Move, 'id'>): boolean => id > games.now.lastOldMoveId;

/** The words of a link that opens it. */
export const linkTo = ({ id }: Game): string => `qv_action=game&qv_game_id=${id}`;

/** Fills the world with games that have ended: those that have, again and again, each some hours older than the last. */
export function repeatFinishedGames(count: number): void {
  const finished = games.now.all.filter(game => isOver(game) && !isOfRivals(game));
  const firstId = Math.max(0, ...games.now.all.map(({ id }) => id)) + 1;
  const copies = Array.from({ length: finished.length ? count : 0 }, (_, index) =>
    copyOf(finished[index % finished.length]!, firstId + index, (index + 1) * kRepeatPause),
  );
  games.now.all = [...games.now.all, ...copies];
}

const kRepeatPause = 5 * 3_600_000;

function copyOf(game: Game, id: number, age: number): Game {
  const before = (date: string) => new Date(Date.parse(date) - age).toISOString();
  const moves = game.moves.map(move => ({
    ...move,
    id: ++games.now.lastMoveId,
    game_id: id,
    created_at: before(move.created_at),
  }));
  // Playing thousands of games through again takes its time.
  positions.set(moves, positionOf(game));
  return { ...game, id, created_at: before(game.created_at), moves };
}

export type Draft = Omit<Move, 'id' | 'game_id' | 'user_id' | 'move_index' | 'created_at'>;

/** Stores a move that is known to be in order. */
export function addMove(game: Game, userId: number, draft: Draft): Move {
  const move: Move = {
    ...draft,
    id: ++games.now.lastMoveId,
    game_id: game.id,
    user_id: userId,
    move_index: game.moves.length,
    created_at: new Date(now()).toISOString(),
  };
  game.moves = [...game.moves, move];
  return move;
}
