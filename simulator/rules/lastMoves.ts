import type { Position } from './replay';

export type MoveCountRule = {
  /** Both players' moves together. */
  readonly move_count?: number;
  /** How many more moves can be bought. */
  readonly game_over_delay?: number;
};

type Data = {
  readonly extra_rules?: readonly { readonly MoveCountGameOverRule?: MoveCountRule }[] | undefined;
  readonly used_desperate_buy?: boolean | undefined;
  readonly rejected_desperate_buy?: boolean | undefined;
};

/** How a game stands that ends after so many moves. */
export type LastMoves = {
  readonly movesLeft?: number;
  /** The player has yet to say whether to buy another move: nobody moves until then. */
  readonly isMoveOffered?: boolean;
};

export function lastMovesOf(
  position: Pick<Position, 'moveCount'> & Partial<Pick<Position, 'result'>>,
  data: Data = {},
): LastMoves {
  const rule = data.extra_rules?.find(each => each.MoveCountGameOverRule?.move_count)?.MoveCountGameOverRule;
  if (!rule?.move_count || position.result) return {};
  const { game_over_delay: delay = 0, move_count: count } = rule;
  const movesLeft = Math.max(0, count + (data.used_desperate_buy ? delay : 0) - position.moveCount);
  const isDecided = data.used_desperate_buy || data.rejected_desperate_buy;
  return { movesLeft, isMoveOffered: movesLeft === 0 && delay > 0 && !isDecided };
}
