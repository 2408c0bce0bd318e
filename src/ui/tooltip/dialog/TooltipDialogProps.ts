import type { ReactNode } from 'react';
import type { NativeTouchEvent, StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { ContentSurfacingController } from '../../dialog/stack/ContentSurfacingController';
import type { ArrowAlignment } from '../bubbles/arrowStyles';
import type { PillRounding } from '../bubbles/PillTooltip';
import type { AnchorPosition, TooltipPosition, TouchableComponentProps } from '../TooltipRequest';

/** A tooltip on the screen, for the code that has asked for it. */
export interface TooltipDialogHandle {
  /** The anchor has moved. */
  updateTouchableComponentPosition(position: AnchorPosition): void;
  /** What a tap does: nothing before the tooltip's least time is over. */
  dismiss(): void;
  /** Closes it in any case. */
  readonly dialogController: ContentSurfacingController | undefined;
}

export interface TooltipDialogProps extends TouchableComponentProps {
  tooltipText?: ReactNode;
  /** Draws something in place of the text. Gets the data of the event that asked for the tooltip. */
  tooltipContent?: ((eventData: never) => ReactNode) | undefined;
  /** A function is asked whenever the tooltip is drawn. */
  tooltipPosition?: TooltipPosition | (() => TooltipPosition) | undefined;

  arrowAlignment?: ArrowAlignment | undefined;
  /** Moves the arrow to the right. */
  arrowHorizontalOffset?: number | undefined;
  arrowStyle?: StyleProp<ViewStyle>;
  /** For an arrow above or below the anchor only. */
  aboveArrowStyle?: StyleProp<ViewStyle>;
  belowArrowStyle?: StyleProp<ViewStyle>;

  /** The style of the bubble with its arrow. It comes last, so that it may place the tooltip. */
  tooltipStyle?: StyleProp<ViewStyle>;
  backgroundTooltipStyle?: StyleProp<ViewStyle>;
  tooltipTextStyle?: StyleProp<TextStyle>;
  backgroundColor?: string | undefined;
  textColor?: string | undefined;

  /** The left edge goes where the anchor's middle, `tooltipWidth` and the offset put it. Otherwise the arrow finds the anchor. */
  tooltipUseHorizontal?: boolean | undefined;
  tooltipWidth?: number | undefined;
  /** Keeps the bubble so far from both sides of the screen. */
  tooltipMinScreenMargin?: number | undefined;
  tooltipAdditionalLeftOffset?: number | undefined;
  /** A negative distance lets them overlap. */
  verticalDistanceBetweenTooltipAndComponent?: number | undefined;
  /** For a tooltip without an anchor. */
  verticalDistanceFromTopOrBottom?: number | undefined;

  /** Without an arrow: a tongue from the side of the screen, rounded on this side. */
  tooltipPillRounding?: PillRounding | undefined;
  /** The white standard tooltip. */
  useStandardTooltip?: boolean | undefined;
  /** It changes sides when it would reach beyond the screen. */
  useDynamicPositioning?: boolean | undefined;

  /** Only a press on the anchor leads on. Where the anchor takes none, a press anywhere does. */
  forceFlow?: boolean | undefined;
  /** It takes no taps, and goes by itself after this time: the player goes on with what lies below. */
  goesAfterMS?: number | undefined;
  /** It takes no taps either, and goes with the first one, wherever that was meant to go. */
  goesWithTouch?: boolean | undefined;
  /** How long the tooltip has to be up before taps do something. */
  minTimeOnScreenMS?: number | undefined;
  onTooltipShown?: ((dialog: TooltipDialogHandle) => unknown) | undefined;
  onTooltipDismiss?: (() => unknown) | undefined;
  /** The press that has closed the tooltip may have been meant for something else. Told when it is gone. */
  onPressElsewhere?: ((press: NativeTouchEvent) => unknown) | undefined;
}
