import { neighbour, squareAt, type Direction } from './Layout';
import { isOnRack } from './letters';
import type { MoveCountRule } from './lastMoves';
import type { LaidTile, PlayedGame, Position } from './replay';
import type { TileDraftRule } from './tileDraft';

type ScriptedMove = {
  /** The number of the move, from 0. */
  readonly index: number;
  /** The place of the first letter, both from 1. */
  readonly row: number;
  readonly col: number;
  readonly down: boolean;
  /** With the letters that lie already. */
  readonly word: string;
};

/** What a game brings along beyond the usual rules, each under its name. */
export type ExtraRule = {
  readonly FixedTileBagRule?: { readonly first: boolean; readonly letters: readonly string[] };
  readonly ScriptedMoveRule?: ScriptedMove;
  readonly MoveCountGameOverRule?: MoveCountRule;
  readonly TileDraftRule?: TileDraftRule;
};

/** The tiles that the game wants drawn first, before the rest of the same bag. */
export function plannedBag(bag: readonly string[], rules: readonly ExtraRule[] = []): readonly string[] {
  const letters = rules.flatMap(rule => rule.FixedTileBagRule?.letters ?? []).map(letter => letter.toUpperCase());
  const rest = [...bag];
  for (const letter of letters) {
    const place = rest.indexOf(letter);
    if (place >= 0) rest.splice(place, 1);
  }
  return [...letters, ...rest];
}

/** The tiles of the word that is planned for this move; nothing once the game has taken another way. */
export function plannedTiles(position: Position, { game_data }: PlayedGame): readonly LaidTile[] | undefined {
  const scripts = (game_data?.extra_rules ?? []).flatMap(rule => rule.ScriptedMoveRule ?? []);
  const script = scripts.find(({ index }) => index === position.moveCount);
  const line = script && squaresOf(script, position);
  if (!line || position.result) return undefined;
  const { squares, racks, turn } = position;
  const letters = script.word.split('');
  const fits = line.every((square, place) => ['', letters[place]].includes(squares[square]));
  const laid = line.flatMap((square, place) => (squares[square] ? [] : { square, tile: letters[place]! }));
  const isPossible =
    laid.length > 0 &&
    isOnRack(
      racks[turn],
      laid.map(({ tile }) => tile),
    );
  return fits && isPossible ? laid : undefined;
}

function squaresOf({ row, col, down, word }: ScriptedMove, { layout }: Position): readonly number[] | undefined {
  const direction: Direction = down ? 'down' : 'across';
  const line = [squareAt(layout, col - 1, row - 1)];
  while (line.length < word.length) {
    const next = neighbour(layout, line.at(-1)!, direction, 1);
    if (next === undefined) return undefined;
    line.push(next);
  }
  return line;
}
