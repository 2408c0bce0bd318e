import type { TooltipEventProps } from './TooltipRequest';

/** For a tooltip that answers a press: it does not wait its turn, and a press on its anchor only closes it. */
export const kAtOnce: TooltipEventProps = { bypassPopupStore: true, ignoreExecuteTooltip: true };
