/** Answers whether an act counts: those that follow one another more closely than this are the first one repeated. */
export function onceWithin(milliseconds: number): () => boolean {
  let last = -Infinity;
  return () => {
    const pause = Date.now() - last;
    last = Date.now();
    return pause >= milliseconds;
  };
}
