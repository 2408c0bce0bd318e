import board from './board.json';
import { fullBag, randomNumbers, shuffled } from './bag';
import { boostIn, type Boost, type StreakBonus, type TileBoost } from './boost';
import { isEasyToBegin } from './firstWords';
import { withExtraSwaps, withRack, type ExtraSwap } from './extraSwaps';
import { layoutFor, squareAt, type Direction, type Layout } from './Layout';
import { languageNamed, rackTileOf, valueOf, type Language } from './letters';
import { lastMovesOf, type LastMoves } from './lastMoves';
import { kindOf, type Codes, type Move, type MoveKind } from './Move';
import { plannedBag, type ExtraRule } from './plan';
import { draftRuleIn, draftTiles, type TileDraft } from './tileDraft';

/** What a record must hold to be played through; everything else follows from it. */
export type PlayedGame = {
  readonly random_seed: number;
  /** This player begins. */
  readonly created_by_user_id: number;
  readonly game_data?:
    | {
        readonly game_lang?: string | undefined;
        readonly extra_rules?: readonly ExtraRule[] | undefined;
        readonly board_layout?: readonly (readonly number[])[] | undefined;
        readonly extra_swaps?: readonly ExtraSwap[] | undefined;
        readonly streak_bonus?: StreakBonus | undefined;
        readonly used_desperate_buy?: boolean | undefined;
        readonly rejected_desperate_buy?: boolean | undefined;
      }
    | undefined;
  /** Both players' first letters make a word. In games from before that was so, they are as they come. */
  readonly is_easy_to_begin?: boolean | undefined;
  /** One player alone: every turn is theirs, and the bag holds more than anybody can play. */
  readonly is_solo?: boolean | undefined;
  /** By index. Behind a gap nothing is known. */
  readonly moves?: readonly (Move | null | undefined)[] | undefined;
};

/** Who created the game sits on 0. */
export type Seat = 0 | 1;
export const otherSeat = (seat: Seat): Seat => (seat === 0 ? 1 : 0);
export const seatOf = (game: Pick<PlayedGame, 'created_by_user_id'>, userId: number): Seat =>
  userId === game.created_by_user_id ? 0 : 1;

export type Position = LastMoves & {
  readonly layout: Layout;
  readonly language: Language;
  /** The tile on each square: a letter, in lower case where it is a blank, or an empty text. */
  readonly squares: readonly string[];
  readonly racks: readonly [readonly string[], readonly string[]];
  /** In the order in which they are drawn. */
  readonly bag: readonly string[];
  readonly scores: readonly [number, number];
  readonly turn: Seat;
  /** How many moves have been made. */
  readonly moveCount: number;
  /** Passes since the last other move. */
  readonly passes: number;
  /** Tiles that count more. */
  readonly boost?: Boost | undefined;
  /** The player uses a piece for the word that is being laid. */
  readonly tileBoost?: TileBoost | undefined;
  /** In games whose players choose their tiles. */
  readonly draft?: TileDraft | undefined;
  /** How often they have chosen. */
  readonly draftCount?: number | undefined;
  /** Set once a move has ended the game; without a winner it is a tie. */
  readonly result?: { readonly winner?: Seat | undefined };
};

export const kRackSize = board.rack;
/** Two a player in a row: nobody wants to go on. */
const kPassesToEnd = 4;

/** The first shuffle, counted up from the seed, with which both players can begin. */
function easyBag(language: Language, seed: number): string[] {
  const tiles = fullBag(language, seed);
  const racks = [tiles.slice(0, kRackSize), tiles.slice(kRackSize, 2 * kRackSize)];
  return racks.every(rack => isEasyToBegin(rack, language)) ? tiles : easyBag(language, seed + 1);
}

/** Before the first move. */
export function opening(game: PlayedGame, layout: Layout): Position {
  const language = languageNamed(game.game_data?.game_lang);
  const tiles = game.is_easy_to_begin ? easyBag(language, game.random_seed) : fullBag(language, game.random_seed);
  if (game.is_solo) tiles.push(...fullBag(language, game.random_seed + 1));
  const bag = plannedBag(tiles, game.game_data?.extra_rules);
  return {
    layout,
    language,
    squares: layout.bonuses.map(() => ''),
    racks: [bag.slice(0, kRackSize), bag.slice(kRackSize, 2 * kRackSize)],
    bag: bag.slice(2 * kRackSize),
    scores: [0, 0],
    turn: 0,
    moveCount: 0,
    passes: 0,
  };
}

/** A game is its seed and its moves: board, racks, bag, scores and turn are the same wherever they are worked out. */
export function replay(game: PlayedGame, layout: Layout = layoutFor(game.game_data?.board_layout)): Position {
  let position = opening(game, layout);
  for (const move of game.moves ?? []) {
    if (!move) break;
    position = after(withExtraSwaps(position, game), move, game);
  }
  position = withExtraSwaps(position, game);
  const boost = boostIn(position.racks, game.game_data?.streak_bonus);
  return { ...position, ...lastMovesOf(position, game.game_data), ...(boost && { boost }) };
}

/** What a player has after these tiles are gone. Nobody chooses tiles for a turn that will not come. */
function drawnFor(
  position: Position,
  seat: Seat,
  used: readonly string[],
  { game_data }: PlayedGame,
): Partial<Position> {
  const { bag, moveCount, racks } = position;
  const rule = draftRuleIn(game_data?.extra_rules);
  const draw = rule ? [] : bag.slice(0, used.length);
  const left = exchanged(racks, seat, used, draw);
  if (!rule) return { racks: left, bag: bag.slice(used.length) };
  const { movesLeft = Infinity } = lastMovesOf({ moveCount: moveCount + 1 }, game_data);
  if (movesLeft < 2) return { racks: left };
  const { rack, ...rest } = draftTiles(
    { bag, rack: left[seat], draftCount: position.draftCount ?? 0 },
    seat,
    used.length,
    rule,
  );
  return { ...rest, racks: withRack(left, seat, rack) };
}

type Effect = (position: Position, seat: Seat, move: Move, game: PlayedGame) => Partial<Position>;

const effects: Readonly<Record<MoveKind, Effect>> = {
  play: (position, seat, move, game) => {
    const { layout, squares } = position;
    const laid = newTilesOf(move, layout, squares);
    const next = [...squares];
    for (const { square, tile } of laid) next[square] = tile;
    const used = laid.map(({ tile }) => rackTileOf(tile));
    return { ...drawnFor(position, seat, used, game), squares: next, passes: 0 };
  },
  swap: ({ racks, bag }, seat, { text = '', move_index }, { random_seed }) => {
    const given = text.split('');
    const rest = [...bag.slice(given.length), ...given];
    return {
      racks: exchanged(racks, seat, given, bag.slice(0, given.length)),
      bag: shuffled(rest, randomNumbers(random_seed + move_index + 1)),
      passes: 0,
    };
  },
  pass: ({ passes }) => ({ passes: passes + 1 }),
  resign: (_position, seat) => ({ result: { winner: otherSeat(seat) } }),
  timeout: (_position, seat) => ({ result: { winner: otherSeat(seat) } }),
  decline: (_position, seat) => ({ result: { winner: otherSeat(seat) } }),
  draw: () => ({ result: {} }),
  over: (_position, _seat, { to_x }, game) => ({ result: { winner: seatOf(game, to_x) } }),
};

export function after(position: Position, move: Move, game: PlayedGame): Position {
  const seat = seatOf(game, move.user_id);
  const scores = position.scores.map((score, index) => (index === seat ? score + (move.points || 0) : score));
  return {
    ...position,
    draft: undefined,
    ...effects[kindOf(move)](position, seat, move, game),
    scores: scores as [number, number],
    turn: game.is_solo ? seat : otherSeat(seat),
    moveCount: position.moveCount + 1,
  };
}

export type LaidTile = { readonly square: number; readonly tile: string };

export const directionOf = ({ from_y, to_y }: Codes): Direction => (from_y === to_y ? 'across' : 'down');

/** The tiles that a move adds to those that its word runs through. */
export function newTilesOf(move: Codes, layout: Layout, squares: readonly string[]): LaidTile[] {
  const [dx, dy] = directionOf(move) === 'across' ? [1, 0] : [0, 1];
  return String(move.text ?? '')
    .split('')
    .map((tile, index) => ({ square: squareAt(layout, move.from_x + dx * index, move.from_y + dy * index), tile }))
    .filter(({ square }) => squares[square] === '');
}

function exchanged(racks: Position['racks'], seat: Seat, given: readonly string[], drawn: readonly string[]) {
  const rack = [...racks[seat]];
  for (const tile of given) {
    const place = rack.indexOf(tile);
    if (place >= 0) rack.splice(place, 1);
  }
  return withRack(racks, seat, [...rack, ...drawn]);
}

export type Closing = {
  /** What the player who has no tile left gets for those of the other. */
  readonly points: number;
  /** Nobody after a tie. */
  readonly winner?: Seat;
};

/** How a game ends that has been played out but not closed; nothing while it goes on. */
export function closingOf(position: Position): Closing | undefined {
  const { racks, bag, scores, turn, passes, result, language, movesLeft, isMoveOffered } = position;
  const last = otherSeat(turn);
  const isOut = bag.length === 0 && racks[last].length === 0;
  const isPlayedOut = isOut || passes >= kPassesToEnd || (movesLeft === 0 && !isMoveOffered);
  if (result || !isPlayedOut) return undefined;
  const points = isOut ? racks[turn].reduce((sum, tile) => sum + valueOf(tile, language), 0) : 0;
  const lead = scores[last] + points - scores[turn];
  return { points, ...(lead !== 0 && { winner: lead > 0 ? last : turn }) };
}
