/** A point in the unit square of a view: (0, 0) is its top left, (1, 1) its bottom right corner. */
export interface GradientPoint {
  readonly x: number;
  readonly y: number;
}

export interface GradientOptions {
  /** Where each colour stands between start and end, from 0 to 1; evenly spread when absent. */
  readonly locations?: readonly number[] | undefined;
  /** From the top left corner unless given. */
  readonly start?: GradientPoint | undefined;
  /** To the bottom left corner unless given. */
  readonly end?: GradientPoint | undefined;
  /** In place of start and end, the direction in degrees: 0 goes up, 90 to the right. */
  readonly useAngle?: boolean | undefined;
  readonly angle?: number | undefined;
}

/** From the left edge to the right one. */
export const rightwards = { start: { x: 0, y: 0 }, end: { x: 1, y: 0 } } as const;

const round = (value: number) => Math.round(value * 100) / 100;

/** Where a gradient goes, and which part of its way the colours take. */
type Way = { readonly direction: string; readonly from: number; readonly length: number };

/**
 * A value for the `backgroundImage` style. Gradients along an edge or from corner to corner are exact in every shape of
 * view; others take the angle that they have in a square.
 */
export function linearGradient(colours: readonly string[], options: GradientOptions = {}): string {
  const { angle = 0, locations, useAngle = false } = options;
  const { direction, from, length } = useAngle ? { direction: `${angle}deg`, from: 0, length: 1 } : wayBetween(options);
  // A gradient has two colours at least.
  const stops = (colours.length > 1 ? colours : [...colours, ...colours]).map((colour, i, { length: count }) => {
    const location = locations?.[i] ?? i / (count - 1);
    return `${colour} ${round((from + location * length) * 100)}%`;
  });
  return `linear-gradient(${direction}, ${stops.join(', ')})`;
}

function wayBetween({ start = { x: 0, y: 0 }, end = { x: 0, y: 1 } }: GradientOptions): Way {
  const [right, down] = [end.x - start.x, end.y - start.y];
  const isDiagonal = Math.abs(right) === 1 && Math.abs(down) === 1;
  const corner = `to ${down > 0 ? 'bottom' : 'top'} ${right > 0 ? 'right' : 'left'}`;
  const angle = round((Math.atan2(right, -down) * 180) / Math.PI);
  const direction = isDiagonal ? corner : `${angle}deg`;
  // Along an edge the gradient may begin and end inside the view.
  if (right === 0) return { direction, ...edge(start.y, end.y) };
  return { direction, ...(down === 0 ? edge(start.x, end.x) : { from: 0, length: 1 }) };
}

const edge = (start: number, end: number): Omit<Way, 'direction'> =>
  end >= start ? { from: start, length: end - start } : { from: 1 - start, length: start - end };
