import { PixelRatio, StyleSheet } from 'react-native';
import { StyleCache } from '../../theme/StyleCache';
import { Fonts, NeutralColors } from '../../theme/tokens';

/** Whether the arrow stands on the bubble or hangs below it. */
export type ArrowPosition = 'top' | 'bottom';

/** Where it sits along the bubble. The rounded places are those beside the curve of a pill. */
export type ArrowAlignment =
  | 'none'
  | 'absolute-left'
  | 'left'
  | 'rounded-left'
  | 'center'
  | 'absolute-right'
  | 'right'
  | 'rounded-right';

interface ArrowPlace {
  readonly alignArrow: 'flex-start' | 'center' | 'flex-end';
  readonly marginLeft: number;
  readonly marginRight: number;
  readonly marginTop: number;
  readonly marginBottom: number;
}

const place = (alignArrow: ArrowPlace['alignArrow'], margins: Partial<ArrowPlace> = {}): ArrowPlace => ({
  alignArrow,
  marginLeft: 0,
  marginRight: 0,
  marginTop: 0,
  marginBottom: 0,
  ...margins,
});

/**
 * A positive offset moves the arrow to the right, but for "absolute-right", where it is the distance from that end.
 * `size` is half the bubble's height.
 */
export function TooltipArrowPositionStyle(
  arrowPosition: ArrowPosition | undefined,
  arrowAlignment: ArrowAlignment | undefined,
  offset: number,
  size: number,
): ArrowPlace {
  /** Into the bubble, whose edge curves away here. */
  const pulled = arrowPosition === 'top' ? { marginBottom: -size / 4 } : { marginTop: -size / 4 };
  switch (arrowAlignment) {
    case 'absolute-left':
      return place('flex-start', { marginLeft: offset });
    case 'left':
      return place('flex-start', { marginLeft: size + offset });
    case 'rounded-left':
      return place('flex-start', { marginLeft: size / 2 + offset, ...pulled });
    case 'absolute-right':
      return place('flex-end', { marginRight: offset });
    case 'right':
      return place('flex-end', { marginRight: size - offset });
    case 'rounded-right':
      return place('flex-end', { marginRight: size / 2 - offset, ...pulled });
    case 'center':
      return place('center', { marginLeft: 2 * offset });
    default:
      return place('center');
  }
}

const createStyles = (
  arrowPosition: ArrowPosition | undefined,
  arrowAlignment: ArrowAlignment,
  offset: number,
  size: number,
  pillShape: boolean,
) => {
  const { alignArrow, ...margins } = TooltipArrowPositionStyle(arrowPosition, arrowAlignment, offset, size);
  const half = PixelRatio.roundToNearestPixel(size / 2);
  const triangle = {
    width: 0,
    height: 0,
    borderStyle: 'solid',
    borderLeftWidth: half,
    borderRightWidth: half,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
    ...margins,
  } as const;
  return StyleSheet.create({
    container: { flexDirection: 'column', alignItems: alignArrow },
    arrowTop: { ...triangle, borderTopWidth: 0, borderBottomWidth: half },
    arrowBottom: { ...triangle, borderTopWidth: half, borderBottomWidth: 0 },
    background: {
      paddingHorizontal: pillShape ? size : 5,
      borderRadius: pillShape ? size : 6,
      backgroundColor: NeutralColors.black,
      overflow: 'hidden',
    },
    tooltipTitle: { ...Fonts.label3, color: NeutralColors.white },
  });
};

/** All styles of a bubble with its arrow. */
export const TooltipArrowSharedStyle = new StyleCache(createStyles);
