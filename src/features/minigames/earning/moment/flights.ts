import type { PlayedTile } from '../BoardRequests';

/** A played tile with what it carried. */
export interface PointTile extends PlayedTile {
  readonly points: number;
}

export interface Point {
  readonly x: number;
  readonly y: number;
}
export interface Size {
  readonly width: number;
  readonly height: number;
}

/** The way of one tile's points, in points of the screen. Offsets count from the middle of the tile. */
export interface FlightPlan {
  readonly tile: PointTile;
  readonly start: Point;
  readonly popUp: Point;
}

/** Tiles of one row differ by less. */
const kSameRow = 0.002;
/** In shares of the board's area: beside its left edge, and at its top, there is no room to pop up. */
const [kNearLeft, kNearTop] = [0.2, 0.8];

/**
 * Points leave a word in reading order. They pop up beside the word: above it, or left of one that runs down, and on the
 * other side where there is no room.
 */
export function planFlights(tiles: readonly PointTile[], area: Size): readonly FlightPlan[] {
  const [first, second] = tiles;
  const isVertical = Boolean(first && second && Math.abs(first.rect.bottom - second.rect.bottom) > kSameRow);
  const sorted = tiles.toSorted((a, b) => (isVertical ? b.rect.bottom - a.rect.bottom : a.rect.left - b.rect.left));
  const [{ rect } = { rect: { left: 0, bottom: 0, width: 0, height: 0 } }] = sorted;
  const leftmost = Math.min(...tiles.map(each => each.rect.left));
  const highest = Math.max(...tiles.map(each => each.rect.bottom));
  const [width, height] = [rect.width * area.width, rect.height * area.height];
  const popUp = isVertical
    ? { x: leftmost < kNearLeft ? width : -width, y: 0 }
    : { x: 0, y: highest > kNearTop ? height : -height };
  return sorted.map(tile => ({ tile, start: middleOf(tile, area), popUp }));
}

const middleOf = ({ rect }: PointTile, area: Size): Point => ({
  x: (rect.left + rect.width / 2) * area.width,
  y: (1 - rect.bottom - rect.height / 2) * area.height,
});
