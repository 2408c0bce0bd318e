import type { WatchToEarnSurfacingPoint } from './WatchToEarnSurfacingPoint';

/** The films of the ad service. What becomes of a load or a film arrives as an event. */
export interface RNWatchToEarnBridge {
  /** Starts the service where that is still to be done. Whether it is ready. */
  initMobileAdsIfNecessary(): Promise<boolean>;
  /** Whether the load was begun. */
  requestLoadWatchToEarnAd(adSlotName: string): Promise<boolean>;
  /** False when no film is loaded. */
  requestShowWatchToEarnAd(adSlotName: string, surfacingPoint: WatchToEarnSurfacingPoint): Promise<boolean>;
  reportSurfaceClick(surfacingPoint: WatchToEarnSurfacingPoint): void;
}
