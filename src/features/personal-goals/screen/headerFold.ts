import type { Animated } from 'react-native';

/** How far the header and the list rise once the player has scrolled. */
export const kExpandingHeaderOutputRange = 44;
/** The scrolling over which the header folds, in points. Nothing moves in the first half. */
export const kExpandingHeaderInputRange = 2 * kExpandingHeaderOutputRange;

const folding = (scrollPosition: Animated.Value, from: number, to: number) =>
  scrollPosition.interpolate({
    inputRange: [0, kExpandingHeaderInputRange / 2, kExpandingHeaderInputRange],
    outputRange: [from, from, to],
    extrapolate: 'clamp',
  });

/** Lifts the header and the list with it. */
export const foldedBy = (scrollPosition: Animated.Value) => folding(scrollPosition, 0, -kExpandingHeaderOutputRange);
/** Keeps in its place what stands in the lifted header. */
export const heldBy = (scrollPosition: Animated.Value) => folding(scrollPosition, 0, kExpandingHeaderOutputRange);
/** The opacity of what the fold covers. */
export const coveredBy = (scrollPosition: Animated.Value) => folding(scrollPosition, 1, 0);
