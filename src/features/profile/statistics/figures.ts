/** As many as a graph has room for. */
export const kMostMonths = 5;
