declare global {
  /** When the last line of the script had been loaded, in milliseconds of the device's clock. */
  var EndUnbundlingTimestamp: number | undefined;
}

/** Called by the entry point, before it does anything else. */
export const markBundleLoaded = (): void => {
  globalThis.EndUnbundlingTimestamp = Date.now();
};
