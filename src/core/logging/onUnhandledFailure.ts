type GlobalHandler = (error: unknown, isFatal?: boolean) => void;

/** What React Native and its engine add to the global object. */
type DeviceGlobals = {
  readonly ErrorUtils?: { getGlobalHandler(): GlobalHandler; setGlobalHandler(handler: GlobalHandler): void };
  readonly HermesInternal?: {
    enablePromiseRejectionTracker?(options: {
      readonly allRejections: boolean;
      onUnhandled(id: number, failure: unknown): void;
    }): void;
  };
};

/** Calls the listener with each error and rejection that nobody caught. The platform then treats errors as before. */
export function onUnhandledFailure(listener: (failure: unknown) => void): void {
  const { ErrorUtils, HermesInternal } = globalThis as DeviceGlobals;
  const handleAsBefore = ErrorUtils?.getGlobalHandler();
  ErrorUtils?.setGlobalHandler((error, isFatal) => {
    listener(error);
    handleAsBefore?.(error, isFatal);
  });
  // A development build shows rejections on the screen, which a second tracker would end.
  if (__DEV__) return;
  HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_id, failure) => listener(failure),
  });
}
