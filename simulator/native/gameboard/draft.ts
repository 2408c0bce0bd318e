import { randomNumbers, shuffled } from '../../rules/bag';
import type { TileBoost } from '../../rules/boost';
import { rackTileOf } from '../../rules/letters';
import { kRackSize, type LaidTile } from '../../rules/replay';

/** How a player has sorted the own tiles: what stands on the rack, and what lies on the board for now. */
export type Draft = {
  /** From left to right, with gaps. */
  readonly slots: readonly (string | undefined)[];
  readonly laid: readonly LaidTile[];
  /** Goes out with the laid word. */
  readonly sticker?: string | undefined;
  /** A piece makes some of the laid tiles better. It is used once the word is played. */
  readonly tileBoost?: TileBoost | undefined;
};

const emptyDraft: Draft = { slots: Array<undefined>(kRackSize).fill(undefined), laid: [] };

const firstGap = (slots: Draft['slots']) => slots.indexOf(undefined);

const withSlot = (slots: Draft['slots'], slot: number, tile: string | undefined) => slots.with(slot, tile);

/** Keeps the player's own order as far as the rack and the board still allow it. */
export function sorted(draft: Draft = emptyDraft, rack: readonly string[], squares: readonly string[]): Draft {
  const rest = [...rack];
  const take = (tile: string | undefined) => {
    const place = tile === undefined ? -1 : rest.indexOf(rackTileOf(tile));
    if (place >= 0) rest.splice(place, 1);
    return place >= 0;
  };
  const laid = draft.laid.filter(({ square, tile }) => !squares[square] && take(tile));
  const slots = draft.slots.map(tile => (take(tile) ? tile : undefined));
  const { sticker, tileBoost } = laid.length > 0 ? draft : emptyDraft;
  return { sticker, tileBoost, laid, slots: rest.reduce((all, tile) => withSlot(all, firstGap(all), tile), slots) };
}

const tileOn = ({ laid }: Draft, square: number): string | undefined => laid.find(each => each.square === square)?.tile;

/** Where a tile can stand: on a slot of the rack or on a square of the board. */
export type Place = { readonly slot: number } | { readonly square: number };

export const isSlot = (place: Place): place is { readonly slot: number } => 'slot' in place;

export const tileAt = (draft: Draft, place: Place): string | undefined =>
  isSlot(place) ? draft.slots[place.slot] : tileOn(draft, place.square);

const without = (draft: Draft, place: Place): Draft =>
  isSlot(place)
    ? { ...draft, slots: withSlot(draft.slots, place.slot, undefined) }
    : { ...draft, laid: draft.laid.filter(({ square }) => square !== place.square) };

const put = (draft: Draft, place: Place, tile: string): Draft =>
  isSlot(place)
    ? { ...draft, slots: withSlot(draft.slots, place.slot, rackTileOf(tile)) }
    : { ...draft, laid: [...draft.laid, { square: place.square, tile }] };

/** A tile changes places with what stands there. On the rack the others make room for it. */
export function moved(draft: Draft, from: Place, to: Place): Draft {
  const tile = tileAt(draft, from);
  if (tile === undefined) return draft;
  const lifted = without(draft, from);
  if (isSlot(to)) return put(withGapAt(lifted, to.slot), to, tile);
  const other = tileAt(lifted, to);
  const free = other === undefined ? lifted : put(without(lifted, to), from, other);
  return put(free, to, tile);
}

/** Pushes the tiles aside towards the nearest gap. */
function withGapAt(draft: Draft, slot: number): Draft {
  const gaps = draft.slots.flatMap((tile, index) => (tile === undefined ? index : []));
  const gap = gaps.sort((a, b) => Math.abs(a - slot) - Math.abs(b - slot))[0];
  if (gap === undefined) return draft;
  return { ...draft, slots: draft.slots.toSpliced(gap, 1).toSpliced(slot, 0, undefined) };
}

/** Back to the first gap of the rack. */
export const takenBack = (draft: Draft, square: number): Draft =>
  moved(draft, { square }, { slot: firstGap(draft.slots) });

export const recalled = (draft: Draft): Draft =>
  draft.laid.reduce((rest, { square }) => takenBack(rest, square), draft);

/** In another order than before, wherever there is one. */
export function shuffledDraft(draft: Draft, seed: number): Draft {
  const tiles = draft.slots.filter(tile => tile !== undefined);
  const mixed = shuffled(tiles, randomNumbers(seed));
  const isSame = mixed.join() === tiles.join();
  const next = isSame ? [...mixed.slice(1), ...mixed.slice(0, 1)] : mixed;
  return { ...draft, slots: draft.slots.map(tile => (tile === undefined ? tile : next.shift())) };
}
