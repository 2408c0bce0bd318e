/** The promise's value, or the fallback when it fails or takes longer. Never fails. */
export const promiseWithTimeout = <T, Fallback = undefined>(
  promise: Promise<T>,
  milliseconds: number,
  fallback?: Fallback,
): Promise<T | Fallback> =>
  new Promise(resolve => {
    const settle = (value: T | Fallback) => {
      clearTimeout(timer);
      resolve(value);
    };
    const giveUp = () => settle(fallback as Fallback);
    const timer = setTimeout(giveUp, milliseconds);
    promise.then(settle, giveUp);
  });
