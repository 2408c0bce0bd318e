/** The pictures that the native part keeps for the app. */
export interface RNImageCache {
  clearMemoryCache(): Promise<void>;
  /** Files go, folders stay. */
  clearDiskCache(): Promise<void>;
}
