/** A repeatable random sequence, so that a picture is the same on every build. */
export function randomFrom(seed: number): () => number {
  let state = (seed % 2147483646) + 1;
  return () => {
    state = (state * 16807) % 2147483647;
    return state / 2147483647;
  };
}

/** A seed from a picture's name: pictures of one family differ, and each stays as it is. */
export const seedOf = (name: string) =>
  Array.from(name).reduce((seed, letter) => (seed * 31 + letter.charCodeAt(0)) % 2147483647, 7);
