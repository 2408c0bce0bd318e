import type { ObservableMap } from 'mobx';
import { custom, object, type Schema } from '@/core/model';
import { toJson, type Json } from '@/core/model/mapping';
import type { ReadContext } from '@/core/model/Schema';
import { GameModel } from '../models/GameModel';
import { keptMove } from '../models/storedForms';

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

/**
 * What lists show of a finished game, and its last move: a player has thousands. A game keeps all its moves until the
 * server has heard of its end.
 */
function finishedForm(game: GameModel): Json {
  if (game.id > 0 && game.hasPendingMove) return runningForm(game);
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

const { read } = object(GameModel);

/** A game that cannot be read costs no other. */
const readGames = (json: unknown, context: ReadContext): (readonly [number, GameModel])[] =>
  (json as readonly unknown[]).flatMap(each => {
    try {
      const game = read!(each, context) as GameModel;
      return [[game.id, game] as const];
    } catch {
      return [];
    }
  });

/** The games in play. Every move writes them. */
export const runningGames = (): Schema =>
  custom(
    (_games, _name, store: { readonly runningGames: readonly GameModel[] }) => store.runningGames.map(runningForm),
    (json, context, games) => (games as Games).replace(readGames(json, context)),
  );

/** The games that are over, kept apart and written when one ends. They join those in play. */
export const finishedGames = (): Schema =>
  custom(
    (_games, _name, { gameStore }: { readonly gameStore: { readonly finishedGames: readonly GameModel[] } }) =>
      gameStore.finishedGames.map(finishedForm),
    (json, context, games) => (games as Games).merge(readGames(json, context)),
  );
