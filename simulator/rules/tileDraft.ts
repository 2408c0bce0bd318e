import type { ExtraRule } from './plan';
import type { Seat } from './replay';

/** The first or the second of two tiles. */
export type Side = 0 | 1;

/** Players take their new tiles themselves: one of two for each that they have played. */
export type TileDraftRule = {
  /** What was taken so far, in that order. */
  readonly taken: readonly Side[];
};

/** The id belongs to this one choice: the same tile comes back under another one. */
type TileOnOffer = { readonly id: number; readonly letter: string };

/** A player is taking new tiles. Nobody moves before that is done. */
export type TileDraft = {
  readonly seat: Seat;
  /** Free ones on the rack. */
  readonly places: number;
  readonly choices: readonly [TileOnOffer, TileOnOffer];
};

const choicesFor = (index: number, [first, second]: readonly [string, string]): TileDraft['choices'] => [
  { id: 2 * index + 1, letter: first },
  { id: 2 * index + 2, letter: second },
];

export const draftRuleIn = (rules: readonly ExtraRule[] = []): TileDraftRule | undefined =>
  rules.find(rule => rule.TileDraftRule)?.TileDraftRule;

/** The same rules after one more choice. */
export const withTaken = (rules: readonly ExtraRule[] = [], side: Side): readonly ExtraRule[] =>
  rules.map(rule => (rule.TileDraftRule ? { TileDraftRule: { taken: [...rule.TileDraftRule.taken, side] } } : rule));

type Table = { readonly bag: readonly string[]; readonly rack: readonly string[]; readonly draftCount: number };

/** Fills the places of a rack as far as its player has chosen. What was left lying comes back last. */
export function draftTiles(table: Table, seat: Seat, places: number, { taken }: TileDraftRule) {
  const { bag, draftCount: index } = table;
  const [first, second, ...rest] = bag;
  if (places === 0 || first === undefined) return table;
  const rack = (tile: string) => [...table.rack, tile];
  // The last tile leaves no choice.
  if (second === undefined) return { ...table, bag: [], rack: rack(first) };
  const side = taken[index];
  if (side === undefined) return { ...table, draft: { seat, places, choices: choicesFor(index, [first, second]) } };
  const [own, other] = side === 0 ? [first, second] : [second, first];
  return draftTiles({ bag: [...rest, other], rack: rack(own), draftCount: index + 1 }, seat, places - 1, { taken });
}

/** Which choice of the game a tile was on offer in, from 0 on, and on which side. */
export const choiceOf = (tileId: number): { readonly index: number; readonly side: Side } => ({
  index: Math.floor((tileId - 1) / 2),
  side: tileId % 2 === 1 ? 0 : 1,
});
