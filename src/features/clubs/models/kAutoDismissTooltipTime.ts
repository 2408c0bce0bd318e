/** How long a tooltip stays that explains why something cannot be done, in milliseconds. */
export const kAutoDismissTooltipTime = 3000;
