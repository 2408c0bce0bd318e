/** The native part's own measurements. */
export interface RNPerformanceBridge {
  /** The launch is over. Answers how long it took, in seconds. */
  captureEndColdBootTime(): Promise<number>;
}
