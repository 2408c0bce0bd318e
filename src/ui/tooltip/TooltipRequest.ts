import type { ViewRequest } from '../tour/ViewRequest';
import type { MeasuredPosition } from '@/core/utils/measureAsync';
import type { TooltipDialogHandle, TooltipDialogProps } from './dialog/TooltipDialogProps';

/** Begins the key of every tooltip in the popup queue. */
export const kTooltipDialogKey = 'TooltipDialog';

/** The side of its anchor that a tooltip stands on; "below" wherever nothing else is said. */
export type TooltipPosition = 'above' | 'below';

/** Where the anchor lies on the page, in points. */
export type AnchorPosition = Pick<MeasuredPosition, 'pageX' | 'pageY' | 'width' | 'height'>;

/** What the event says that asks for a tooltip. */
export interface TooltipEventProps {
  /** Shows it at once instead of after the popups before it; refused while another tooltip waits or shows. */
  readonly bypassPopupStore?: boolean;
  /** Asked when the tooltip is about to show. */
  readonly canShowTooltip?: () => boolean;
  /** In place of the tooltip's own text. */
  readonly tooltipText?: string;
  /** For the function that draws the tooltip's content. */
  readonly eventData?: unknown;
  readonly onShow?: () => unknown;
  /** Told true when a shown tooltip has gone, false when the request was refused. */
  readonly onDismiss?: (wasShown: boolean) => unknown;
  /** A press on the anchor only closes the tooltip: for one that the anchor's own press has opened. */
  readonly ignoreExecuteTooltip?: boolean;
}

/** What a tooltip knows of the element that it points at. */
export interface TouchableComponentProps {
  readonly touchableComponentPosition?: AnchorPosition | undefined;
  /** What the anchor is called by those who hear it. */
  readonly touchableComponentName?: string | undefined;
  /** The anchor's own press action. With it the anchor can be pressed through the tooltip. */
  readonly touchableComponentOnPress?: (() => unknown) | undefined;
}

/** What the wrapper around an anchor wants to be asked and told. */
interface WithTooltipParams {
  readonly canShowTooltip: (anchor: TouchableComponentProps) => boolean;
  readonly onShow?: (dialog: TooltipDialogHandle) => unknown;
  readonly onDismiss?: (wasShown: boolean) => unknown;
  /** Milliseconds after which the tooltip goes by itself. */
  readonly autoDismiss?: number | undefined;
}

export interface TooltipRequest {
  readonly tooltipProps: TooltipDialogProps;
  readonly tooltipEventProps?: TooltipEventProps | undefined;
  readonly touchableComponentProps?: TouchableComponentProps | undefined;
  readonly withTooltipParams?: WithTooltipParams | undefined;
  /** Names the request in the log. */
  readonly debugName?: string | undefined;
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    /** Opens the tooltip, or asks for the view that it would point at. */
    [tooltip: `${string}Tooltip`]: [request?: TooltipEventProps | ViewRequest];
  }
}
