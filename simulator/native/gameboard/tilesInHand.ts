import { rackTileOf } from '../../rules/letters';
import type { Draft } from './draft';

/** By place, `slot-3` or `square-112`, which tile stands there. */
export type TilesInHand = ReadonlyMap<string, number>;

const placesOf = ({ laid, slots }: Draft): readonly (readonly [place: string, letter: string])[] => [
  ...laid.map(({ square, tile }) => [`square-${square}`, rackTileOf(tile)] as const),
  ...slots.flatMap((tile, slot) => (tile === undefined ? [] : [[`slot-${slot}`, tile] as const])),
];

/**
 * A draft only knows letters. Of several tiles with the same one, those whose places have not changed are the same as
 * before, and the one that has moved is the one that is left.
 */
export function identify(
  draft: Draft,
  rack: readonly string[],
  ids: readonly number[],
  before: TilesInHand = new Map(),
): TilesInHand {
  const rest = new Map(rack.map((letter, index) => [ids[index]!, letter]));
  const found = new Map<string, number>();
  const take = (place: string, id: number | undefined) => {
    if (id === undefined) return;
    rest.delete(id);
    found.set(place, id);
  };
  const places = placesOf(draft);
  for (const [place, letter] of places) {
    const id = before.get(place);
    if (id !== undefined && rest.get(id) === letter) take(place, id);
  }
  for (const [place, letter] of places) {
    if (!found.has(place)) take(place, [...rest].find(([, other]) => other === letter)?.[0]);
  }
  return found;
}
