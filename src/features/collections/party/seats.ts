import type { CollectionItemModel } from '../models/CollectionItemModel';
import type { CollectionModel } from '../models/CollectionModel';

interface Seat {
  readonly item: CollectionItemModel;
  /** In radians, clockwise from the top. */
  readonly turn: number;
}

/** Around the prize: two things of a kind stand across from each other, and what has no partner at the top. */
export function seatsAround({ allItemsByType: kinds, items: all }: Pick<CollectionModel, 'allItemsByType' | 'items'>) {
  const groups = [kinds.tilesets, kinds.profileFrames, kinds.stickers, kinds.other];
  const [top, ...singles] = groups.flatMap(items => items.slice(0, items.length % 2));
  const pairs = groups.flatMap(items => items.slice(items.length % 2));
  const step = (2 * Math.PI) / all.length;
  const sides = [...pairs, ...singles].map((item, index): Seat => {
    const steps = Math.floor(index / 2) + (top ? 1 : 0.5);
    return { item, turn: step * (index % 2 ? steps : -steps) };
  });
  return top ? [{ item: top, turn: 0 }, ...sides] : sides;
}
