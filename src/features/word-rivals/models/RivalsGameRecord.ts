import type { GameRecord } from '@/features/games';

/** The players' deadlines, by the server's clock, in seconds. */
export interface RivalsTimestamps {
  readonly move_timestamp?: { readonly user_id?: number; readonly timestamp?: number };
  readonly drafting_timestamp?: { readonly user_id?: number; readonly timestamp?: number };
}

/** A game of word rivals as the server sends it. */
export interface RivalsGameRecord extends GameRecord {
  readonly is_over?: boolean;
  readonly last_move?: { readonly user_id?: number } | null;
  readonly client_data_storage?: { readonly ftue_game?: boolean } | null;
  readonly game_data?: {
    /** The player who made this move takes new tiles. */
    readonly pending_draft_move?: { readonly move_index?: number } | null;
    readonly word_rivals_timestamp?: RivalsTimestamps | null;
  } | null;
}

export interface RivalsAnswer {
  readonly game?: RivalsGameRecord | null;
}

export interface RivalsMessage {
  readonly event: string;
  readonly data?: RivalsAnswer;
  /** When it arrived. */
  readonly whirraTimeStamp: number;
}

export const moveCountOf = ({ moves, moves_count }: RivalsGameRecord): number => moves?.length ?? moves_count ?? 0;

interface TimedGame {
  readonly moves?: readonly unknown[] | null;
  readonly game_data?: { readonly word_rivals_timestamp?: unknown } | null;
}

/** The clock runs. A match that has just been found has none yet. */
export const hasBegun = ({ game_data, moves }: TimedGame): boolean =>
  Boolean(moves?.length || game_data?.word_rivals_timestamp);

/** For logs: nothing of what the players have played or hold. */
export function outlineOf(game: RivalsGameRecord | null | undefined) {
  if (!game) return undefined;
  return {
    gameId: game.id,
    moves: moveCountOf(game),
    draftedMove: game.game_data?.pending_draft_move?.move_index,
    turnOf: game.current_move_user_id,
    isOver: game.is_over,
  };
}
