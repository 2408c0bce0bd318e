import {
  kStandardTooltipScalingPercentage,
  kStandardTooltipSideMargin,
  kStandardTooltipWidth,
} from '../dialogConstants';

/** "top": the arrow stands on the bubble and points up; anything else: it hangs below and points down. */
export type GameboardArrowPosition = 'top' | 'bottom';

export const kArrowWidth = 23 * kStandardTooltipScalingPercentage;
export const kArrowHeight = 13 * kStandardTooltipScalingPercentage;
export const kTooltipWidth = kStandardTooltipWidth * kStandardTooltipScalingPercentage;
export const kTooltipSideMargin = kStandardTooltipSideMargin * kStandardTooltipScalingPercentage;

/** Bubble and arrow overlap, or a line would show between them. */
const kOverlap = 1;

/** Where the parts of a tooltip go that points at a height of the board, in points of the board's container. */
export class GameboardTooltipUtils {
  static calculateArrowTop(arrowPosition: GameboardArrowPosition, positionY: number, verticalOffset: number): number {
    return arrowPosition === 'top' ? positionY + verticalOffset : positionY - verticalOffset - kArrowHeight;
  }

  static calculateTooltipBodyTop(
    arrowPosition: GameboardArrowPosition,
    positionY: number,
    verticalOffset: number,
    bodyHeight: number,
  ): number {
    const distance = kArrowHeight + verticalOffset - kOverlap;
    return arrowPosition === 'top' ? positionY + distance : positionY - bodyHeight - distance;
  }
}
