import { lettersOf, type Language } from './letters';

/** Numbers from 0 up to 1 that follow from the seed alone, the same on every machine. */
export function randomNumbers(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

export function shuffled<T>(items: readonly T[], random: () => number): T[] {
  const all = [...items];
  for (let last = all.length - 1; last > 0; last--) {
    const other = Math.floor(random() * (last + 1));
    [all[last], all[other]] = [all[other]!, all[last]!];
  }
  return all;
}

/** All tiles of a game in the order in which they are drawn. */
export const fullBag = (language: Language, seed: number): string[] =>
  shuffled(
    Object.entries(lettersOf(language)).flatMap(([letter, { count }]) => Array<string>(count).fill(letter)),
    randomNumbers(seed),
  );
