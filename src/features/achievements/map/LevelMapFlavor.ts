/** What of the map a device shows. */
export interface LevelMapFlavor {
  /** Players can get to the map at all. */
  readonly enableMap: boolean;
  readonly enableBackground: boolean;
  readonly enableAnimatedElements: boolean;
}
