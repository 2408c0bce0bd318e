/** Calls the listener with each error and rejection that nobody caught. */
export function onUnhandledFailure(listener: (failure: unknown) => void): void {
  addEventListener('error', ({ error, message }) => listener(error ?? message));
  addEventListener('unhandledrejection', ({ reason }) => listener(reason));
}
