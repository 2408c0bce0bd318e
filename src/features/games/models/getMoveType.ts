import type { MoveModel } from './MoveModel';
import { MoveType, MoveTypeCode } from './moveTypes';

type Codes = Partial<Pick<MoveModel, 'from_x' | 'from_y' | 'to_x' | 'to_y'>> & {
  readonly text?: string | null | undefined;
};

const kinds: ReadonlyMap<number, MoveType> = new Map([
  [94, MoveType.Draw],
  [95, MoveType.Draw],
  [MoveTypeCode.Draw, MoveType.Draw],
  [MoveTypeCode.Decline, MoveType.Decline],
  [MoveTypeCode.GameOver, MoveType.GameOver],
]);

/** Reads a move's kind from its squares and its text. */
export function getMoveType(move: Codes | null | undefined): MoveType {
  if (!move) return MoveType.Unknown;
  const { from_x = -1, from_y, to_x, to_y, text } = move;
  if (from_x === MoveTypeCode.Swap && text) return MoveType.Swap;
  if (from_x === MoveTypeCode.Resign) {
    return [from_y, to_x, to_y].every(code => code === MoveTypeCode.Resign) ? MoveType.AutoResign : MoveType.Resign;
  }
  const kind = kinds.get(from_x);
  if (kind !== undefined) return kind;
  if (text === 'auto_pass') return MoveType.AutoPass;
  if (from_x === 0 && to_x === 0 && to_y === 0 && !text) return MoveType.Pass;
  return from_x >= 0 ? MoveType.Play : MoveType.Unknown;
}
