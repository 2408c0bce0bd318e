/** For a tooltip that answers a press: it does not wait its turn, and a press on its anchor only closes it. */
export const kAtOnce = { bypassPopupStore: true, ignoreExecuteTooltip: true } as const;
