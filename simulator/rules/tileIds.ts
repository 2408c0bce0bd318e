import { swapped } from './extraSwaps';
import { layoutFor } from './Layout';
import { rackTileOf } from './letters';
import { kindOf, type Move } from './Move';
import { after, newTilesOf, opening, seatOf, type PlayedGame, type Position, type Seat } from './replay';

/** For each tile of a rack, in its order, the tile's place in the first bag: it keeps that wherever it goes. */
type RackIds = readonly [readonly number[], readonly number[]];

type Rack = readonly string[];

/** Tiles in the bag, by letter. Those that come back wait behind the others. */
class BagIds {
  private readonly byLetter: Map<string, number[]>;

  constructor(bag: Rack, firstId: number) {
    this.byLetter = new Map();
    for (const [index, letter] of bag.entries()) this.putBack(letter, firstId + index);
  }
  take = (letter: string): number => this.byLetter.get(letter)?.shift() ?? -1;
  putBack(letter: string, id: number): void {
    this.byLetter.set(letter, [...(this.byLetter.get(letter) ?? []), id]);
  }
}

/** Of tiles with the same letter the first is used, unless `chosen` names another one. */
function exchange(
  ids: readonly number[],
  rack: Rack,
  next: Rack,
  used: Rack,
  bag: BagIds,
  { chosen = [], comeBack = false }: { readonly chosen?: readonly number[]; readonly comeBack?: boolean },
): readonly number[] {
  const left = rack.map((letter, index) => ({ letter, id: ids[index]! }));
  const gone = used.flatMap(letter => {
    const wanted = left.findIndex(tile => tile.letter === letter && chosen.includes(tile.id));
    const place = wanted >= 0 ? wanted : left.findIndex(tile => tile.letter === letter);
    return place >= 0 ? left.splice(place, 1) : [];
  });
  const drawn = next.slice(left.length).map(bag.take);
  if (comeBack) for (const { id, letter } of gone) bag.putBack(letter, id);
  return [...left.map(({ id }) => id), ...drawn];
}

function usedBy(move: Move, { layout, squares }: Position): Rack {
  const kind = kindOf(move);
  if (kind === 'swap') return (move.text ?? '').split('');
  return kind === 'play' ? newTilesOf(move, layout, squares).map(({ tile }) => rackTileOf(tile)) : [];
}

const known = new WeakMap<PlayedGame, RackIds>();

/** Moves only say letters: which tiles are on the racks follows from the whole game. */
export function rackIdsIn(game: PlayedGame): RackIds {
  let ids = known.get(game);
  if (!ids) known.set(game, (ids = follow(game)));
  return ids;
}

function follow(game: PlayedGame): RackIds {
  let position = opening(game, layoutFor(game.game_data?.board_layout));
  const [first, second] = position.racks;
  const bag = new BagIds(position.bag, first.length + second.length);
  const ids = [first.map((_, index) => index), second.map((_, index) => first.length + index)] as [
    readonly number[],
    readonly number[],
  ];
  const step = (next: Position, seat: Seat, used: Rack, how: Parameters<typeof exchange>[5]) => {
    ids[seat] = exchange(ids[seat], position.racks[seat], next.racks[seat], used, bag, how);
    position = next;
  };
  const swapExtra = () => {
    for (const swap of game.game_data?.extra_swaps ?? []) {
      if (swap.move_index === position.moveCount)
        step(swapped(position, swap), position.turn, swap.tiles.split(''), { comeBack: true });
    }
  };
  for (const move of game.moves ?? []) {
    if (!move) break;
    swapExtra();
    const chosen = move.data?.tile_ids ?? [];
    step(after(position, move, game), seatOf(game, move.user_id), usedBy(move, position), {
      chosen,
      comeBack: kindOf(move) === 'swap',
    });
  }
  swapExtra();
  return ids;
}
