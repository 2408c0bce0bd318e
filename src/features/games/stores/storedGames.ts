import type { ObservableMap } from 'mobx';
import { custom, list, object, type Schema } from '@/core/model';
import { toJson, type Json } from '@/core/model/mapping';
import type { ReadContext } from '@/core/model/Schema';
import type { RecordCopies } from '@/core/model/serialisable';
import { GameModel } from '../models/GameModel';
import { keptMove } from '../models/storedForms';
import type { GameStore } from './GameStore';

type Games = ObservableMap<number, GameModel>;

/** What a finished game can do without. */
const kLeftOut: ReadonlySet<string> = new Set([
  'rules',
  'extra_rules',
  'bot_config',
  'pending_draft_move',
  'intermediate_state',
  'word_rivals_timestamp',
  'player_data_0',
  'player_data_1',
]);

/** What reading gives anyway. */
const freshGame = toJson(new GameModel());
const freshData = freshGame.game_data as Json;

/** Without what is as in `fresh`: a 0 may say something where that has nothing. */
const compact = (json: Json, fresh: Json, isLeftOut = (_name: string) => false): Json =>
  Object.fromEntries(Object.entries(json).filter(([name, value]) => value !== fresh[name] && !isLeftOut(name)));

const runningForm = (game: GameModel): Json => {
  const json = toJson(game);
  return compact({ ...json, game_data: compact(json.game_data as Json, freshData) }, freshGame);
};

/** What lists show of a finished game, and its last move: a player has thousands. */
function finishedForm(game: GameModel): Json {
  const { id, lastMove, moves, users } = game;
  const json = toJson(game);
  const kept = {
    ...json,
    is_over: true,
    moves: lastMove ? [id, moves.length - 1, keptMove(lastMove)] : [id],
    tally: Object.fromEntries(users.map(user => [user.id, game.tallyOf(user)])),
    game_data: compact(json.game_data as Json, freshData, name => kLeftOut.has(name)),
  };
  return compact(kept, freshGame);
}

const games = list(object(GameModel));

/** By id. `args` is what the restore was handed. */
function readGames(json: unknown, context: ReadContext): Map<number, GameModel> {
  const { gameFlavor } = context.args as Pick<GameStore, 'gameFlavor'>;
  const read = (games.read!(json, context) as readonly (GameModel | null)[]).filter(game => game !== null);
  // Set later, it would have each game written again at each launch.
  for (const game of read) game.flavor = gameFlavor;
  return new Map(read.map(game => [game.id, game]));
}

export const copiedGames: RecordCopies = {
  id: 'id',
  /** Games that the server doesn't know, and those with a move that it has yet to hear of. */
  onlyHere: game =>
    Number(game.id) < 0 || (Array.isArray(game.moves) && game.moves.some(isPending)) ? game : undefined,
  marks: ({ hasPlayerSeenGameOver, isHiddenByUser }) => ({ hasPlayerSeenGameOver, isHiddenByUser }),
};

/** The first field of a stored move is its id. */
const isPending = (move: unknown): boolean => Array.isArray(move) && move[0] === 0;

/** The games in play, and those of whose end the server has yet to hear. Every move writes them. */
export const runningGames = (): Schema =>
  custom(
    (_games, _name, { runningGames, unsettledGames }: Pick<GameStore, 'runningGames' | 'unsettledGames'>) =>
      [...runningGames, ...unsettledGames].map(runningForm),
    (json, context, games) => (games as Games).replace(readGames(json, context)),
  );

/** Games that are over, kept apart and written when one ends. They join those in play. */
export const finishedGames = (): Schema =>
  custom(
    (_games, _name, row: { readonly games: readonly GameModel[] }) => row.games.map(finishedForm),
    (json, context, games) => (games as Games).merge(readGames(json, context)),
  );
