const kWaysBack: readonly string[] = ['GO_BACK', 'POP'];

/**
 * Of a navigation action, by its type. The arrow, a swipe, the hardware button and a tap beside a tablet's column all go
 * back. A link opens something else.
 */
export const isWayBack = (type: string): boolean => kWaysBack.includes(type);
