import type { Animated } from 'react-native';

/** Where a thing of the map lies, and how far the map is scrolled. Lengths in points. */
export interface ScrollData {
  /** Follows the list: everything on the map moves by this one value. */
  readonly scrollProgress: Animated.Value;
  readonly screenHeight: number;
  /** From the upper end of the list. */
  readonly cellOriginY: number;
  readonly cellHeight: number;
}

export const TransformType = { Rotate: 'rotate', TranslateX: 'translateX', TranslateY: 'translateY' } as const;
export type TransformType = (typeof TransformType)[keyof typeof TransformType];

export const ScrollPosition = { AboveScreen: 'above', BelowScreen: 'below' } as const;
export type ScrollPosition = (typeof ScrollPosition)[keyof typeof ScrollPosition];

export const Corner = {
  TopLeft: 'top left',
  TopRight: 'top right',
  BottomLeft: 'bottom left',
  BottomRight: 'bottom right',
} as const;
export type Corner = (typeof Corner)[keyof typeof Corner];

/** What a thing does while it passes over the screen. */
export interface ScrollAnimation {
  readonly transformType: TransformType;
  /** Shares of the way, from 0 to 1, and the values there: points or degrees. */
  readonly inputRange: readonly number[];
  readonly outputRange: readonly number[];
  /** Where the way begins. Its other end is out of sight on the other side. Above, unless given: players climb. */
  readonly startPosition?: ScrollPosition;
  /** It turns about this one, or else about its centre. */
  readonly corner?: Corner;
}

/** The list’s offset at which a thing is just out of sight. */
const offsetAt = (position: ScrollPosition, { cellHeight, cellOriginY, screenHeight }: ScrollData): number =>
  position === ScrollPosition.AboveScreen ? cellOriginY + cellHeight : cellOriginY - screenHeight;

export function transformOf(animation: ScrollAnimation, data: ScrollData) {
  const { inputRange, outputRange, startPosition = ScrollPosition.AboveScreen, transformType } = animation;
  const isFromAbove = startPosition === ScrollPosition.AboveScreen;
  const start = offsetAt(startPosition, data);
  const end = offsetAt(isFromAbove ? ScrollPosition.BelowScreen : ScrollPosition.AboveScreen, data);
  const stops = inputRange.map((share, place) => ({
    offset: start + (end - start) * share,
    value: outputRange[place]!,
  }));
  // Offsets have to rise.
  if (isFromAbove) stops.reverse();
  const values = stops.map(({ value }) => value);
  const way = { inputRange: stops.map(({ offset }) => offset), extrapolate: 'clamp' as const };
  const { scrollProgress } = data;
  return {
    [transformType]:
      transformType === TransformType.Rotate
        ? scrollProgress.interpolate({ ...way, outputRange: values.map(angle => `${angle}deg`) })
        : scrollProgress.interpolate({ ...way, outputRange: values }),
  };
}

const kWholeWay = [0, 0.5];

const slide = (transformType: TransformType, amount: number, inputRange = kWholeWay): ScrollAnimation => ({
  transformType,
  inputRange,
  outputRange: [amount, 0],
});

/** Things come to their place by the middle of the screen. Amounts in points. */
export const MapAnimations = {
  slideInFromRight: (amount: number, inputRange?: number[]) => slide(TransformType.TranslateX, amount, inputRange),
  slideInFromLeft: (amount: number, inputRange?: number[]) => slide(TransformType.TranslateX, -amount, inputRange),
  slideInFromBottom: (amount: number) => slide(TransformType.TranslateY, amount),
  slideInOutFromRight: (amount: number): ScrollAnimation => ({
    transformType: TransformType.TranslateX,
    inputRange: [0, 0.5, 1],
    outputRange: [amount, 0, amount],
  }),
  /** From one angle to another, in degrees. */
  rotate: (corner: Corner, startAngle: number, endAngle: number, inputRange = [0.25, 1]): ScrollAnimation => ({
    transformType: TransformType.Rotate,
    inputRange,
    outputRange: [startAngle, endAngle],
    corner,
  }),
};

/** The ground of a stretch lags behind what stands on it, by `amount` points while the stretch fills the screen. */
export function parallaxOf(amount: number, { cellHeight, screenHeight }: ScrollData): ScrollAnimation {
  const share = screenHeight / (screenHeight + cellHeight);
  return {
    transformType: TransformType.TranslateY,
    inputRange: [0, share, 1 - share, 1],
    outputRange: [-(1 + share) * amount, -amount, 0, share * amount],
    startPosition: ScrollPosition.BelowScreen,
  };
}
