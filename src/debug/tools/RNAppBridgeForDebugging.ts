/** What the native part's app module does for developers only; some of it on one platform only. */
export interface RNAppBridgeForDebugging {
  /** Puts a picture of the screen among the device's photos. */
  writeScreenshotToCameraRoll(): Promise<void>;
  /** Changes the icon on the home screen; null for the usual one. */
  switchiOSAppIcon(icon: string | null): void;
  /** One text an entry, as `KeychainEntry` in JSON. */
  getAllKeychainData(): Promise<readonly string[]>;
  /** Copies the keychain as an update of the app would, and answers the copy. */
  testCopyKeychainData(): Promise<readonly string[]>;
  /** The native part's settings as one JSON object. */
  getAllUserDefaults(): Promise<string>;
}

export interface KeychainEntry {
  readonly key: string;
  readonly value: string;
}
