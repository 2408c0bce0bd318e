/** How much is known of the player's experiments. */
export const OptimizationState = {
  Initializing: 'Initializing',
  /** What the device has kept, and the defaults. */
  CachedDataAvailable: 'CachedDataAvailable',
  NetworkDataAvailable: 'NetworkDataAvailable',
} as const;

export type OptimizationState = (typeof OptimizationState)[keyof typeof OptimizationState];
