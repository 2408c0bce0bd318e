import type { Animated } from 'react-native';

export interface Point {
  readonly x: number;
  readonly y: number;
}

/** How one copy flies. `time` runs from 0 to 1 over the flight. */
export interface FlightPath {
  /** Where the flight begins and ends, from the place of the `Doobers` themselves. */
  from?: Partial<Point> | undefined;
  to?: Partial<Point> | undefined;
  /** Key points of one axis, as shares of the way: 0 is `from`, 1 is `to`. */
  pathX?: { readonly time: readonly number[]; readonly path: readonly number[] } | undefined;
  pathY?: FlightPath['pathX'];
  scaleFrom?: Partial<Point> | undefined;
  scaleTo?: Partial<Point> | undefined;
  scalePath?: { readonly time: readonly number[]; readonly scale: readonly number[] } | undefined;
}

const kWholeFlight = [0, 1];
const kWholeWay = { time: kWholeFlight, path: [0, 1] };

const follow = (progress: Animated.Value, time: readonly number[], values: readonly number[]) =>
  progress.interpolate({ inputRange: [...time], outputRange: [...values] });

/** Where a copy is while `progress` goes from 0 to 1. Throws for key points that do not fit together. */
export function getTranslation(progress: Animated.Value, { from, to, pathX, pathY }: FlightPath) {
  const along = (axis: 'x' | 'y', { time, path } = kWholeWay as NonNullable<FlightPath['pathX']>) => {
    const [start, end] = [from?.[axis] ?? 0, to?.[axis] ?? 0];
    return follow(
      progress,
      time,
      path.map(share => start + share * (end - start)),
    );
  };
  return [{ translateX: along('x', pathX) }, { translateY: along('y', pathY) }];
}

/** Both axes share the scales of a path. Throws like `getTranslation`. */
export function getScale(progress: Animated.Value, { scaleFrom, scaleTo, scalePath }: FlightPath) {
  const along = (axis: 'x' | 'y') => {
    const [start, end] = [scaleFrom?.[axis] ?? 1, scaleTo?.[axis] ?? 1];
    if (!scalePath && start === end) return start;
    return follow(progress, scalePath?.time ?? kWholeFlight, scalePath?.scale ?? [start, end]);
  };
  return [{ scaleX: along('x') }, { scaleY: along('y') }];
}
