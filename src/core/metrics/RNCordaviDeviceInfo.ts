export interface RNCordaviDeviceInfo {
  /** When the process began, in milliseconds of the device's clock. */
  appStartTime: number;
}
