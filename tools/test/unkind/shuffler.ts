/** A number below 1 that belongs to a text and a seed. */
function fraction(text: string, seed: number): number {
  let hash = Math.imul(seed + 1, 0x9e37_79b1);
  for (let index = 0; index < text.length; index += 1)
    hash = Math.imul(hash ^ text.charCodeAt(index), 0x0100_0193) ^ (hash >>> 13);
  return (Math.imul(hash ^ (hash >>> 15), 0x2c1b_3c6d) >>> 0) / 2 ** 32;
}

/** Chances that only their seed and a name decide: what is new in the app leaves all others as they are. */
export const shuffler = (seed: number) => ({
  list: <T>(list: readonly T[], nameOf: (each: T) => string): T[] =>
    list
      .map(each => [fraction(nameOf(each), seed), each] as const)
      .sort(([a], [b]) => a - b)
      .map(([, each]) => each),
  chance: (name: string, share: number): boolean => fraction(name, seed) < share,
});
