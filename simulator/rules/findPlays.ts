/*
 * Finds the plays for a rack by following the word list's graph of letters along rows and columns.
 * Each direction gets its own search, which goes through the segments, starts words at or before
 * squares where a new tile can join, and steps on letter by letter. Rack and laid tiles are
 * changed in place and restored after each try, so a finished play has to be copied. Both searches
 * add to one list, where a single tile that makes words both ways can appear twice.
 */
import { neighbour, type Direction, type Layout } from './Layout';
import { kBlank } from './letters';
import type { LaidTile, Position, Seat } from './replay';
import { lineThrough } from './spell';
import type { WordList } from './words/WordList';

/** Neighbouring squares of a row or column, without blocked ones between them. */
type Segment = readonly number[];

function segmentsOf(layout: Layout, direction: Direction): Segment[] {
  const isFirst = (square: number) =>
    !layout.blocked.has(square) && neighbour(layout, square, direction, -1) === undefined;
  return [...layout.bonuses.keys()].filter(isFirst).map(first => {
    const segment = [first];
    for (let next: number | undefined = first; next !== undefined;) {
      next = neighbour(layout, next, direction, 1);
      if (next !== undefined) segment.push(next);
    }
    return segment;
  });
}

const directions = ['across', 'down'] as const;
const crossing = { across: 'down', down: 'across' } as const;

/** Every way in which a player can lay a word now. */
export function findPlays(position: Position, seat: Seat, words: WordList): LaidTile[][] {
  const plays: LaidTile[][] = [];
  for (const direction of directions) {
    // The search takes tiles out of its rack and puts them back, so it works on a copy.
    const search = new Search(position, direction, words, [...position.racks[seat]], plays);
    for (const segment of segmentsOf(position.layout, direction)) search.along(segment);
  }
  return plays;
}

/** Words in one direction: from each square that touches a tile, back as far as the rack lets it and then on. */
class Search {
  /**
   * Letters that fit each square, kept per search because they depend on the direction. An empty
   * string means that none fits, which is why the lookup compares with undefined.
   */
  private readonly fitting = new Map<number, string>();
  private readonly laid: LaidTile[] = [];

  constructor(
    private readonly position: Position,
    private readonly direction: Direction,
    private readonly words: WordList,
    private readonly rack: string[],
    private readonly plays: LaidTile[][],
  ) {}

  along(segment: Segment): void {
    const { squares } = this.position;
    // Counts empty squares since the last tile or anchor. Starting over at an anchor keeps a word
    // that covers two of them from being found twice.
    let free = 0;
    segment.forEach((square, index) => {
      if (squares[square]) free = 0;
      else if (!this.isAnchor(square)) free += 1;
      else {
        this.before(segment, index, free);
        free = 0;
      }
    });
  }

  /** Tries each number of new letters before the anchor. What lies there already can only be taken whole. */
  private before(segment: Segment, anchor: number, free: number): void {
    const { squares } = this.position;
    let first = anchor;
    while (first > 0 && squares[segment[first - 1]!]) first -= 1;
    if (first < anchor) return this.on(segment, first, this.words.root, false, anchor);
    // One tile must remain for the anchor itself: with 3 free squares and 2 tiles, only 0 or 1
    // letters go before it.
    for (let count = 0; count <= Math.min(free, this.rack.length - 1); count++) {
      this.on(segment, anchor - count, this.words.root, false, anchor);
    }
    return undefined;
  }

  private on(segment: Segment, index: number, node: number, isWord: boolean, anchor: number): void {
    const square = segment[index];
    const lying = square === undefined ? '' : this.position.squares[square]!;
    // Comes before the return below, since a word may end at the edge or where no letter can
    // follow. An index beyond the anchor means that the anchor is filled.
    if (isWord && !lying && index > anchor) this.plays.push([...this.laid]);
    if (square === undefined || node === 0) return;
    if (lying) {
      const edge = this.words.edgeFor(node, lying.toUpperCase());
      if (edge) this.on(segment, index + 1, edge.node, edge.isWord, anchor);
      return;
    }
    // Equal tiles lead to the same plays, so a rack of E, E, S tries only E and S here.
    for (const tile of new Set(this.rack)) {
      const place = this.rack.indexOf(tile);
      this.rack.splice(place, 1);
      for (const letter of tile === kBlank ? this.words.alphabet : tile) {
        const edge = this.fits(square, letter) ? this.words.edgeFor(node, letter) : undefined;
        if (!edge) continue;
        this.laid.push({ square, tile: tile === kBlank ? letter.toLowerCase() : letter });
        this.on(segment, index + 1, edge.node, edge.isWord, anchor);
        this.laid.pop();
      }
      // Back in its old place, so that the rack is whole again for the next tile.
      this.rack.splice(place, 0, tile);
    }
  }

  /** An empty square beside a tile, or the start of an empty board. */
  private isAnchor(square: number): boolean {
    const { layout, squares, moveCount } = this.position;
    const touches = directions.some(direction =>
      ([-1, 1] as const).some(by => squares[neighbour(layout, square, direction, by) ?? -1]),
    );
    // A board still without tiles after some moves also begins at the start square.
    return touches || (square === layout.start && (moveCount === 0 || squares.every(tile => !tile)));
  }

  /** Whether the letter spells a word with what lies across. */
  private fits(square: number, letter: string): boolean {
    const known = this.fitting.get(square);
    if (known !== undefined) return known.includes(letter);
    const letters = this.words.alphabet
      .split('')
      .filter(each => this.crosses(square, each))
      .join('');
    this.fitting.set(square, letters);
    return letters.includes(letter);
  }

  private crosses(square: number, letter: string): boolean {
    const { layout, squares } = this.position;
    const all = [...squares];
    all[square] = letter;
    const line = lineThrough(layout, all, square, crossing[this.direction]);
    // A line of one square has no neighbours across, so any letter will do.
    return line.length === 1 || this.words.has(line.map(each => all[each]!.toUpperCase()).join(''));
  }
}
