export type SafeArea = { readonly top: number; readonly bottom: number };

/**
 * The native module of that name. What cannot change while the app runs is a property, the rest a synchronous method.
 * The native part also emits `PreferredLocaleChanged` with the new language tag.
 */
export interface RNDeviceInfo {
  model: string;
  manufacturer: string;
  systemVersion: string;
  /** Android's id of the device for this app. */
  uniqueId: string;
  /** The other platform's id of the device for this maker. */
  vendorId: string;
  isTablet: boolean;
  /** What the system lets the app use, and what the device has. */
  maxMemoryMB: number;
  totalMemoryMB: number;
  webViewVersion: string;
  /** In layout points, with the status bar and the home indicator. */
  getSafeArea(): SafeArea;
  /** Empty or all zeros when the player allows none. */
  getAdvertisingIdentifier(): string;
  getCarrier(): string;
  /** The language the player prefers for this app, as a tag: `pt-BR`. */
  getPreferredLocale(): string;
}
