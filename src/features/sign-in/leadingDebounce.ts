/** Runs at the first call; the next ones do nothing until there have been none for so many milliseconds. */
export function leadingDebounce<Arguments extends unknown[], Answer>(
  work: (...args: Arguments) => Answer,
  milliseconds: number,
): (...args: Arguments) => Answer | undefined {
  let quietFrom = -Infinity;
  return (...args) => {
    const now = performance.now();
    const isFirst = now >= quietFrom;
    quietFrom = now + milliseconds;
    return isFirst ? work(...args) : undefined;
  };
}
