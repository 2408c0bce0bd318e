/** Merges two lists that are in order. Where items are equal, those of the first list come first. */
export function inOrder<T>(first: readonly T[], second: readonly T[], compare: (a: T, b: T) => number): readonly T[] {
  if (first.length === 0) return second;
  if (second.length === 0) return first;
  const merged: T[] = [];
  let next = 0;
  for (const item of second) {
    while (next < first.length && compare(first[next]!, item) <= 0) merged.push(first[next++]!);
    merged.push(item);
  }
  return merged.concat(next > 0 ? first.slice(next) : first);
}
