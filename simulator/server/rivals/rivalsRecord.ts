import { kBlank, valueOf } from '../../rules/letters';
import type { Move } from '../../rules/Move';
import { isOver, positionOf } from '../games/games';
import { recordOf, type GameRecord } from '../games/records';
import { playerById } from '../players';
import { publish } from '../realtime';
import type { RivalGame } from './rivalGames';

/** What a player is told of a game of word rivals: by `start` and `status`, and as `data` of each "hubix|wr_game". */
export interface RivalsAnswer {
  /** Missing where no game runs. */
  readonly game?: RivalsRecord;
}

export interface RivalsRecord extends Omit<GameRecord, 'game_data'> {
  /** The last of `moves`. */
  readonly last_move: Move | undefined;
  /** Whether it is the first game of the player who is told. */
  readonly client_data_storage: { readonly ftue_game: boolean };
  readonly game_data: GameRecord['game_data'] & {
    /** Missing where nobody is taking a tile. While somebody is, `current_move_user_id` is who moves after that. */
    readonly pending_draft_move?: {
      /** The number of the last move, whose tiles are being replaced. */
      readonly move_index: number;
      readonly choices: readonly TileChoice[];
    };
    /** The player whose time runs, and its end. Missing before the game has begun and after its end. */
    readonly word_rivals_timestamp?: { readonly drafting_timestamp: Deadline } | { readonly move_timestamp: Deadline };
  };
}

/** One of two. The answer names the id: `PUT games/:id` with `{ game_data: { intermediate_state: { tile_id } } }`. */
export interface TileChoice {
  readonly tile_id: number;
  /** Empty for a blank. */
  readonly letter: string;
  readonly tile_value: number;
}

interface Deadline {
  readonly user_id: number;
  /** By the server's clock, in seconds. */
  readonly timestamp: number;
}

/** The message is `{ event, data: RivalsAnswer }`. A match and the end of a draft come as an update of the game. */
export const RivalsEvent = {
  AutoPass: 'word_rivals_auto_pass_move',
  Draft: 'word_rivals_pending_draft_move',
  Game: 'word_rivals_game_update',
  Move: 'word_rivals_move',
} as const;
export type RivalsEvent = (typeof RivalsEvent)[keyof typeof RivalsEvent];

export function answerFor(rival: RivalGame, playerId: number): RivalsAnswer {
  const { game, newcomers } = rival;
  const record = recordOf(game);
  return {
    game: {
      ...record,
      last_move: game.moves.at(-1),
      client_data_storage: { ftue_game: newcomers.includes(playerId) },
      game_data: { ...record.game_data, ...passingData(rival) },
    },
  };
}

function passingData({ deadline, game }: RivalGame): Partial<RivalsRecord['game_data']> {
  const { draft, language, turn } = positionOf(game);
  if (deadline === undefined || isOver(game)) return {};
  const timeOf = (seat: number) => ({ user_id: game.playerIds[seat]!, timestamp: deadline / 1000 });
  if (!draft) return { word_rivals_timestamp: { move_timestamp: timeOf(turn) } };
  const choices = draft.choices.map(({ id, letter }) => ({
    tile_id: id,
    letter: letter === kBlank ? '' : letter,
    tile_value: valueOf(letter, language),
  }));
  return {
    pending_draft_move: { move_index: game.moves.length - 1, choices },
    word_rivals_timestamp: { drafting_timestamp: timeOf(draft.seat) },
  };
}

/** To all devices of one player, or of both. */
export function tell(rival: RivalGame, event: RivalsEvent, playerIds = rival.game.playerIds): void {
  for (const id of playerIds)
    publish(playerById(id)?.plid ?? 0, 'hubix|wr_game', { event, data: answerFor(rival, id) });
}
