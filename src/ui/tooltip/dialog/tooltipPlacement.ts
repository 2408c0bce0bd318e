import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { ScreenSize } from '@/core/device/ScreenSize';
import { kStandardTooltipSideMargin } from '../../dialog/dialogConstants';
import type { ArrowAlignment } from '../bubbles/arrowStyles';
import type { AnchorPosition } from '../TooltipRequest';
import type { TooltipDialogProps } from './TooltipDialogProps';

/** Where a bubble's left edge goes, and how far its arrow must move because the screen's edge has pushed the bubble. */
export interface TooltipLeftData {
  readonly left: number;
  readonly correction: number;
}

/** From the screen's edge, for a tooltip that points at nothing. */
const kDistanceFromEdge = 80;

/** Where a bubble below its anchor begins, from the top of the safe area. */
export function tooltipTop(anchor: AnchorPosition | undefined, props: TooltipDialogProps): number {
  if (!anchor) return props.verticalDistanceFromTopOrBottom ?? kDistanceFromEdge;
  const { top } = DeviceInfoService.safeArea();
  return anchor.pageY - top + anchor.height + (props.verticalDistanceBetweenTooltipAndComponent ?? 0);
}

/** Where a bubble above its anchor ends, from the bottom of the safe area. */
export function tooltipBottom(anchor: AnchorPosition | undefined, props: TooltipDialogProps): number {
  if (!anchor) return props.verticalDistanceFromTopOrBottom ?? kDistanceFromEdge;
  const { bottom } = DeviceInfoService.safeArea();
  const height = DeviceInfoService.getAppContainerHeight() ?? ScreenSize.windowHeight();
  return height - bottom - anchor.pageY + (props.verticalDistanceBetweenTooltipAndComponent ?? 0);
}

/** The place that a caller works out by the bubble's width. */
export function tooltipLeftData(anchor: AnchorPosition | undefined, props: TooltipDialogProps): TooltipLeftData {
  const { tooltipWidth = 0, tooltipMinScreenMargin: margin, tooltipAdditionalLeftOffset = 0 } = props;
  if (!anchor) return { left: tooltipAdditionalLeftOffset, correction: 0 };
  const wanted = anchor.pageX + anchor.width / 2 + tooltipAdditionalLeftOffset - tooltipWidth / 2;
  if (margin === undefined) return { left: wanted, correction: 0 };
  const furthest = ScreenSize.screenWidth() - margin - tooltipWidth;
  if (wanted < margin) return { left: margin, correction: wanted - margin };
  if (tooltipWidth && wanted > furthest) return { left: furthest, correction: wanted - furthest };
  return { left: wanted, correction: 0 };
}

interface Bubble {
  readonly width: number;
  readonly height: number;
}

/** How far from the bubble's left end the middle of its arrow stands. */
const arrowCentre = (alignment: ArrowAlignment, { width, height }: Bubble, half: number): number => {
  const size = height / 2;
  switch (alignment) {
    case 'absolute-left':
      return half;
    case 'left':
      return size + half;
    case 'rounded-left':
      return size / 2 + half;
    case 'absolute-right':
      return width - half;
    case 'right':
      return width - size - half;
    case 'rounded-right':
      return width - size / 2 - half;
    default:
      return width / 2;
  }
};

/**
 * The place of a bubble without a place of its own: its arrow points at the anchor's middle, and all of it is on the
 * screen. `half` is half the arrow's width.
 */
export function pointingLeftData(
  anchor: AnchorPosition,
  bubble: Bubble,
  alignment: ArrowAlignment,
  half: number,
  margin = kStandardTooltipSideMargin,
): TooltipLeftData {
  // Before it has been measured it needs all the room there is, or its text would take more lines than it must.
  if (!bubble.width) return { left: margin, correction: 0 };
  const centre = arrowCentre(alignment, bubble, half);
  const wanted = anchor.pageX + anchor.width / 2 - centre;
  const furthest = ScreenSize.screenWidth() - margin - bubble.width;
  const left = Math.max(margin, Math.min(wanted, furthest));
  // Near a corner of the screen the arrow stays on the bubble, as close as it gets.
  const [first, last] = [Math.min(centre, 2 * half), Math.max(centre, bubble.width - 2 * half)];
  const arrow = Math.max(first, Math.min(centre + wanted - left, last));
  const correction = arrow - centre;
  return { left, correction: alignment === 'absolute-right' ? -correction : correction };
}
